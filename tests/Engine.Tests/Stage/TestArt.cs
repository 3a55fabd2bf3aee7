using SkiaSharp;

namespace SlimeFarm.Engine.Tests;

/// <summary>A baked folder with a few plain pictures, 100 pixels to the unit, standing on the middle of their lower edge.</summary>
sealed class TestArt : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("art").FullName;

    public TestArt()
    {
        var page = new AtlasPage("Page", 256, 64);
        using var pixels = new SKBitmap(new SKImageInfo(page.Width, page.Height, AtlasPage.Format, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(pixels))
        {
            canvas.Clear();
            Fill(canvas, SKRect.Create(0, 0, 40, 40), SKColors.Red);
            Fill(canvas, SKRect.Create(64, 0, 40, 40), SKColors.Lime);
            Fill(canvas, SKRect.Create(128, 0, 20, 40), SKColors.Blue);
            Fill(canvas, SKRect.Create(148, 0, 20, 40), SKColors.White);
        }
        Directory.CreateDirectory(Path.Combine(_folder, "art"));
        File.WriteAllBytes(Path.Combine(_folder, "art", page.FileName), pixels.GetPixelSpan().ToArray());
        using (var file = File.Create(Path.Combine(_folder, "art", "sprites.bin")))
            new SpriteCatalog([page], [Square("Red", 0), Square("Green", 64), Square("BlueAndWhite", 128)]).Write(file);
        Assets.Load(_folder);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>What the camera sees at 100 pixels a unit, the origin in the middle.</summary>
    public static SKBitmap Shoot(int width = 200, int height = 200)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        surface.Canvas.Clear(SKColors.Black);
        StageView.Draw(surface.Canvas, new Vector2(width, height), new Camera { Field = new Vector2(width, height) / 100 });
        using var picture = surface.Snapshot();
        return SKBitmap.FromImage(picture);
    }

    static void Fill(SKCanvas canvas, SKRect box, SKColor color)
    {
        using var paint = new SKPaint { Color = color };
        canvas.DrawRect(box, paint);
    }

    static Sprite Square(string key, int x) => new()
    {
        Key = key,
        Page = "Page",
        Source = SKRectI.Create(x, 0, 40, 40),
        Trim = default,
        Size = new SKSizeI(40, 40),
        Pivot = new Vector2(20, 40),
        PixelsPerUnit = 100,
        Opaque = SKRectI.Create(0, 0, 40, 40),
    };
}
