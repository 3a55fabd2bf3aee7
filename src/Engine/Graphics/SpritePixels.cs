using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The pixels of one picture in the sizes in which it is drawn. Atlas pages are drawn for the largest screens; on all others a copy in
/// the right size is sharper, and very much quicker where no graphics card helps.
/// </summary>
sealed class SpritePixels(Sprite sprite)
{
    /// <summary>So many sizes are kept; the one that was not used for longest goes first.</summary>
    const int Most = 4;

    /// <summary>Movements may draw a copy this much larger or smaller than it is.</summary>
    const float LargestStretch = 1.12f, SmallestStretch = 0.5f;

    readonly List<Copy> _copies = [];

    /// <summary>A copy for drawing at a scale: in that very size, or for movements one that is near enough.</summary>
    public Copy At(float scale, bool isMoving)
    {
        scale = scale > 0.99f ? 1 : scale;
        var copy = Nearest(scale);
        if (copy == null || !(isMoving ? IsNear(scale / copy.Scale) : IsSame(scale, copy.Scale)))
            copy = Make(scale);
        copy.LastUse = FrameLoop.Frame;
        return copy;
    }

    static bool IsNear(float stretch) => stretch is > SmallestStretch and < LargestStretch;

    static bool IsSame(float a, float b) => MathF.Abs(a - b) < a * 1e-4f;

    Copy? Nearest(float scale)
    {
        var best = default(Copy);
        foreach (var copy in _copies)
        {
            if (best == null || MathF.Abs(copy.Scale - scale) < MathF.Abs(best.Scale - scale))
                best = copy;
        }
        return best;
    }

    Copy Make(float scale)
    {
        if (_copies.Count == Most)
        {
            var oldest = _copies.MinBy(static c => c.LastUse)!;
            _copies.Remove(oldest);
            oldest.Image.Dispose();
        }
        var copy = new Copy(Read(scale), scale);
        _copies.Add(copy);
        return copy;
    }

    unsafe SKImage Read(float scale)
    {
        var file = AtlasFile.Of(sprite);
        var pixels = file.At(sprite.Source);
        if (scale < 1)
            return PixelMath.Shrink(pixels, file.Stride, sprite.Source.Size, scale);
        var info = PixelMath.Info(sprite.Source.Width, sprite.Source.Height);
        if (PixelMath.IsOpaque(pixels, file.Stride, sprite.Source.Size))
            info.AlphaType = SKAlphaType.Opaque;
        return SKImage.FromPixels(info, (nint)pixels, file.Stride);
    }

    /// <summary>The picture's trimmed pixels in one size.</summary>
    public sealed record Copy(SKImage Image, float Scale)
    {
        public long LastUse { get; set; }
    }
}
