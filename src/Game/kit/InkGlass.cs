using SkiaSharp;

namespace SlimeFarm;

/// <summary>A dark glass that floats over the farm and only tells something. It is as large as its content.</summary>
public class InkGlass : Row
{
    const float Room = 24;

    public InkGlass()
    {
        Align = Pack = Align.Center;
        Padding = new Edges(20, 6);
    }

    /// <summary>Unless set, half the height.</summary>
    public float? Corner { get; set; }

    protected override float Bleed => Room;

    protected override void Draw(SKCanvas canvas) =>
        CachedDrawing.Draw(
            canvas, new Shape(Size, Corner ?? Size.Y / 2), new SKRect(-Room, -Room, Size.X + Room, Size.Y + Room), Paint);

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
        Brush.Shadow(canvas, box, shape.Corner, 4, 6, 0.25f);
        Brush.Box(canvas, box, shape.Corner, Brush.Fill(Theme.InkGlass.Fade(0.84f)));
        Brush.Box(canvas, Brush.Inset(box, 1), shape.Corner - 1, Brush.Stroke(Theme.White.Fade(0.16f), 2));
    }

    readonly record struct Shape(Vector2 Size, float Corner);
}
