using System.Buffers;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>Makes new pictures out of the pixels of others. Pixels are premultiplied: blue, green, red, alpha.</summary>
static unsafe class PixelMath
{
    public static SKImageInfo Info(int width, int height) => new(width, height, AtlasPage.Format, SKAlphaType.Premul);

    /// <summary>Every new pixel is the true average of what it covers: sharp at any size, and nothing flickers.</summary>
    public static SKImage Shrink(byte* pixels, int stride, SKSizeI size, float scale)
    {
        var small = new SKBitmap(Info((int)MathF.Ceiling(size.Width * scale), (int)MathF.Ceiling(size.Height * scale)));
        var to = (uint*)small.GetPixels();
        var room = ArrayPool<Vector4>.Shared.Rent(size.Width);
        var columns = room.AsSpan(0, size.Width);
        for (var y = 0; y < small.Height; y++)
        {
            columns.Clear();
            var rows = new Cover(y, scale, size.Height);
            for (var row = rows.First; row <= rows.Last; row++)
                AddRow((uint*)(pixels + row * (long)stride), columns, rows.Weight(row));
            for (var x = 0; x < small.Width; x++)
                *to++ = Average(columns, new Cover(x, scale, size.Width), rows.Length);
        }
        ArrayPool<Vector4>.Shared.Return(room);
        return Finish(small);
    }

    /// <summary>Changes all colours; the shape stays.</summary>
    public static SKImage Recolor(SKImage image, in Matrix4x4 change)
    {
        using var old = image.PeekPixels();
        var made = new SKBitmap(Info(image.Width, image.Height));
        var to = (uint*)made.GetPixels();
        for (var y = 0; y < image.Height; y++)
        {
            var from = (uint*)((byte*)old.GetPixels() + y * (long)old.RowBytes);
            for (var x = 0; x < image.Width; x++)
                *to++ = from[x] == 0 ? 0 : Recolor(from[x], change);
        }
        return Finish(made);
    }

    /// <summary>Nothing of what lies behind shows through: such pictures are much quicker to draw.</summary>
    public static bool IsOpaque(byte* pixels, int stride, SKSizeI size)
    {
        for (var y = 0; y < size.Height; y++)
        {
            var row = (uint*)(pixels + y * (long)stride);
            for (var x = 0; x < size.Width; x++)
            {
                if (row[x] < 0xff000000)
                    return false;
            }
        }
        return true;
    }

    public static Vector4 Unpack(uint pixel) =>
        Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.WidenLower(Vector128.CreateScalarUnsafe(pixel).AsByte())).AsInt32()).AsVector4();

    public static uint Pack(Vector4 color)
    {
        var whole = Vector128.ConvertToInt32(color.AsVector128() + Vector128.Create(0.5f));
        return (uint)(whole[0] | whole[1] << 8 | whole[2] << 16 | whole[3] << 24);
    }

    static SKImage Finish(SKBitmap made)
    {
        made.SetImmutable();
        var image = SKImage.FromBitmap(made);
        made.Dispose();
        return image;
    }

    static void AddRow(uint* row, Span<Vector4> columns, float weight)
    {
        for (var x = 0; x < columns.Length; x++)
            columns[x] += Unpack(row[x]) * weight;
    }

    static uint Average(Span<Vector4> columns, in Cover cover, float height)
    {
        var sum = Vector4.Zero;
        for (var x = cover.First; x <= cover.Last; x++)
            sum += columns[x] * cover.Weight(x);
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
        }

        public int First { get; }

        public int Last { get; }

        public float Length => _end - _start;

        public float Weight(int at) => Math.Min(at + 1, _end) - Math.Max(at, _start);
    }
}
