using SkiaSharp;

namespace SlimeFarm;

/// <summary>Where the ground is not green, lays tufts of its colour over the grass that is drawn at a thing's foot.</summary>
public sealed class Tufts : StageRenderer
{
    static readonly SKPaint Paint = new();
    static bool _isGreen = true;

    Sprite? _known;
    Sprite? _tufts;

    public required SpriteRenderer Thing { get; init; }

    public override Bounds Bounds => Thing.Bounds;

    /// <summary>Hangs them onto the picture of a thing, for templates.</summary>
    public static void Plant(SpriteRenderer thing) => new SceneObject("Tufts", thing.Object).Add(new Tufts { Thing = thing });

    /// <summary>"#f4f9ff"; empty for grass that stays as it is drawn.</summary>
    public static void SetColor(string color)
    {
        _isGreen = color == "";
        Paint.ColorFilter?.Dispose();
        Paint.ColorFilter = _isGreen ? null : SKColorFilter.CreateBlendMode(SKColor.Parse(color), SKBlendMode.Modulate);
    }

    protected override void Draw(in StageCanvas stage)
    {
        if (_isGreen || !Thing.Enabled || Find() is not { } tufts)
            return;
        var flip = Matrix3x2.CreateScale(Thing.FlipX ? -1 : 1, 1);
        stage.Enter(Matrix3x2.CreateScale(1 / tufts.PixelsPerUnit, -1 / tufts.PixelsPerUnit) * flip * Thing.Transform.World);
        Paint.ColorF = Color.White.Fade(Thing.Alpha);
        SpritePainter.Draw(stage.Canvas, tufts, SKRect.Create(-tufts.Pivot.X, -tufts.Pivot.Y, tufts.Size.Width, tufts.Size.Height), Paint);
    }

    /// <summary>The thing may have another picture than a moment ago.</summary>
    Sprite? Find()
    {
        if (_known != Thing.Sprite)
            _tufts = (_known = Thing.Sprite) != null && Assets.TryGetSprite("Tufts/" + _known.Key, out var found) ? found : null;
        return _tufts;
    }
}
