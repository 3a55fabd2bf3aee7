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
}
