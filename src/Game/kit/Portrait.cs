/*
 * Draws a square framed picture whose top may rise above the frame. Draw hands the size and the
 * picture to CachedDrawing as a Shape, and the static Paint works from that Shape alone, so
 * anything new that alters the look must join it. Room serves both as the bleed and as the margin
 * of the cached rectangle.
 */
using SkiaSharp;

namespace SlimeFarm;

/// <summary>Somebody who speaks, in a green frame over which a hat may stand.</summary>
public class Portrait : Control
{
    const float Room = 30;
    const float Rim = 4;

    static readonly Gradient Meadow = new("#EAFCCC", "#D0F3B0", "#B6EB94");

    public Portrait(string picture, float size = 176)
    {
        Size = new Vector2(size);
        Picture = Assets.Sprite(picture);
    }

    public Sprite? Picture { get; set; }

    protected override float Bleed => Room;

    protected override void Draw(SKCanvas canvas) =>
        CachedDrawing.Draw(canvas, new Shape(Size.X, Picture), new SKRect(-Room, -Room, Size.X + Room, Size.Y + Room), Paint);

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var size = shape.Size;
        var (box, corner) = (new SKRect(0, 0, size, size), size / 3);
        Brush.Shadow(canvas, box, corner, 5, 7, 0.28f);
        Brush.Box(canvas, box, corner, Brush.Fill(Theme.LeafOutline));
        var inside = Brush.Inset(box, Rim);
        Brush.Box(canvas, inside, corner - Rim, Meadow.Over(inside));
        if (shape.Picture is not { } picture)
            return;
        using var open = new SKRoundRect();
        var round = new SKPoint(corner - Rim, corner - Rim);
        // The clip starts 30 above the frame with square upper corners, so a hat stays whole,
        // while the lower corners follow the rim's inner curve.
        open.SetRectRadii(new SKRect(inside.Left, -Room, inside.Right, inside.Bottom), [default, default, round, round]);
        canvas.ClipRoundRect(open, antialias: true);
        var room = SKRect.Create(-0.032f * size, -0.06f * size, 1.065f * size, 1.065f * size);
        SpritePainter.Draw(canvas, picture, room.AspectFit(new SKSize(picture.Size.Width, picture.Size.Height)));
    }

    readonly record struct Shape(float Size, Sprite? Picture);
}
