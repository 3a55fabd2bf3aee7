using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// Pictures in other colours, made once for all who draw them so. What is no longer drawn goes when enough new ones have come.
/// </summary>
static class ColoredCopies
{
    const int PixelsBetweenSweeps = 1024 * 1024;

    static readonly Dictionary<(SKImage Original, Matrix4x4 Change), Copy> Copies = [];
    static int _newPixels;

    /// <summary>See <see cref="ColorChange"/>.</summary>
    public static SKImage Of(SKImage image, in Matrix4x4 change)
    {
        if (!Copies.TryGetValue((image, change), out var copy))
        {
            if (_newPixels > PixelsBetweenSweeps)
                Sweep();
            _newPixels += image.Width * image.Height;
            Copies[(image, change)] = copy = new Copy(PixelMath.Recolor(image, change));
        }
        copy.LastUse = FrameLoop.Frame;
        return copy.Image;
    }

    static void Sweep()
    {
        _newPixels = 0;
        foreach (var (key, copy) in Copies)
        {
            if (FrameLoop.Frame - copy.LastUse is 0 or 1)
                continue;
            Copies.Remove(key);
            copy.Image.Dispose();
        }
    }

    sealed record Copy(SKImage Image)
    {
        public long LastUse { get; set; }
    }
}
