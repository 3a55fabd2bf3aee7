using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// A view of content that is larger than its room. Wheel and drag move it; where it is at its end, they move the area around it.
/// </summary>
public class ScrollArea : Control, IUpdate
{
    const float WheelStep = 110;
    const float WheelSeconds = 0.16f;

    /// <summary>Part of the speed that is left one second after a drag let go.</summary>
    const float Friction = 0.03f;

    const float SlowestSpeed = 12;

    static bool _isDragging;

    /// <summary>The area that has taken the drag over: it keeps it until the hand lets go.</summary>
    static ScrollArea? _receiver;

    Glide _x = new(0);
    Glide _y = new(0);
    Vector2 _speed;
    long _movedIn;

    public ScrollArea(Control content)
    {
        Content = Add(content);
        Clips = Solid = true;
    }

    public Control Content { get; }

    public bool Vertical { get; set; } = true;

    public bool Horizontal { get; set; }

    /// <summary>Room at the sides in which shadows of the content may still be seen.</summary>
    public float SideRoom { get; set; } = 16;

    /// <summary>What is revealed keeps so far from the upper and the lower end of the view.</summary>
    public float RevealRoom { get; set; } = 12;

    /// <summary>How far the content can move.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, Content.Size - Size) * new Vector2(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>How far the content has moved, from 0 to <see cref="Range"/>.</summary>
    public Vector2 Shift
    {
        get => new(_x.Value, _y.Value);
        set => MoveTo(value);
    }

    /// <summary>1 shows the top, 0 the end of the content; what fits is at its top.</summary>
    public float VerticalPosition
    {
        get => Range.Y > 0 ? 1 - _y.Value / Range.Y : 1;
        set => Shift = new Vector2(_x.Value, (1 - Math.Clamp(value, 0, 1)) * Range.Y);
    }

    private protected override SKRect ClipArea => new(-SideRoom, 0, Size.X + SideRoom, Size.Y);

    /// <summary>Brings all areas in and below a control back to their start.</summary>
    public static void ResetAll(Control below)
    {
        if (below is ScrollArea area)
            area.Shift = Vector2.Zero;
        for (var i = 0; below.HasChildren && i < below.Children.Count; i++)
            ResetAll(below.Children[i]);
    }

    /// <summary>Scrolls to a place between 0 and <see cref="Range"/>.</summary>
    public void MoveTo(Vector2 shift, float seconds = 0)
    {
        shift = Vector2.Clamp(shift, Vector2.Zero, Range);
        if (seconds > 0)
        {
            _x.To(shift.X, seconds);
            _y.To(shift.Y, seconds);
            return;
        }
        _speed = Vector2.Zero;
        _x.Jump(shift.X);
        _y.Jump(shift.Y);
    }

    /// <summary>Scrolls so far that the upper edge of something in the content lies at the top of the view.</summary>
    public void ScrollTo(Control target, float seconds = 0.2f) => MoveTo(PlaceInContent(target), seconds);

    /// <summary>Scrolls just as far as needed to show the whole of something in the content.</summary>
    public void Reveal(Control target)
    {
        var start = PlaceInContent(target) - new Vector2(RevealRoom);
        var end = start + target.Size + new Vector2(2 * RevealRoom) - Size;
        MoveTo(Vector2.Min(Vector2.Max(Shift, end), start), 0.2f);
    }

    /// <summary>How much of something in the content is covered by the view, or covers the view: the greater part counts.</summary>
    public float ShownPart(Control target)
    {
        var top = PlaceInContent(target).Y - Shift.Y;
        var shown = Math.Min(top + target.Size.Y, Size.Y) - Math.Max(top, 0);
        return Math.Max(0, shown / Math.Max(1, Math.Min(target.Size.Y, Size.Y)));
    }

    /// <summary>What the player opens begins at its start, wherever he was the last time.</summary>
    protected override void OnShown() => Shift = Vector2.Zero;

    void IUpdate.Update()
    {
        if (!_isDragging && _speed != Vector2.Zero)
            Coast();
        else if (_isDragging && _movedIn != FrameLoop.Frame)
            _speed *= 0.6f; // held still before it is let go
        Content.Offset = -Shift;
    }

    protected override Vector2 MeasureContent(float maxWidth) => Content.Measure(maxWidth);

    protected override void Arrange(Vector2 size)
    {
        var wish = Content.Measure(Horizontal ? float.PositiveInfinity : size.X);
        Content.SetPlace(Vector2.Zero, new Vector2(Horizontal ? Math.Max(wish.X, size.X) : size.X, Vertical ? wish.Y : size.Y));
        if (Vector2.Min(Shift, Range) != Shift)
            MoveTo(Shift);
        Content.Offset = -Shift;
    }

    internal static void Wheel(Control hit, float notches)
    {
        for (var area = hit.FindParent<ScrollArea>(); area != null; area = area.Outer)
        {
            var way = new Vector2(area.Vertical ? 0 : -notches, area.Vertical ? -notches : 0);
            if (!area.CanMove(way))
                continue;
            area._speed = Vector2.Zero;
            area.MoveTo(new Vector2(area._x.Goal, area._y.Goal) + way * WheelStep, WheelSeconds);
            return;
        }
    }

    /// <summary>Whether this area or one around it can follow a drag by so many pixels.</summary>
    internal bool CanDrag(Vector2 pixels)
    {
        var way = Math.Abs(pixels.Y) > Math.Abs(pixels.X) ? new Vector2(0, -pixels.Y) : new Vector2(-pixels.X, 0);
        for (var area = this; area != null; area = area.Outer)
        {
            if (area.CanMove(way))
                return true;
        }
        return false;
    }

    internal void Drag(Vector2 pixels)
    {
        _isDragging = true;
        var way = -pixels / FindParent<UiCanvas>()!.Density;
        for (var area = _receiver ?? this; area != null; area = area.Outer)
        {
            if (!area.CanMove(way))
                continue;
            _receiver = area;
            area.Follow(way);
            return;
        }
    }

    internal static void LetGo() => (_isDragging, _receiver) = (false, null);

    ScrollArea? Outer => Parent?.FindParent<ScrollArea>();

    internal bool CanMove(Vector2 way)
    {
        var range = Range;
        return way.Y < 0 && _y.Goal > range.Y * 0.001f || way.Y > 0 && _y.Goal < range.Y * 0.999f
            || way.X < 0 && _x.Goal > range.X * 0.001f || way.X > 0 && _x.Goal < range.X * 0.999f;
    }

    void Follow(Vector2 way)
    {
        _movedIn = FrameLoop.Frame;
        var speed = _speed;
        MoveTo(Shift + way);
        if (Clocks.Real.Delta > 0)
            _speed = Vector2.Lerp(speed, way / Clocks.Real.Delta, 0.5f);
    }

    void Coast()
    {
        var before = Shift;
        var speed = _speed * MathF.Pow(Friction, Clocks.Real.Delta);
        MoveTo(before + speed * Clocks.Real.Delta);
        _speed = speed.Length() < SlowestSpeed || Shift == before ? Vector2.Zero : speed;
    }

    Vector2 PlaceInContent(Control target)
    {
        var place = Vector2.Zero;
        for (var at = target; at != null && at != Content; at = at.Parent)
            place += at.Place;
        return place;
    }
}
