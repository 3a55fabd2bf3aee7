using System.Runtime.InteropServices;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A picture in memory whose pixels can be read and written. They are not premultiplied, and rows count from the bottom.</summary>
public sealed class Texture(int width, int height)
{
    readonly SKColor[] _pixels = new SKColor[checked(width * height)];

    public string Name { get; set; } = "";

    public int Width => width;

    public int Height => height;

    public SKSizeI Size => new(width, height);

    SKImageInfo Info => new(width, height, SKColorType.Bgra8888, SKAlphaType.Unpremul);

    public ref SKColor this[int x, int y] => ref _pixels[(height - 1 - y) * width + x];

    public static bool IsPngOrJpeg(ReadOnlySpan<byte> file) =>
        file.StartsWith((ReadOnlySpan<byte>)[0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a])
        || file.StartsWith((ReadOnlySpan<byte>)[0xff, 0xd8, 0xff]);

    /// <summary>Whether these are the last bytes of a whole PNG or JPEG file: a copy that was broken off lacks them.</summary>
    public static bool IsEndOfPicture(ReadOnlySpan<byte> end) =>
        end.EndsWith((ReadOnlySpan<byte>)[0x49, 0x45, 0x4e, 0x44, 0xae, 0x42, 0x60, 0x82])
        || end.EndsWith((ReadOnlySpan<byte>)[0xff, 0xd9]);

    /// <summary>What the beginning of a PNG or JPEG file says, without decoding it; none for anything else.</summary>
    public static SKSizeI? ReadSize(ReadOnlySpan<byte> file)
    {
        using var codec = Open(file);
        return codec?.Info.Size;
    }

    /// <summary>None for a damaged file. Ask <see cref="ReadSize"/> first: a small file can hold gigabytes of pixels.</summary>
    public static unsafe Texture? Decode(ReadOnlySpan<byte> file)
    {
        using var codec = Open(file);
        if (codec == null)
            return null;
        var texture = new Texture(codec.Info.Width, codec.Info.Height);
        fixed (SKColor* pixels = texture._pixels)
            return codec.GetPixels(texture.Info, (nint)pixels) == SKCodecResult.Success ? texture : null;
    }

    /// <summary>A picture of whatever is drawn on its canvas.</summary>
    public static unsafe Texture Paint(int width, int height, Action<SKCanvas> draw)
    {
        var texture = new Texture(width, height);
        using var surface = SKSurface.Create(PixelMath.Info(width, height));
        draw(surface.Canvas);
        fixed (SKColor* pixels = texture._pixels)
            surface.ReadPixels(texture.Info, (nint)pixels, texture.Info.RowBytes, 0, 0);
        return texture;
    }

    /// <summary>Nothing but the pixels goes into the file.</summary>
    public byte[] EncodeToPng()
    {
        using var image = ToImage();
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    internal SKImage ToImage() => SKImage.FromPixelCopy(Info, MemoryMarshal.AsBytes(_pixels.AsSpan()));

    static SKCodec? Open(ReadOnlySpan<byte> file)
    {
        if (!IsPngOrJpeg(file))
            return null;
        using var data = SKData.CreateCopy(file);
        return SKCodec.Create(data);
    }
}
