using SkiaSharp;

namespace SlimeFarm;

/// <summary>
/// A list or page that scrolls: its thumb stands at the right, and what goes on below fades into the milk. Most panes reach down to the
/// panel's lower edge.
/// </summary>
public class ScrollPane : Control
{
    const float ThumbRoom = 30;
    const float FadeHeight = 46;

    /// <summary>The fade covers the cards' outlines and stays clear of the panel's round corners.</summary>
    const float Spill = 8;

    /// <param name="content">What is scrolled.</param>
    /// <param name="endsInside">Something else follows below it.</param>
    public ScrollPane(Control content, bool endsInside = false)
    {
        Area = Add(new ScrollArea(content)
        {
            Anchors = Anchors.Fill, Margin = new Edges(0, 0, ThumbRoom, 0), RevealRoom = FadeHeight,
        });
        Add(new Fade(Area, endsInside ? Theme.Milk.Middle : Theme.Milk.Bottom)
        {
            Anchors = Anchors.BottomEdge, Height = FadeHeight, Margin = new Edges(-Spill, 0, ThumbRoom - Spill, 0),
        });
        Add(new ScrollThumb(Area) { Anchors = Anchors.RightEdge, Margin = new Edges(0, 0, 0, 32) });
    }

    public ScrollArea Area { get; }

    sealed class Fade(ScrollArea area, SKColor milk) : Control
    {
        protected override void Draw(SKCanvas canvas)
        {
            if (area.VerticalPosition > 0.001f && area.Range.Y > 0)
                CachedDrawing.Draw(canvas, new Shape(Size, milk), new SKRect(0, 0, Size.X, Size.Y), Paint);
        }

        static void Paint(SKCanvas canvas, Shape shape)
        {
            var milk = shape.Milk;
            using var shader = SKShader.CreateLinearGradient(
                default, new SKPoint(0, shape.Size.Y), [milk.WithAlpha(0), milk.WithAlpha(235), milk], [0, 0.75f, 1],
                SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawRect(0, 0, shape.Size.X, shape.Size.Y, paint);
        }

        readonly record struct Shape(Vector2 Size, SKColor Milk);
    }
}
