using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A picture in the interface; without a size of its own it is as large as the picture.</summary>
public class Image : Control
{
    static readonly SKPaint Paint = new() { IsAntialias = true };

    Sprite? _sprite;
    Color _tint = Color.White;
    Color? _silhouette;
    SKColorFilter? _filter;

    public Image(string? key = null) => Sprite = key == null ? null : Assets.Sprite(key);

    public Sprite? Sprite
    {
        get => _sprite;
        set => Change(ref _sprite, value);
    }

    public SpriteMode Mode { get; set; }

    /// <summary>The picture keeps its proportions and stands in the middle; false stretches it over the whole control.</summary>
    public bool KeepsShape { get; set; } = true;

    /// <summary>Multiplied with the picture's colours.</summary>
    public Color Tint
    {
        get => _tint;
        set
        {
            if (_tint == value)
                return;
            _tint = value;
            ForgetFilter();
        }
    }

    /// <summary>Draws the picture's shape in one colour: glyphs, things that are locked.</summary>
    public Color? Silhouette
    {
        get => _silhouette;
        set
        {
            if (_silhouette == value)
                return;
            _silhouette = value;
            ForgetFilter();
        }
    }

    /// <summary>Size of borders and tiles, where it is not the picture's own.</summary>
    public float PixelFactor { get; set; } = 1;

    /// <summary>Shows the picture only up to here, from 0 to 1.</summary>
    public float Filled { get; set; } = 1;

    public FillWay Fill { get; set; }

    protected override bool FadesItself => true;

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

    /// <summary>So high, with the picture's proportions.</summary>
    public void FitHeight(float height)
    {
        if (_sprite != null)
            Size = NativeSize * (height / NativeSize.Y);
    }

    Vector2 NativeSize => new(_sprite!.Size.Width, _sprite.Size.Height);

    protected override Vector2 MeasureContent(float maxWidth) => _sprite == null ? Vector2.Zero : NativeSize;

    protected override void Draw(SKCanvas canvas)
    {
        if (_sprite == null || Filled <= 0 || Size.X <= 0 || Size.Y <= 0)
            return;
        Paint.ColorFilter = _filter ??= MakeFilter();
        Paint.ColorF = Color.White.Fade(Alpha);
        var box = new SKRect(0, 0, Size.X, Size.Y);
        if (Filled < 1)
            ClipFilled(canvas, box);
        if (Mode == SpriteMode.Sliced)
            SpritePainter.DrawSliced(canvas, _sprite, box, PixelFactor, Paint);
        else if (Mode == SpriteMode.Tiled)
            SpritePainter.DrawTiled(canvas, _sprite, box, PixelFactor, paint: Paint);
        else
            SpritePainter.Draw(canvas, _sprite, KeepsShape ? box.AspectFit(new SKSize(NativeSize.X, NativeSize.Y)) : box, Paint);
    }

    SKColorFilter? MakeFilter()
    {
        if (_silhouette is { } color)
            return SKColorFilter.CreateBlendMode(color * _tint, SKBlendMode.SrcIn);
        return _tint == Color.White ? null : SKColorFilter.CreateBlendMode(_tint, SKBlendMode.Modulate);
    }

    void ForgetFilter()
    {
        _filter?.Dispose();
        _filter = null;
    }

    void ClipFilled(SKCanvas canvas, SKRect box)
    {
        if (Fill != FillWay.Clock)
        {
            canvas.ClipRect(Fill == FillWay.Up ? box with { Top = box.Bottom - box.Height * Filled } : box with { Right = box.Width * Filled });
            return;
        }
        using var slice = new SKPathBuilder();
        slice.MoveTo(box.MidX, box.MidY);
        slice.ArcTo(SKRect.Inflate(box, box.Width, box.Height), -90, 360 * Filled, false);
        slice.Close();
        using var path = slice.Detach();
        canvas.ClipPath(path, antialias: true);
    }
}

/// <summary>The way in which a picture is filled.</summary>
public enum FillWay { Right, Up, Clock }
