using System.IO.MemoryMappedFiles;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The pixels of one atlas page. The file is mapped into memory, not copied; smaller copies are made when something is drawn small,
/// because those are sharper and quicker to draw than the original.
/// </summary>
sealed unsafe class PageImage
{
    /// <summary>The smallest copy has a quarter of the width: below that the pictures of a page would run into each other.</summary>
    const int Smallest = 2;

    /// <summary>A copy may be drawn a little larger than it is.</summary>
    const float Stretch = 1.05f;

    static readonly Dictionary<string, PageImage> All = [];

    readonly SKImage?[] _images = new SKImage?[Smallest + 1];
    readonly MemoryMappedFile _file;
    readonly MemoryMappedViewAccessor _view;

    PageImage(AtlasPage page)
    {
        _file = MemoryMappedFile.CreateFromFile(
            Path.Combine(Assets.Folder, "art", page.Name + ".rgba"), FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        _view = _file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        byte* pixels = null;
        _view.SafeMemoryMappedViewHandle.AcquirePointer(ref pixels);
        _images[0] = SKImage.FromPixels(Info(page.Width, page.Height), (nint)pixels);
    }

    public static PageImage Of(Sprite sprite)
    {
        if (!All.TryGetValue(sprite.Page, out var image))
            All[sprite.Page] = image = Open(sprite.Page);
        return image;
    }

    /// <summary>The copy to draw from at this scale, each level half as large as the one before.</summary>
    public SKImage At(float scale, out int level)
    {
        for (level = 0; level < Smallest && scale * (2 << level) <= Stretch; level++)
            continue;
        return Get(level);
    }

    /// <summary>For when other content is loaded.</summary>
    internal static void ForgetAll()
    {
        foreach (var page in All.Values)
            page.Close();
        All.Clear();
    }

    static PageImage Open(string name) => new(Assets.Pages.First(p => p.Name == name));

    static SKImageInfo Info(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    SKImage Get(int level) => _images[level] ??= Halve(Get(level - 1));

    static SKImage Halve(SKImage image)
    {
        using var half = new SKBitmap(Info((image.Width + 1) / 2, (image.Height + 1) / 2));
        using var canvas = new SKCanvas(half);
        canvas.Clear();
        canvas.Scale(0.5f);
        canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        half.SetImmutable();
        return SKImage.FromBitmap(half);
    }

    void Close()
    {
        foreach (var image in _images)
            image?.Dispose();
        _view.SafeMemoryMappedViewHandle.ReleasePointer();
        _view.Dispose();
        _file.Dispose();
    }
}
