using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// Draws costly shapes (soft shadows, gradients) once, pixel by pixel as the window needs them, and afterwards as a picture. The key says
/// all that the drawing depends on.
/// </summary>
public static class CachedDrawing
{
    /// <summary>Drawings that nobody needed for so many frames may go when room is short.</summary>
    const int KeepFrames = 300;

    const long Room = 48L << 20;

    static readonly List<Action<long>> Sweepers = [];
    static readonly SKSamplingOptions Exact = new(SKFilterMode.Nearest);
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    static long _bytes;

    /// <summary>Window pixels per unit of the canvas that is being drawn.</summary>
    internal static float Density { get; set; } = 1;

    /// <summary>Draws the shape at the canvas' origin.</summary>
    /// <param name="canvas">What to draw on.</param>
    /// <param name="key">Everything that the drawing depends on.</param>
    /// <param name="reach">All that the drawing may touch.</param>
    /// <param name="draw">Draws the shape itself; called again only for another key or window size.</param>
    /// <param name="paint">Fades or tints the picture.</param>
    public static void Draw<TKey>(SKCanvas canvas, in TKey key, SKRect reach, Action<SKCanvas, TKey> draw, SKPaint? paint = null)
        where TKey : struct, IEquatable<TKey>
    {
        if (reach.Width <= 0 || reach.Height <= 0 || canvas.QuickReject(reach))
            return;
        var picture = Store<TKey>.Get(key, reach, draw);
        var matrix = canvas.TotalMatrix;
        if (!IsUsual(matrix.ScaleX) || !IsUsual(matrix.ScaleY) || matrix.SkewX != 0)
        {
            var (left, top) = (-picture.Left / Density, -picture.Top / Density);
            var to = new SKRect(left, top, left + picture.Image.Width / Density, top + picture.Image.Height / Density);
            canvas.DrawImage(picture.Image, to, Smooth, paint);
            return;
        }
        canvas.SetMatrix(SKMatrix.Identity);
        canvas.DrawImage(
            picture.Image, MathF.Round(matrix.TransX) - picture.Left, MathF.Round(matrix.TransY) - picture.Top, Exact, paint);
        canvas.SetMatrix(matrix);
    }

    /// <summary>Whether a canvas with this scale shows things in the size that they have at rest.</summary>
    internal static bool IsUsual(float scale) => MathF.Abs(scale - Density) <= 1e-4f;

    /// <summary>Their keys hold the pictures of the last start, and their frames would never come again.</summary>
    internal static void Reset() => Sweepers.ForEach(static sweep => sweep(long.MaxValue));

    static void MakeRoom()
    {
        if (_bytes <= Room)
            return;
        foreach (var sweep in Sweepers)
            sweep(FrameLoop.Frame - KeepFrames);
    }

    /// <summary>A drawing as pixels; its origin lies on a whole pixel, so many from the left and top.</summary>
    sealed class Picture(SKImage image, int left, int top)
    {
        public SKImage Image => image;

        public int Left => left;

        public int Top => top;

        public long LastUse { get; set; }
    }

    static class Store<TKey> where TKey : struct, IEquatable<TKey>
    {
        /// <summary>Canvases of different sizes may show the same thing.</summary>
        static readonly Dictionary<(TKey Key, float Density), Picture> Pictures = [];

        static Store() => Sweepers.Add(Sweep);

        public static Picture Get(in TKey key, SKRect reach, Action<SKCanvas, TKey> draw)
        {
            if (!Pictures.TryGetValue((key, Density), out var picture))
            {
                Pictures[(key, Density)] = picture = Make(key, reach, draw);
                MakeRoom();
            }
            picture.LastUse = FrameLoop.Frame;
            return picture;
        }

        static Picture Make(in TKey key, SKRect reach, Action<SKCanvas, TKey> draw)
        {
            var (left, top) = ((int)MathF.Ceiling(-reach.Left * Density), (int)MathF.Ceiling(-reach.Top * Density));
            var (width, height) = ((int)MathF.Ceiling(reach.Right * Density) + left, (int)MathF.Ceiling(reach.Bottom * Density) + top);
            using var surface = SKSurface.Create(new SKImageInfo(Math.Max(1, width), Math.Max(1, height)));
            surface.Canvas.Translate(left, top);
            surface.Canvas.Scale(Density);
            draw(surface.Canvas, key);
            var image = surface.Snapshot();
            _bytes += image.Info.BytesSize64;
            return new Picture(image, left, top) { LastUse = FrameLoop.Frame };
        }

        static void Sweep(long before)
        {
            foreach (var (key, picture) in Pictures)
            {
                if (picture.LastUse >= before)
                    continue;
                Pictures.Remove(key);
                _bytes -= picture.Image.Info.BytesSize64;
                picture.Image.Dispose();
            }
        }
    }
}
