using System.IO.MemoryMappedFiles;

namespace SlimeFarm.Engine;

/// <summary>The pixels of an atlas page, mapped into memory when one of its pictures is first drawn. They stay until the program ends.</summary>
sealed unsafe class AtlasFile
{
    static readonly Dictionary<string, AtlasFile> Open = [];

    readonly MemoryMappedViewAccessor _view;
    readonly byte* _pixels;

    AtlasFile(string path, int width)
    {
        Stride = width * 4;
        using var file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        _view = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        _view.SafeMemoryMappedViewHandle.AcquirePointer(ref _pixels);
    }

    /// <summary>Bytes from one row to the next.</summary>
    public int Stride { get; }

    public static AtlasFile Of(Sprite sprite)
    {
        var page = Assets.Pages.First(p => p.Name == sprite.Page);
        var path = Path.Combine(Assets.Folder, "art", page.FileName);
        if (!Open.TryGetValue(path, out var file))
            Open[path] = file = new AtlasFile(path, page.Width);
        return file;
    }

    /// <summary>The first pixel of a picture.</summary>
    public byte* At(SkiaSharp.SKRectI source) => _pixels + source.Top * Stride + source.Left * 4;
}
