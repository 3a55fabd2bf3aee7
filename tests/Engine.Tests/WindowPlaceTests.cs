/*
 * Checks that a saved window place is parsed and moved or shrunk into the given screen areas, or
 * rejected when it has no usable size.
 */
using SkiaSharp;

namespace SlimeFarm.Engine.Tests;

public sealed class WindowPlaceTests
{
    /// <summary>
    /// Main starts at y 30, yet corrected windows open at 70, so 40 stay free above them: 70 + 1010
    /// = 1080 fills the rest.
    /// </summary>
    static readonly SKRectI Main = new(0, 30, 1920, 1080), Beside = new(1920, 0, 3200, 1024);

    [Theory]
    [InlineData("100 100 1280 720 0", "100 100 1280 720 0")]
    [InlineData("2000 50 1000 600 1", "2000 50 1000 600 1")]
    [InlineData("1800 100 1280 720 0", "1800 100 1280 720 0")] // across both
    [InlineData("-1250 100 1280 720 0", "0 100 1280 720 0")] // only its edge is left in view
    [InlineData("3500 200 1000 600 1", "2200 200 1000 600 1")] // the third screen is gone
    [InlineData("500 -900 1000 600 0", "500 70 1000 600 0")]
    [InlineData("0 0 3840 2100 0", "0 70 1920 1010 0")]
    public void AWindowOpensWhereItWasAsLongAsItCanBeReached(string left, string opened) =>
        Assert.Equal(opened, WindowPlace.Parse(left)!.Value.FitInto([Main, Beside]).ToString());

    [Theory]
    [InlineData("")]
    [InlineData("10 10 0 0 0")]
    [InlineData("10 10 1280")]
    public void ATextWithoutAPlaceIsNone(string text) => Assert.Null(WindowPlace.Parse(text));
}
