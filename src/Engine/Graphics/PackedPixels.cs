using System.IO.Compression;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>The pixels of a baked picture: premultiplied, row by row, packed until they are drawn.</summary>
public sealed class PackedPixels(SpriteFile file, long start, int length)
{
    /// <summary>
    /// The order in which screens want their colours: all others are several times slower to draw without a graphics card.
    /// </summary>
    public const SKColorType Format = SKColorType.Bgra8888;

    public int Length => length;

    public static byte[] Pack(ReadOnlySpan<byte> pixels)
    {
        var packed = new MemoryStream();
        using (var packer = new DeflateStream(packed, CompressionLevel.SmallestSize))
            packer.Write(pixels);
        return packed.ToArray();
    }

    public byte[] Read() => file.Read(start, from =>
    {
        var packed = new byte[length];
        from.ReadExactly(packed);
        return packed;
    });

    /// <summary>The picture in its own size or smaller.</summary>
    internal SKImage Unpack(SKSizeI size, float scale) => file.Read(start, from =>
    {
        using var unpacker = new DeflateStream(from, CompressionMode.Decompress, leaveOpen: true);
        return scale < 1 ? PixelMath.Shrink(unpacker, size, scale) : Read(unpacker, PixelMath.Info(size.Width, size.Height));
    });

    static unsafe SKImage Read(Stream pixels, SKImageInfo info)
    {
        using var room = SKData.Create(info.BytesSize);
        pixels.ReadExactly(new Span<byte>((void*)room.Data, info.BytesSize));
        return SKImage.FromPixels(info, room);
    }
}
