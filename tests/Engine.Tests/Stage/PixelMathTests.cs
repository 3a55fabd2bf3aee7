using SkiaSharp;

namespace SlimeFarm.Engine.Tests;

public sealed class PixelMathTests
{
    /// <summary>Scales a hair above a whole number of pixels make the picture one pixel larger than what it covers.</summary>
    [Fact]
    public void AWhitePictureStaysWhiteToItsLastPixelAtEveryScale()
    {
        const int size = 162;
        var white = new byte[size * size * 4];
        Array.Fill(white, byte.MaxValue);
        for (var pixels = 1; pixels < size; pixels++)
        {
            var scale = MathF.BitIncrement(pixels / (float)size);
            using var small = PixelMath.Shrink(new MemoryStream(white), new SKSizeI(size, size), scale);
            Assert.Equal(SKColors.White, small.PeekPixels().GetPixelColor(small.Width - 1, small.Height - 1));
        }
    }

    [Theory]
    [InlineData("##/##", 0)]
    [InlineData("#./##", 1)]
    [InlineData("##/.#/##", 2)]
    [InlineData("##/##/#.", 3)]
    public void NothingShowsThroughBelowTheLastHole(string rows, int first)
    {
        byte[] pixels = [.. rows.Replace("/", "").SelectMany(static pixel => new byte[] { 0, 0, 0, (byte)(pixel == '#' ? 255 : 254) })];
        using var image = SKImage.FromPixelCopy(new SKImageInfo(2, pixels.Length / 8, PackedPixels.Format), pixels);
        Assert.Equal(first, PixelMath.FirstSolidRow(image));
    }

    /// <summary>Eight pixels are lit at once, and fewer may be left at the end.</summary>
    [Fact]
    public void LightReachesTheLastPixelOfALineAndNothingBehindIt()
    {
        for (var width = 1; width <= 2 * LightMap.Step + 1; width++)
        {
            using var pixels = new SKBitmap(new SKImageInfo(width + 1, 2, PackedPixels.Format, SKAlphaType.Opaque));
            pixels.Erase(SKColors.White);
            using var surface = SKSurface.Create(pixels.Info.WithSize(width, 2), pixels.GetPixels(), pixels.RowBytes);
            var light = new LightMap();
            light.Begin(new Vector2(width, 2), new Color(0.5f, 0.5f, 0.5f));

            light.Apply(surface.Canvas);

            var line = Enumerable.Range(0, width + 1).Select(x => pixels.GetPixel(x, 1).Red);
            Assert.Equal([.. Enumerable.Repeat((byte)127, width), 255], line);
        }
    }
}
