namespace SlimeFarm;

/// <summary>A surface that tells how far it is pulled, by the pointer or by the arrow keys.</summary>
public sealed class DragHandle : Pressable
{
    const float KeyStep = 24;

    Vector2 _held;

    /// <summary>The way since the last call, in the control's units.</summary>
    public Action<Vector2>? Dragged { get; set; }

    protected override bool IsButton => true;

    protected override bool HoldsPointer => true;

    protected override bool RepeatsKeys => true;

    protected override void OnPress(Vector2 point) => _held = point;

    protected override void OnPressMove(Vector2 point)
    {
        if (point != _held)
            Dragged?.Invoke(point - _held);
        _held = point;
    }

    protected override bool OnKey(Key key)
    {
        var way = key switch
        {
            Key.LeftArrow => Vector2.UnitX,
            Key.RightArrow => -Vector2.UnitX,
            Key.UpArrow => Vector2.UnitY,
            Key.DownArrow => -Vector2.UnitY,
            _ => Vector2.Zero,
        };
        if (way != Vector2.Zero)
            Dragged?.Invoke(way * KeyStep);
        return way != Vector2.Zero;
    }

    protected override void Draw(SkiaSharp.SKCanvas canvas)
    {
        if (ShowsFocus)
            Brush.Ring(canvas, SkiaSharp.SKRect.Create(Size.X, Size.Y), Theme.WellCorner);
    }
}
