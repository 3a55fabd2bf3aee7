namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class ScrollAreaTests
{
    readonly Hand _hand = new();
    readonly ScrollArea _inner;
    readonly ScrollArea _outer;
    int _clicks;

    public ScrollAreaTests()
    {
        _inner = new ScrollArea(new Pressable { Height = 300, Clicked = () => _clicks++ }) { Height = 200 };
        var page = new Column { Align = Align.Stretch, Children = { _inner, new Control { Height = 400 } } };
        _outer = new ScrollArea(page) { Size = new Vector2(300) };
        Ui.Main.Add(_outer);
        _hand.Frame();
    }

    [Fact]
    public void AnInnerListAtItsEndHandsTheWheelOn()
    {
        _hand.Point(100, 100);

        _hand.Wheel(-1);
        Assert.Equal((100, 0), (_inner.Shift.Y, _outer.Shift.Y));
        _hand.Wheel(-1);
        Assert.Equal(100, _inner.Shift.Y);
        Assert.True(_outer.Shift.Y > 50);
    }

    [Fact]
    public void ADragGoesOnInTheOuterListAndIsNoClick()
    {
        _hand.Point(100, 150).Press();
        for (var y = 145; y >= 0; y -= 5)
            _hand.Point(100, y);

        Assert.Equal(100, _inner.Shift.Y);
        Assert.InRange(_outer.Shift.Y, 30, 60);
        _hand.LetGo();
        Assert.Equal(0, _clicks);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheRowThatWasScrolledBelowThePointerCanBeClickedAtOnce(bool usesWheel)
    {
        var (first, second) = (new Pressable { Height = 200 }, new Pressable { Height = 200, Clicked = () => _clicks++ });
        Ui.Main.Add(new ScrollArea(new Column { Align = Align.Stretch, Children = { first, second } }) { Size = new Vector2(300, 200) });
        _hand.Click(100, 150);
        if (usesWheel)
        {
            Input.FeedWheel(-1);
            _hand.Frame(3);
        }
        else
            _hand.Press().Point(100, 100).Point(100, 20).LetGo();

        _hand.Click(100, 150);

        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void WhatFitsDoesNotScroll()
    {
        _inner.Content.Height = 150;
        _hand.Point(100, 100);

        _hand.Wheel(-1);

        Assert.Equal(0, _inner.Shift.Y);
        Assert.Equal(1, _inner.VerticalPosition);
        Assert.True(_outer.Shift.Y > 0);
    }
}
