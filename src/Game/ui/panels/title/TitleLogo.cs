using SkiaSharp;

namespace SlimeFarm;

/// <summary>The game's name in letters of green jelly, one word a line, with a sprout on top.</summary>
public sealed class TitleLogo : Control, IUpdate
{
    const float LetterSize = 226, LineHeight = 208, Fatness = 13;

    static readonly float[] Tilts = [-3, 2, -1, 2.5f, -2, 1.5f];
    static readonly float[] Lifts = [0, 7, -3, 4, -6, 2];

    readonly string[] _words = GameMain.Title.Split(' ');
    readonly Action<SKCanvas, Shape> _paint;
    float _sway;

    public TitleLogo()
    {
        _paint = (canvas, _) => Paint(canvas);
        Size = new Vector2(760, 520);
        Origin = new Vector2(0.5f, 1);
    }

    protected override float Bleed => 60;

    /// <summary>The whole name breathes like a slime.</summary>
    public void Update()
    {
        _sway = MathF.Sin((float)Clocks.Real.Now * 1.6f);
        Scale = new Vector2(1 - 0.008f * _sway, 1 + 0.012f * _sway);
    }

    protected override void Draw(SKCanvas canvas) =>
        CachedDrawing.Draw(canvas, new Shape(Size), new SKRect(-60, -60, Size.X + 60, Size.Y + 60), _paint);

    void Paint(SKCanvas canvas)
    {
        using var letters = Letters();
        Stroke(canvas, letters, Theme.Shadow.Fade(0.25f), 54 + Fatness, down: 16, blur: 9);
        Stroke(canvas, letters, Theme.White, 54 + Fatness);
        Stroke(canvas, letters, Theme.LeafOutline, 28 + Fatness);
        PaintJelly(canvas, letters);
        PaintSprout(canvas);
    }

    /// <summary>All letters as one outline, a little crooked, both words in the middle.</summary>
    SKPath Letters()
    {
        using var all = new SKPathBuilder();
        var font = Fonts.Get(FontWeight.ExtraBold, LetterSize);
        for (var line = 0; line < _words.Length; line++)
        {
            var spread = Fatness + 10;
            var width = _words[line].Sum(letter => font.MeasureText(letter.ToString()) + spread) - spread;
            var x = (Size.X - width) / 2 + line * 26;
            for (var i = 0; i < _words[line].Length; i++)
            {
                var letter = _words[line][i].ToString();
                var advance = font.MeasureText(letter);
                using var shape = font.GetTextPath(letter, new SKPoint(x, 200 + line * LineHeight + Lifts[(i + line * 2) % Lifts.Length]));
                shape.Transform(SKMatrix.CreateRotationDegrees(Tilts[(i + line * 3) % Tilts.Length], shape.Bounds.MidX, shape.Bounds.MidY));
                all.AddPath(shape);
                x += advance + spread;
            }
        }
        return all.Detach();
    }

    static void PaintJelly(SKCanvas canvas, SKPath letters)
    {
        using var fat = Brush.Stroke(Theme.White, Fatness);
        using var body = fat.GetFillPath(letters)!;
        using var whole = body.Op(letters, SKPathOp.Union) ?? new SKPath(letters);
        canvas.Save();
        canvas.ClipPath(whole, antialias: true);
        using (var jelly = new Gradient("#D9FBA6", "#86DF6B", "#3FA95C").Over(whole.Bounds))
            canvas.DrawRect(whole.Bounds, jelly);
        using var moved = new SKPath(whole);
        moved.Transform(SKMatrix.CreateTranslation(9, 11));
        using var upperLeft = whole.Op(moved, SKPathOp.Difference);
        using var light = Brush.Fill(Theme.White.Fade(0.42f));
        if (upperLeft != null)
            canvas.DrawPath(upperLeft, light);
        canvas.Restore();
    }

    /// <summary>Two leaves on the dot of the first i, or on the first letter when there is none.</summary>
    void PaintSprout(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(Size.X * 0.43f, 2);
        using var right = SKPath.ParseSvgPathData("M0 46 C-4 10 30 -14 76 -10 C80 30 44 56 0 46Z");
        using var left = SKPath.ParseSvgPathData("M0 46 C6 14 -24 -6 -62 0 C-66 34 -36 56 0 46Z");
        foreach (var (color, width) in new[] { (Theme.White, 46f), (Theme.LeafOutline, 20f) })
        {
            using var rim = Brush.Stroke(color, width);
            canvas.DrawPath(left, rim);
            canvas.DrawPath(right, rim);
        }
        foreach (var leaf in new[] { left, right })
        {
            using var green = new Gradient("#E2FFB0", "#9BE87A", "#56BF62").Over(leaf.Bounds);
            canvas.DrawPath(leaf, green);
        }
        using var vein = Brush.Stroke(Theme.White.Fade(0.6f), 6);
        canvas.DrawLine(16, 26, 50, 4, vein);
        canvas.DrawLine(-14, 28, -42, 12, vein);
        canvas.Restore();
    }

    static void Stroke(SKCanvas canvas, SKPath letters, Color color, float width, float down = 0, float blur = 0)
    {
        using var paint = Brush.Stroke(color, width);
        paint.Style = SKPaintStyle.StrokeAndFill;
        using var soft = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        paint.MaskFilter = soft;
        canvas.Save();
        canvas.Translate(0, down);
        canvas.DrawPath(letters, paint);
        canvas.Restore();
    }

    readonly record struct Shape(Vector2 Size);
}
