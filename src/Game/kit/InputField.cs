using SkiaSharp;

namespace SlimeFarm;

/// <summary>A white field to type in; its rim is green while it is edited.</summary>
public class InputField : TextField
{
    public InputField()
    {
        (Width, Height, Inset) = (400, 62, 20);
        (Color, SelectionColor) = (Theme.Ink, Theme.Selection);
    }

    protected override void Draw(SKCanvas canvas)
    {
        CachedDrawing.Draw(canvas, new Shape(Size, IsEditing), new SKRect(0, 0, Size.X, Size.Y), Paint);
        base.Draw(canvas);
    }

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
        var rim = shape.IsEditing ? 4 : 3;
        Brush.Box(canvas, box, Theme.WellCorner, Brush.Fill(shape.IsEditing ? Theme.LeafOutline : Theme.TrackEdge));
        Brush.Box(canvas, Brush.Inset(box, rim), Theme.WellCorner - rim, Brush.Fill(Theme.White));
    }

    readonly record struct Shape(Vector2 Size, bool IsEditing);
}
