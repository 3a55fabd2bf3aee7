using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>Makes new pictures out of the pixels of others. Pixels are premultiplied: blue, green, red, alpha.</summary>
static unsafe class PixelMath
{
    public static SKImageInfo Info(int width, int height) => new(width, height, PackedPixels.Format, SKAlphaType.Premul);

    /// <summary>Every new pixel is the true average of what it covers: sharp at any size, and nothing flickers.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // a panel waits for it, long before it has run often enough to be compiled well
    public static SKImage Shrink(Stream pixels, SKSizeI size, float scale)
    {
        var (width, height) = ((int)MathF.Ceiling(size.Width * scale), (int)MathF.Ceiling(size.Height * scale));
        var small = new SKBitmap(Info(width, height));
        var to = (uint*)small.GetPixels();
        var room = ArrayPool<Vector4>.Shared.Rent(size.Width);
        var columns = room.AsSpan(0, size.Width);
        var line = ArrayPool<uint>.Shared.Rent(size.Width);
        var row = line.AsSpan(0, size.Width);
        var read = 0;
        var covers = ArrayPool<Cover>.Shared.Rent(width);
        for (var x = 0; x < width; x++)
            covers[x] = new Cover(x, scale, size.Width);
        for (var y = 0; y < height; y++)
        {
            columns.Clear();
            var rows = new Cover(y, scale, size.Height);
            for (var i = rows.First; i <= rows.Last; i++)
            {
                for (; read <= i; read++) // the last row of one new pixel may be the first of the next
                    pixels.ReadExactly(MemoryMarshal.AsBytes(row));
                AddRow(row, columns, rows.Weight(i));
            }
            for (var x = 0; x < width; x++)
                *to++ = Average(columns, covers[x], rows.Length);
        }
        ArrayPool<Vector4>.Shared.Return(room);
        ArrayPool<Cover>.Shared.Return(covers);
        ArrayPool<uint>.Shared.Return(line);
        return Finish(small);
    }

    /// <summary>Changes all colours; the shape stays.</summary>
    public static SKImage Recolor(SKImage image, in Matrix4x4 change)
    {
        using var old = image.PeekPixels();
        var (width, height) = (image.Width, image.Height); // each is a call into the library
        var made = new SKBitmap(Info(width, height));
        var to = (uint*)made.GetPixels();
        for (var y = 0; y < height; y++)
        {
            var from = (uint*)((byte*)old.GetPixels() + y * (long)old.RowBytes);
            for (var x = 0; x < width; x++)
                *to++ = from[x] == 0 ? 0 : Recolor(from[x], change);
        }
        return Finish(made);
    }

    /// <summary>From this row on nothing of what lies behind shows through: that part is much quicker to draw.</summary>
    public static int FirstSolidRow(SKImage image)
    {
        using var pixels = image.PeekPixels();
        return (pixels.GetPixelSpan<uint>().LastIndexOfAnyInRange(0u, 0xfeffffff) + pixels.Width) / pixels.Width;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector4 Unpack(uint pixel) =>
        Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.WidenLower(Vector128.CreateScalarUnsafe(pixel).AsByte())).AsInt32())
            .AsVector4();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static uint Pack(Vector4 color)
    {
        var whole = Vector128.ConvertToInt32(color.AsVector128() + Vector128.Create(0.5f));
        return Vector128.Shuffle(whole.AsByte(), Vector128.Create(0x0c080400).AsByte()).AsUInt32().ToScalar(); // the lowest byte of each
    }

    static SKImage Finish(SKBitmap made)
    {
        made.SetImmutable();
        var image = SKImage.FromBitmap(made);
        made.Dispose();
        return image;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void AddRow(ReadOnlySpan<uint> row, Span<Vector4> columns, float weight)
    {
        for (var x = 0; x < columns.Length; x++)
            columns[x] += Unpack(row[x]) * weight;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Average(Span<Vector4> columns, in Cover cover, float height)
    {
        var sum = columns[cover.First] * cover.FirstWeight + columns[cover.Last] * cover.LastWeight;
        for (var x = cover.First + 1; x < cover.Last; x++)
            sum += columns[x];
        return Pack(sum / (cover.Length * height));
    }

    static uint Recolor(uint pixel, in Matrix4x4 change)
    {
        var color = Unpack(pixel);
        var alpha = color.W;
        var plain = Vector3.Transform(new Vector3(color.Z, color.Y, color.X) / alpha, change);
        var mixed = Vector3.Clamp(plain, Vector3.Zero, Vector3.One) * alpha;
        return Pack(new Vector4(mixed.Z, mixed.Y, mixed.X, alpha));
    }

    /// <summary>The old pixels, whole or in part, that lie under a new one.</summary>
    readonly struct Cover
    {
        const float Sliver = 0.01f;

        readonly float _start;
        readonly float _end;

        public Cover(int place, float scale, int count)
        {
            _start = Math.Min(place / scale, count - Sliver); // rounding may add a pixel that covers nothing
            _end = Math.Min((place + 1) / scale, count);
            First = (int)_start;
            Last = Math.Max(First, (int)MathF.Ceiling(_end) - 1);
            (FirstWeight, LastWeight) = (Weight(First), Last == First ? 0 : Weight(Last));
        }

        public int First { get; }

        public int Last { get; }

        public float FirstWeight { get; }

        /// <summary>Nothing where the last pixel is the first one too.</summary>
        public float LastWeight { get; }

        public float Length => _end - _start;

        public float Weight(int at) => Math.Min(at + 1, _end) - Math.Max(at, _start);
    }
}
