using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace SlimeFarm.Desktop;

/// <summary>Draws in memory, straight into the pixels that the window shows.</summary>
sealed unsafe class MemoryPicture(SDL_Window* window) : Picture
{
    SKSurface? _surface;
    nint _pixels;
    SKSizeI _size;

    public override void Show(int width, int height, Action<SKCanvas> draw)
    {
        var target = SDL_GetWindowSurface(window);
        if (target == null)
            return; // the window is being resized; the next frame has one
        if (_surface == null || _pixels != target->pixels || _size != new SKSizeI(target->w, target->h))
            Wrap(target);
        draw(_surface!.Canvas);
        SDL_UpdateWindowSurface(window);
    }

    public override void Dispose() => _surface?.Dispose();

    void Wrap(SDL_Surface* target)
    {
        _surface?.Dispose();
        (_pixels, _size) = (target->pixels, new SKSizeI(target->w, target->h));
        var redFirst = target->format is SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888;
        var info = new SKImageInfo(target->w, target->h, redFirst ? SKColorType.Rgba8888 : SKColorType.Bgra8888, SKAlphaType.Opaque);
        _surface = SKSurface.Create(info, target->pixels, target->pitch);
    }
}
