/*
 * Checks how text is split into lines, shortened and stripped of tags. Expected sizes are never
 * fixed pixels: the Width helper measures a string with the same layout code and style, and the
 * tests compare against fractions of that.
 */
namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class TextLayoutTests
{
    static readonly TextStyle Style = new(20);

    [Theory]
    [InlineData("Cooks your crops into meals that slimes love and guests pay for.")]
    [InlineData("수확한 작물로 슬라임이 좋아하는 요리를 만들어 손님에게 팔아요.")]
    public void LinesBreakAtSpacesAndAreEven(string text)
    {
        var width = Width(text) * 0.7f;

        var layout = TextLayout.Create(text, Style, width);

        Assert.Equal(2, layout.LineCount);
        // Filling the first line greedily could take up to 0.7 of the full width. A widest line
        // near one half shows that the lines were balanced.
        Assert.InRange(layout.Size.X, Width(text) * 0.45f, Width(text) * 0.62f);
        Assert.False(layout.IsCut);
    }

    [Fact]
    public void AParagraphIsEvenBesideAWiderOne()
    {
        const string text = "Who turned off the light?\nClick to water: 4 gems";

        var layout = TextLayout.Create(text, Style, Width("Click to water: 4 gems"));

        Assert.Equal(3, layout.LineCount);
        // A caret at 0 would mean that "light?" stands alone at the start of the second line.
        Assert.NotEqual(0, layout.CaretAt(text.IndexOf("light")));
    }

    [Fact]
    public void AWordBreaksOnlyWhenItIsWiderThanALine()
    {
        Assert.Equal(2, TextLayout.Create("wide wide", Style, Width("wide") * 1.9f).LineCount);
        Assert.Equal(3, TextLayout.Create("wwwwww", Style, Width("ww") + 1).LineCount);
    }

    [Fact]
    public void WhatDoesNotFitEndsInThreeDots()
    {
        var layout = TextLayout.Create("A very long name of a farm", Style, Width("A very long..."), maxLines: 1);

        Assert.True(layout.IsCut);
        Assert.Equal(Width("A very long..."), layout.Size.X, 1f);
    }

    [Theory]
    [InlineData("<b>big</b>", 3)]
    [InlineData("<color=#FF0000>red</color> <size=30>x</size>", 5)]
    [InlineData("1 < 2 <3 <odd> </b>", 19 - 4)]
    [InlineData("two\nlines", 9)]
    public void TagsAreNotLetters(string text, int letters) => Assert.Equal(letters, TextLayout.Create(text, Style).LetterCount);

    [Fact]
    public void PlayersTextStaysLetters()
    {
        const string name = "<size=300>";

        Assert.Equal(Width(name), TextLayout.Create(RichText.Escape(name), Style).Size.X);
        Assert.Equal(name.Length, TextLayout.Create(name, Style, rich: false).LetterCount);
    }

    /// <summary>
    /// Without rich text and without a width limit, tags are measured as plain letters.
    /// </summary>
    static float Width(string text) => TextLayout.Create(text, Style, rich: false).Size.X;
}
