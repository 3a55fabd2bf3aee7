using SkiaSharp;

namespace SlimeFarm;

/// <summary>One thing in a list: white on the milk, lit when the pointer is over it, green-rimmed when it is the chosen one.</summary>
public class Card : Pressable
{
    static readonly SKPaint FadePaint = new();

    Glide _lit = new(0);

    /// <summary>The chosen one of its list.</summary>
    public bool IsSelected { get; set; }

    /// <summary>Cannot be had yet; it lies flat on the panel.</summary>
    public bool IsLocked { get; set; }

    protected override float Bleed => 34;

    protected override void Draw(SKCanvas canvas)
    {
        var isLit = IsHovered && IsEnabled && !IsLocked;
        _lit.To(isLit ? 1 : 0, 0.09f);
        var lit = _lit.Value;
        if (lit < 1)
            Draw(canvas, isLit: false, null);
        if (lit <= 0)
            return;
        FadePaint.ColorF = Theme.White.Fade(lit);
        Draw(canvas, isLit: true, lit < 1 ? FadePaint : null);
    }

    void Draw(SKCanvas canvas, bool isLit, SKPaint? paint)
    {
        CachedDrawing.Draw(
            canvas, new Shape(Size, LookOf(isLit), ShowsFocus), new SKRect(-34, -34, Size.X + 34, Size.Y + 34), Paint, paint);
    }

    Look LookOf(bool isLit)
    {
        if (IsSelected || IsLocked)
            return IsSelected ? Look.Selected : Look.Locked;
        if (!isLit)
            return Look.Resting;
        return IsPressed && IsButton ? Look.Pressed : Look.Lit;
    }

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
        var corner = Theme.CardCorner;
        if (shape.HasFocus)
            Brush.Ring(canvas, box, corner);
        if (shape.Look == Look.Selected)
        {
            PaintSelected(canvas, box, corner);
            return;
        }
        var isLit = shape.Look is Look.Lit or Look.Pressed;
        if (shape.Look != Look.Locked)
            Brush.Shadow(canvas, box, corner, isLit ? 7 : 2, isLit ? 9 : 3, isLit ? 0.24f : 0.13f);
        Brush.Box(canvas, box, corner, Brush.Fill(isLit ? Theme.CapEdge : Theme.Line));
        var body = Brush.Inset(box, isLit ? 3 : 2);
        Brush.Box(canvas, body, corner - 2, shape.Look switch
        {
            Look.Locked => Brush.Fill(Theme.FlatCard),
            Look.Pressed => Brush.Fill(Theme.PressedCard),
            _ => Theme.Card.Over(body),
        });
    }

    static void PaintSelected(SKCanvas canvas, SKRect box, float corner)
    {
        Brush.Shadow(canvas, box, corner, 5, 8, 0.22f);
        Brush.Box(canvas, box, corner, Brush.Fill(Theme.LeafOutline));
        Brush.Box(canvas, Brush.Inset(box, 3), corner - 3, Brush.Fill(Theme.Leaf));
        var body = Brush.Inset(box, 8);
        Brush.Box(canvas, body, corner - 8, Theme.SelectedCard.Over(body));
    }

    enum Look { Resting, Lit, Pressed, Selected, Locked }

    readonly record struct Shape(Vector2 Size, Look Look, bool HasFocus);
}
