using SkiaSharp;

namespace SlimeFarm;

/// <summary>
/// A list or page that scrolls: its thumb stands at the right, and what goes on above and below fades into the milk. Most panes reach
/// down to the panel's lower edge.
/// </summary>
public class ScrollPane : Control
{
    /// <summary>Pixels that the panel's rim shares with the milk are not painted over.</summary>
    public const float AboveRim = 1;

    /// <summary>So much is left for the thumb, at the right of the content.</summary>
    public const float ThumbRoom = 30;

    const float TopFade = 24, BottomFade = 46;

    /// <summary>The fades cover the cards' outlines and stay clear of the panel's round corners.</summary>
    const float Spill = 8;

    public ScrollPane(Control content)
    {
        Area = Add(new ScrollArea(content)
        {
            Anchors = Anchors.Fill, Margin = new Edges(0, 0, ThumbRoom, AboveRim), RevealRoom = BottomFade,
        });
        var sides = new Edges(-Spill, 0, ThumbRoom - Spill, 0);
        Add(new Fade(Area, isTop: true) { Anchors = Anchors.TopEdge, Height = TopFade, Margin = sides });
        Add(new Fade(Area, isTop: false)
        {
            Anchors = Anchors.BottomEdge, Position = new Vector2(0, -AboveRim), Height = BottomFade, Margin = sides,
        });
        Add(new ScrollThumb(Area) { Anchors = Anchors.RightEdge, Margin = new Edges(0, 0, 0, 32) });
    }

    public ScrollArea Area { get; }

    /// <summary>It comes with the first things that go on beyond the edge, and ends on the same pixel as the area.</summary>
    sealed class Fade : Control
    {
        static readonly SKPaint Part = new();

        readonly ScrollArea _area;
        readonly bool _isTop;

        public Fade(ScrollArea area, bool isTop) => (_area, _isTop, Clips) = (area, isTop, true);

        protected override void Draw(SKCanvas canvas)
        {
            var hidden = _isTop ? _area.Shift.Y : _area.Range.Y - _area.Shift.Y;
            if (hidden < 1)
                return;
            Part.ColorF = Theme.White.Fade(Math.Min(1, hidden / Size.Y));
            CachedDrawing.Draw(canvas, new Shape(Size, Sheet.ColorBehind(this), _isTop), new SKRect(0, 0, Size.X, Size.Y), Paint, Part);
        }

        static void Paint(SKCanvas canvas, Shape shape)
        {
            var milk = shape.Milk;
            var (edge, inside) = shape.IsTop ? (0f, shape.Size.Y) : (shape.Size.Y, 0f);
            using var shader = SKShader.CreateLinearGradient(
                new SKPoint(0, edge), new SKPoint(0, inside), [milk, milk.WithAlpha(235), milk.WithAlpha(0)], [0, 0.25f, 1],
                SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawPaint(paint);
        }

        readonly record struct Shape(Vector2 Size, SKColor Milk, bool IsTop);
    }
}
