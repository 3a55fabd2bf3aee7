using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The pixels of a sprite that was not baked. Those of a file are decoded when they are first drawn, off the frame, and show from then on;
/// when all of them together need too much room, those that were not seen for longest go again.
/// </summary>
public sealed class LoosePicture
{
    const long Room = 64L << 20;

    static readonly List<LoosePicture> Decoded = [];
    static long _bytes;

    readonly Func<Texture?>? _decode;
    SKImage? _image;
    long _lastUse;
    bool _isAsked;

    public LoosePicture(Texture texture) => (Size, _image) = (texture.Size, Prepare(texture));

    /// <param name="size">Known before a pixel is read.</param>
    /// <param name="decode">Runs on another thread; when it answers none, the picture stays empty.</param>
    public LoosePicture(SKSizeI size, Func<Texture?> decode) => (Size, _decode) = (size, decode);

    public SKSizeI Size { get; }

    long Bytes => 4L * Size.Width * Size.Height;

    /// <summary>A sprite over the whole picture. The pivot is a share of its size, from the upper left corner.</summary>
    public Sprite ToSprite(Vector2 pivot, float pixelsPerUnit = 100, SKRectI border = default) => new()
    {
        Key = "",
        Loose = this,
        Visible = SKRectI.Create(Size),
        Opaque = SKRectI.Create(Size),
        Size = Size,
        Pivot = pivot * new Vector2(Size.Width, Size.Height),
        PixelsPerUnit = pixelsPerUnit,
        Border = border,
    };

    /// <summary>None while the pixels are on their way.</summary>
    internal SKImage? Use()
    {
        _lastUse = FrameLoop.Frame;
        if (_image == null && !_isAsked && TryMakeRoom(Bytes))
        {
            using var loop = FrameLoop.Enter(); // drawing happens outside of it
            Decode().Forget("Decoding a picture");
        }
        return _image;
    }

    internal static void Reset()
    {
        while (Decoded.Count > 0)
            Decoded[^1].Forget();
    }

    static SKImage Prepare(Texture texture)
    {
        using var plain = texture.ToImage();
        using var surface = SKSurface.Create(PixelMath.Info(texture.Width, texture.Height));
        surface.Canvas.DrawImage(plain, 0, 0, SKSamplingOptions.Default);
        return surface.Snapshot();
    }

    /// <summary>What is on screen stays, or two pictures would push each other out in every frame.</summary>
    static bool TryMakeRoom(long bytes)
    {
        while (_bytes + bytes > Room)
        {
            if (Decoded.MinBy(static picture => picture._lastUse) is not { } oldest || oldest._lastUse >= FrameLoop.Frame - 1)
                return false;
            oldest.Forget();
        }
        return true;
    }

    async Task Decode()
    {
        _isAsked = true;
        _bytes += Bytes;
        Decoded.Add(this);
        var image = default(SKImage);
        await Worker.Run(() => image = _decode!() is { } texture ? Prepare(texture) : null);
        if (_isAsked)
            _image = image;
    }

    void Forget()
    {
        Decoded.Remove(this);
        _bytes -= Bytes;
        _image?.Dispose();
        (_image, _isAsked) = (null, false);
    }
}
