using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace SlimeFarm.Desktop;

/// <summary>Draws with the graphics card through OpenGL.</summary>
sealed unsafe class GpuPicture : Picture
{
    const uint GlRenderer = 0x1F01;
    const uint GlRgba8 = 0x8058;

    /// <summary>For checks on machines without a card.</summary>
    static readonly bool AcceptsEmulated = Environment.GetEnvironmentVariable("SLIMEFARM_GRAPHICS") == "emulated";

    readonly SDL_Window* _window;
    readonly SDL_GLContextState* _context;
    readonly GRContext _skia;
    SKSurface? _surface;
    SKSizeI _size;

    GpuPicture(SDL_Window* window, SDL_GLContextState* context, GRContext skia)
    {
        _window = window;
        _context = context;
        _skia = skia;
    }

    /// <summary>Null without a real card: OpenGL emulated in software is slower than drawing in memory.</summary>
    public static GpuPicture? TryCreate(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context == null)
            return null;
        var skia = IsEmulated() && !AcceptsEmulated ? null : GRContext.CreateGl(FindFunctions());
        if (skia != null)
            return new GpuPicture(window, context, skia);
        SDL_GL_DestroyContext(context);
        return null;
    }

    public override bool TrySetVerticalSync(bool on) => SDL_GL_SetSwapInterval(on ? 1 : 0);

    public override void Show(int width, int height, Action<SKCanvas> draw)
    {
        if (_surface == null || _size != new SKSizeI(width, height))
            Resize(width, height);
        draw(_surface!.Canvas);
        _surface.Canvas.Flush();
        _skia.Flush();
        SDL_GL_SwapWindow(_window);
    }

    public override void Dispose()
    {
        _surface?.Dispose();
        _skia.Dispose();
        SDL_GL_DestroyContext(_context);
    }

    /// <summary>Skia finds them itself, but not with EGL, which Wayland uses. With GLX the second way would crash.</summary>
    static GRGlInterface? FindFunctions() => GRGlInterface.Create() ?? GRGlInterface.Create(name => SDL_GL_GetProcAddress(name));

    static bool IsEmulated()
    {
        var getString = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        var renderer = getString == null ? null : Marshal.PtrToStringUTF8((nint)getString(GlRenderer));
        return renderer == null || renderer.Contains("llvmpipe") || renderer.Contains("softpipe") || renderer.Contains("SwiftShader");
    }

    void Resize(int width, int height)
    {
        _surface?.Dispose();
        _size = new SKSizeI(width, height);
        const int samples = 0, stencilBits = 0; // many windows have none, and Skia trusts in what it is told
        using var target = new GRBackendRenderTarget(width, height, samples, stencilBits, new GRGlFramebufferInfo(0, GlRgba8));
        _surface = SKSurface.Create(_skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException("The graphics card gave no surface to draw on.");
    }
}
