using SkiaSharp;

namespace SlimeFarm.Engine.Tests;

public sealed class PixelMathTests
{
    /// <summary>Scales a hair above a whole number of pixels make the picture one pixel larger than what it covers.</summary>
    [Fact]
    public unsafe void AWhitePictureStaysWhiteToItsLastPixelAtEveryScale()
    {
        const int size = 162;
        var white = new uint[size * size];
        Array.Fill(white, uint.MaxValue);
        for (var pixels = 1; pixels < size; pixels++)
        {
            fixed (uint* first = white)
            {
                var scale = MathF.BitIncrement(pixels / (float)size);
                using var small = PixelMath.Shrink((byte*)first, size * 4, new SKSizeI(size, size), scale);
                Assert.Equal(SKColors.White, small.PeekPixels().GetPixelColor(small.Width - 1, small.Height - 1));
            }
        }
    }
}
