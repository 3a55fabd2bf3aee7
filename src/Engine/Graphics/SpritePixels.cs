using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The pixels of one picture in the sizes in which it is drawn. Pictures are baked for the largest screens; on all others a copy in
/// the right size is sharper, and very much quicker where no graphics card helps.
/// </summary>
sealed class SpritePixels(Sprite sprite)
{
    /// <summary>So many sizes are kept, of large pictures fewer; the one that was not used for longest goes first.</summary>
    const int Most = 10, MostOfLarge = 3;

    const int LargeArea = 512 * 512;

    /// <summary>
    /// What moves is drawn from copies in a few fixed sizes, so many to a doubling, and never from a smaller one than this.
    /// </summary>
    const float StepsInDoubling = 2, Smallest = 1 / 16f;

    readonly List<Copy> _copies = [];

    /// <summary>A copy for drawing at a scale: in that very size, or for movements one that is near enough.</summary>
    public Copy At(float scale, bool isMoving)
    {
        scale = scale > 0.99f ? 1 : scale;
        var copy = Find(scale);
        if (copy == null && isMoving)
            copy = Find(scale = NextStep(scale));
        copy ??= Make(scale);
        copy.LastUse = FrameLoop.Frame;
        return copy;
    }

    static float NextStep(float scale) =>
        MathF.Pow(2, MathF.Ceiling(StepsInDoubling * MathF.Log2(Math.Max(scale, Smallest))) / StepsInDoubling);

    Copy? Find(float scale)
    {
        foreach (var copy in _copies)
        {
            if (MathF.Abs(scale - copy.Scale) < scale * 1e-4f)
                return copy;
        }
        return null;
    }

    Copy Make(float scale)
    {
        if (_copies.Count == (sprite.Visible.Width * sprite.Visible.Height > LargeArea ? MostOfLarge : Most))
        {
            var oldest = _copies.MinBy(static c => c.LastUse)!;
            _copies.Remove(oldest);
            oldest.Image.Dispose();
        }
        var image = sprite.Packed!.Unpack(sprite.Visible.Size, scale);
        var copy = new Copy(image, scale, PixelMath.FirstSolidRow(image));
        _copies.Add(copy);
        return copy;
    }

    /// <summary>The picture's trimmed pixels in one size; from a row on nothing of what lies behind shows through.</summary>
    public sealed record Copy(SKImage Image, float Scale, int FirstSolidRow)
    {
        public long LastUse { get; set; }
    }
}
