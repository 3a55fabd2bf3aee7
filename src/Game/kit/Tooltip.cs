/*
 * Lays its children in a padded column over a shadowed, rounded box, which is cached by size
 * alone.
 */
using SkiaSharp;

namespace SlimeFarm;

/// <summary>The opaque ink glass of a tooltip.</summary>
public sealed class Tooltip : Column
{
    /// <summary>
    /// Space around the box for the shadow; the bleed and the cached rectangle both use it, so they
    /// stay equal.
    /// </summary>
    const float Room = 40;

    public Tooltip() => Padding = new Edges(24, 14);

    protected override float Bleed => Room;

    protected override void Draw(SKCanvas canvas) =>
        CachedDrawing.Draw(canvas, new Shape(Size), new SKRect(-Room, -Room, Size.X + Room, Size.Y + Room), Paint);

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
        Brush.Shadow(canvas, box, Theme.TipCorner, 6, 10, 0.3f);
        Brush.Box(canvas, box, Theme.TipCorner, Brush.Fill(Theme.InkGlass));
    }

    readonly record struct Shape(Vector2 Size);
}
