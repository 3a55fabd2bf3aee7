using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A picture in the interface; without a size of its own it is as large as the picture.</summary>
public class Image : Control
{
    /// <summary>Pictures up to this area are kept as they are on screen, which makes them quicker to draw.</summary>
    const float LargestKept = 512 * 512;

    static readonly SKPaint FadePaint = new();

    Sprite? _sprite;
    SpriteEffects? _effects;

    public Image(string? key = null) => Sprite = key == null ? null : Assets.Sprite(key);

    public Sprite? Sprite
    {
        get => _sprite;
        set => Change(ref _sprite, value);
    }

    /// <summary>Laid on the picture's anchor "face".</summary>
    public Sprite? Face { get; set; }

    public SpriteMode Mode { get; set; }

    /// <summary>The picture keeps its proportions and stands in the middle; false stretches it over the whole control.</summary>
    public bool KeepsShape { get; set; } = true;

    /// <summary>Multiplied with the picture's colours.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Draws the picture's shape in one colour: glyphs, things that are locked.</summary>
    public Color? Silhouette { get; set; }

    /// <summary>The image's own effects, neutral at first.</summary>
    public SpriteEffects Effects => _effects ??= new SpriteEffects();

    /// <summary>Back to the plain picture, which is quicker to draw than one with neutral effects.</summary>
    public void ClearEffects() => _effects = null;

    /// <summary>Interface units per picture pixel, for the borders and tiles of sliced and tiled pictures.</summary>
    public float PixelFactor { get; set; } = 1;

    /// <summary>Shows the picture only up to here, from 0 to 1.</summary>
    public float Filled { get; set; } = 1;

    public FillWay FillWay { get; set; }

    protected override bool FadesItself => true;

    Vector2 NativeSize => new(_sprite!.Size.Width, _sprite.Size.Height);

    /// <summary>The picture's own size times a factor.</summary>
    public void SetNativeSize(float factor = 1)
    {
        if (_sprite != null)
            Size = NativeSize * Math.Max(0.01f, factor);
    }

    /// <summary>So wide, with the picture's proportions.</summary>
    public void FitWidth(float width)
    {
        if (_sprite != null)
            Size = NativeSize * (width / NativeSize.X);
    }

    protected override Vector2 MeasureContent(float maxWidth) => _sprite == null ? Vector2.Zero : NativeSize;

    protected override void Draw(SKCanvas canvas)
    {
        if (_sprite == null || Filled <= 0 || Size.X <= 0 || Size.Y <= 0)
            return;
        if (Filled < 1)
            ClipFilled(canvas);
        var isPlain = _effects == null && Tint == Color.White && Mode == SpriteMode.Simple && Size.X * Size.Y <= LargestKept;
        if (isPlain && _sprite.Loose == null || Silhouette != null)
            DrawKept(canvas);
        else
            DrawWithEffects(canvas);
    }

    void DrawKept(SKCanvas canvas)
    {
        FadePaint.ColorF = Color.White.Fade(Alpha);
        var look = new Look(_sprite!, Face, Size, KeepsShape, Silhouette);
        CachedDrawing.Draw(canvas, look, new SKRect(0, 0, Size.X, Size.Y), Paint, Alpha < 1 ? FadePaint : null);
    }

    void DrawWithEffects(SKCanvas canvas)
    {
        var box = Box(_sprite!, Size, KeepsShape && Mode == SpriteMode.Simple);
        var isMoving = !CachedDrawing.IsUsual(MathF.Abs(canvas.TotalMatrix.ScaleX)); // mostly on its way to another size
        Effects.Draw(canvas, _sprite!, box, Tint.Fade(Alpha), Mode, PixelFactor, isMoving);
        if (Face != null && SpriteRenderer.FaceBox(_sprite!, Face, box) is { } place)
            Effects.DrawFaded(canvas, Face, place);
    }

    static void Paint(SKCanvas canvas, Look look)
    {
        using var filter = look.Silhouette is { } color ? SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn) : null;
        using var paint = new SKPaint { ColorFilter = filter };
        var box = Box(look.Sprite, look.Size, look.KeepsShape);
        SpritePainter.Draw(canvas, look.Sprite, box, paint);
        if (look.Face != null && SpriteRenderer.FaceBox(look.Sprite, look.Face, box) is { } place)
            SpritePainter.Draw(canvas, look.Face, place, paint);
    }

    static SKRect Box(Sprite sprite, Vector2 size, bool keepsShape)
    {
        var all = new SKRect(0, 0, size.X, size.Y);
        return keepsShape ? all.AspectFit(new SKSize(sprite.Size.Width, sprite.Size.Height)) : all;
    }

    void ClipFilled(SKCanvas canvas)
    {
        var box = new SKRect(0, 0, Size.X, Size.Y);
        if (FillWay != FillWay.Clock)
        {
            canvas.ClipRect(FillWay == FillWay.Up ? box with { Top = box.Bottom * (1 - Filled) } : box with { Right = box.Right * Filled });
            return;
        }
        using var slice = new SKPathBuilder();
        slice.MoveTo(box.MidX, box.MidY);
        slice.ArcTo(SKRect.Inflate(box, box.Width, box.Height), -90, 360 * Filled, false);
        slice.Close();
        using var path = slice.Detach();
        canvas.ClipPath(path, antialias: true);
    }

    readonly record struct Look(Sprite Sprite, Sprite? Face, Vector2 Size, bool KeepsShape, Color? Silhouette);
}

/// <summary>The way in which a picture is filled.</summary>
public enum FillWay { Right, Up, Clock }
