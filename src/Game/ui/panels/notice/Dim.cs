using SkiaSharp;

namespace SlimeFarm;

/// <summary>Darkens what lies behind a panel and keeps the pointer away from it.</summary>
public sealed class Dim : Pressable
{
    static readonly SKPaint Paint = new() { ColorF = Theme.Dim };

    public Dim()
    {
        Anchors = Anchors.Fill;
        Focusable = false;
    }

    protected override void Draw(SKCanvas canvas) => canvas.DrawRect(0, 0, Size.X, Size.Y, Paint);
}
