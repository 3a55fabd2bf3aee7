using SkiaSharp;

namespace SlimeFarm.Engine.Tests;

/// <summary>A baked folder with a few plain pictures, 100 pixels to the unit, standing on the middle of their lower edge.</summary>
sealed class TestArt : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("art").FullName;

    public TestArt()
    {
        Directory.CreateDirectory(Path.Combine(_folder, "art"));
        using (var file = File.Create(Path.Combine(_folder, "art", "sprites.bin")))
            SpriteFile.Write(
                file, [Square("Red", SKColors.Red), Square("Green", SKColors.Lime), Square("BlueAndWhite", SKColors.Blue, SKColors.White)]);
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

    static (Sprite, byte[]) Square(string key, SKColor left, SKColor? right = null)
    {
        using var pixels = new SKBitmap(new SKImageInfo(40, 40, PackedPixels.Format, SKAlphaType.Premul));
        pixels.Erase(left);
        pixels.Erase(right ?? left, new SKRectI(20, 0, 40, 40));
        var sprite = new Sprite
        {
            Key = key,
            Size = new SKSizeI(40, 40),
            Visible = SKRectI.Create(0, 0, 40, 40),
            Pivot = new Vector2(20, 40),
            PixelsPerUnit = 100,
            Opaque = SKRectI.Create(0, 0, 40, 40),
        };
        return (sprite, PackedPixels.Pack(pixels.GetPixelSpan()));
    }
}
