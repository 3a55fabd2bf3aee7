using SkiaSharp;

namespace SlimeFarm;

/// <summary>A place for a farm that nobody has begun: a dashed outline.</summary>
public sealed class EmptySlot : Pressable
{
    static readonly SKPaint Fill = new() { IsAntialias = true, ColorF = Theme.Idle.Fade(0.7f) };
    static readonly SKPaint Dashes = Dashed(Theme.TrackEdge, 3);
    static readonly SKPaint SelectedDashes = Dashed(Theme.LeafOutline, 4);

    public EmptySlot() => Add(new PanelText("Title.Empty", Theme.Button, Theme.SoftInk) { Anchors = Anchors.Center });

    public bool IsSelected { get; set; }

    protected override void Draw(SKCanvas canvas)
    {
        if (ShowsFocus)
            FocusRing.Draw(canvas, Size, Theme.CardCorner);
        var box = new SKRect(2, 2, Size.X - 2, Size.Y - 2);
        canvas.DrawRoundRect(box, Theme.CardCorner, Theme.CardCorner, Fill);
        canvas.DrawRoundRect(box, Theme.CardCorner, Theme.CardCorner, IsSelected || IsHovered ? SelectedDashes : Dashes);
    }

    static SKPaint Dashed(Color color, float width) => new()
    {
        IsAntialias = true,
        IsStroke = true,
        StrokeWidth = width,
        ColorF = color,
        PathEffect = SKPathEffect.CreateDash([12, 9], 0),
    };
}
