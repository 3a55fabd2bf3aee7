using SkiaSharp;

namespace SlimeFarm.Engine;

public partial class Control
{
    static readonly SKPaint LayerPaint = new();

    Vector2 _scale = Vector2.One;

    /// <summary>Shifts the control without any layout: entrances, scrolling, a nudge.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>A negative part mirrors.</summary>
    public Vector2 Scale
    {
        get => _scale;
        set => _scale = value;
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get; set; }

    /// <summary>The point that stays when the control is scaled or turned, from 0 to 1.</summary>
    public Vector2 Origin { get; set; } = new(0.5f);

    /// <summary>Fades the control with everything in it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>What reaches beyond the rectangle is neither drawn nor hit.</summary>
    public bool Clips { get; set; }

    /// <summary>How far the drawing reaches beyond the rectangle: shadows, rings.</summary>
    protected virtual float Bleed => 0;

    /// <summary>True for controls that look at <see cref="Alpha"/> when they draw; the others are faded as a whole.</summary>
    protected virtual bool FadesItself => false;

    /// <summary>The corners' box on screen, in window pixels.</summary>
    public SKRect ScreenBounds
    {
        get
        {
            var (a, b) = (ToScreen(Vector2.Zero), ToScreen(_size));
            var (c, d) = (ToScreen(new(_size.X, 0)), ToScreen(new(0, _size.Y)));
            var (low, high) = (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
            return new SKRect(low.X, low.Y, high.X, high.Y);
        }
    }

    /// <summary>From the control's own units to window pixels.</summary>
    public Vector2 ToScreen(Vector2 point)
    {
        for (var at = this; at != null; at = at.Parent)
            point = Vector2.Transform(point, at.ToParent);
        return point;
    }

    /// <summary>From window pixels to the control's own units.</summary>
    public Vector2 FromScreen(Vector2 pixel)
    {
        var outer = Parent?.FromScreen(pixel) ?? pixel;
        return Matrix3x2.Invert(ToParent, out var inverse) ? Vector2.Transform(outer, inverse) : Vector2.Zero;
    }

    /// <summary>Puts the pivot on a window pixel.</summary>
    public void MoveToScreen(Vector2 pixel)
    {
        if (Parent is { } parent)
            Position = parent.FromScreen(pixel) - _anchors.Min * parent.Size;
    }

    /// <summary>Moves the control back into its parent, as far as its size allows; the upper left corner wins.</summary>
    public void KeepInside(Edges margin = default)
    {
        if (Parent is not { } parent)
            return;
        var size = Measure();
        var start = _anchors.Min * parent.Size - Pivot * size;
        var high = parent.Size - new Vector2(margin.Right, margin.Bottom) - size;
        Position = Vector2.Max(Vector2.Min(start + _position, high), margin.Start) - start;
    }

    /// <summary>Draws the control itself, from (0, 0) to its size. Its children follow on top.</summary>
    protected virtual void Draw(SKCanvas canvas) { }

    /// <summary>Bends the control with its content just before it is drawn; hits are not touched.</summary>
    protected virtual void Pose(SKCanvas canvas) { }

    /// <summary>Whether a point in the control's own units is part of it.</summary>
    protected virtual bool Contains(Vector2 point) => point.X >= 0 && point.Y >= 0 && point.X < _size.X && point.Y < _size.Y;

    private protected virtual SKRect ClipArea => new(0, 0, _size.X, _size.Y);

    private protected virtual Matrix3x2 ToParent
    {
        get
        {
            if (_scale == Vector2.One && Rotation == 0)
                return Matrix3x2.CreateTranslation(_place + Offset);
            var origin = Origin * _size;
            return Matrix3x2.CreateTranslation(-origin) * Matrix3x2.CreateScale(_scale)
                * Matrix3x2.CreateRotation(Rotation * (-MathF.PI / 180)) * Matrix3x2.CreateTranslation(origin + _place + Offset);
        }
    }

    internal void Render(SKCanvas canvas)
    {
        if (!_visible || Alpha <= 0 || _scale.X == 0 || _scale.Y == 0)
            return;
        var before = canvas.Save();
        var matrix = ToParent;
        canvas.Concat(new SKMatrix(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1));
        Pose(canvas);
        if (Alpha < 1 && (!FadesItself || HasChildren))
            BeginFade(canvas);
        if (Clips)
            canvas.ClipRect(ClipArea);
        foreach (var behaviour in Behaviours)
            behaviour.BeforeDraw(canvas);
        Draw(canvas);
        foreach (var behaviour in Behaviours)
            behaviour.AfterDraw(canvas);
        for (var i = 0; i < _children?.Count; i++)
            _children[i].Render(canvas);
        canvas.RestoreToCount(before);
    }

    /// <summary>The foremost solid control at a point of the parent.</summary>
    internal Control? Hit(Vector2 outer)
    {
        if (!_visible || !Touchable || !Matrix3x2.Invert(ToParent, out var inverse))
            return null;
        var point = Vector2.Transform(outer, inverse);
        var inside = Contains(point);
        if (Clips && !inside)
            return null;
        for (var i = (_children?.Count ?? 0) - 1; i >= 0; i--)
        {
            if (_children![i].Hit(point) is { } hit)
                return hit;
        }
        return Solid && inside ? this : null;
    }

    void BeginFade(SKCanvas canvas)
    {
        LayerPaint.ColorF = new SKColorF(1, 1, 1, Alpha);
        canvas.SaveLayer(Reach(), LayerPaint);
    }

    /// <summary>Everything that the control and its content may draw on, in its own units.</summary>
    SKRect Reach()
    {
        var reach = new SKRect(-Bleed, -Bleed, _size.X + Bleed, _size.Y + Bleed);
        for (var i = 0; !Clips && i < _children?.Count; i++)
        {
            var child = _children[i];
            if (!child._visible)
                continue;
            var m = child.ToParent;
            reach.Union(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1).MapRect(child.Reach()));
        }
        return reach;
    }
}
