using System.IO.MemoryMappedFiles;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>The pixels of an atlas page. Only those that are drawn in their own size stay in memory, until the program ends.</summary>
sealed unsafe class AtlasFile(string path, int width)
{
    static readonly Dictionary<string, AtlasFile> Open = [];

    readonly MemoryMappedFile _file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
    readonly int _stride = width * 4;
    MemoryMappedViewAccessor? _whole;

    public static AtlasFile Of(Sprite sprite)
    {
        var page = Assets.Pages.First(p => p.Name == sprite.Page);
        var path = Path.Combine(Assets.Folder, "art", page.FileName);
        if (!Open.TryGetValue(path, out var file))
            Open[path] = file = new AtlasFile(path, page.Width);
        return file;
    }

    /// <summary>A picture of the page, in its own size or smaller.</summary>
    public SKImage Read(SKRectI source, float scale)
    {
        if (scale < 1)
        {
            using var rows = _file.CreateViewAccessor(source.Top * (long)_stride, source.Height * (long)_stride, MemoryMappedFileAccess.Read);
            return PixelMath.Shrink(StartOf(rows) + source.Left * 4, _stride, source.Size, scale);
        }
        var pixels = StartOf(_whole ??= _file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read)) + source.Top * _stride + source.Left * 4;
        var info = PixelMath.Info(source.Width, source.Height);
        if (PixelMath.IsOpaque(pixels, _stride, source.Size))
            info.AlphaType = SKAlphaType.Opaque;
        return SKImage.FromPixels(info, (nint)pixels, _stride);
    }

    static byte* StartOf(MemoryMappedViewAccessor view) => (byte*)view.SafeMemoryMappedViewHandle.DangerousGetHandle() + view.PointerOffset;
}
