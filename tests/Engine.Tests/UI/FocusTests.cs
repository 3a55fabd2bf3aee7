namespace SlimeFarm.Engine.Tests;

/// <summary>Where the keyboard is while panels come and go.</summary>
[Collection("Loop")]
public sealed class FocusTests
{
    readonly Hand _hand = new();
    readonly List<string> _pressed = [];
    readonly Pressable _opener;
    readonly Column _panel;

    public FocusTests()
    {
        _opener = Ui.Main.Add(Button("open"));
        _panel = Ui.Main.Add(new Column { IsFocusScope = true, Visible = false, Position = new Vector2(500, 0) });
        _opener.Clicked += () => _panel.Visible = true;
    }

    [Fact]
    public void TheFocusGoesIntoAPanelPastItsWayOutAndComesBack()
    {
        _panel.Add(Button("close", rank: -1));
        _panel.Add(Button("buy"));

        Open();
        Assert.Equal("buy", Shown);

        _panel.Visible = false;
        _hand.Frame();
        Assert.Equal("open", Shown);
    }

    [Fact]
    public void ASecondEnterIsNotForWhatTheFirstOneHasOpened()
    {
        _panel.Add(Button("buy"));
        Open();
        _hand.Hit(Key.Return);
        _hand.Hit(Key.Return);
        Assert.Equal(["open"], _pressed);

        _hand.Frame(20);
        _hand.Hit(Key.Return);
        _hand.Hit(Key.Return);
        Assert.Equal(["open", "buy", "buy"], _pressed);
    }

    [Fact]
    public void WhoGoesOnPressingEnterIsHeardInTheEnd()
    {
        _panel.Add(Button("buy"));
        Open();
        for (var presses = 0; presses < 50; presses++)
            _hand.Hit(Key.Return);
        Assert.Contains("buy", _pressed);
    }

    [Fact]
    public void WhenAButtonVanishesItsNeighbourIsNext()
    {
        foreach (var name in new[] { "first", "second", "third" })
            _panel.Add(new Column { Children = { Button(name) } });
        Open();
        _hand.Hit(Key.Tab);
        _hand.Hit(Key.Tab);
        Assert.Equal("third", Shown);

        Ui.Focused!.Visible = false;
        _hand.Frame();
        Assert.Equal("second", Shown);
    }

    [Fact]
    public void NoKeyReachesBehindAPanel()
    {
        _opener.TakeFocus();
        _panel.Visible = true;
        _hand.Hit(Key.Return);
        Assert.Empty(_pressed);
    }

    [Fact]
    public void WhoUsesThePointerSeesNoRing()
    {
        _panel.Add(Button("buy"));
        _hand.Hit(Key.Tab);
        _hand.Click(10, 10);
        _hand.Frame();
        Assert.True(_panel.Visible);
        Assert.Null(Shown);
    }

    [Theory]
    [InlineData(Key.Return, true)]
    [InlineData(Key.Return, false)]
    [InlineData(Key.Escape, true)]
    [InlineData(Key.Escape, false)]
    public void AfterTypingOnlyWhoCameByKeysSeesTheRingAgain(Key end, bool usesKeys)
    {
        _opener.IsFocusScope = true; // a page below the small one with the name
        var field = _panel.Add(new TextField { Size = new Vector2(100, 50) });
        field.Submitted = _ => _panel.Visible = false;
        if (usesKeys)
            Open();
        else
            _hand.Click(10, 10);
        _hand.Frame();
        field.TakeFocus();
        _hand.Type("Bob");
        _hand.Hit(Key.Backspace);

        _hand.Hit(end);
        _panel.Visible = false; // as the game does when it hears Escape
        _hand.Frame(2);
        Assert.Equal(usesKeys ? "open" : null, Shown);
    }

    [Fact]
    public void AListThatIsFilledAnewKeepsTheFocus()
    {
        var rows = new RowPool<Pressable>(_panel, () => Button($"row {_panel.Children.Count}"));
        Fill();
        Open();
        _hand.Hit(Key.DownArrow);

        Fill();
        _hand.Frame();
        Assert.Equal("row 1", Shown);

        void Fill()
        {
            rows.ReleaseAll();
            for (var i = 0; i < 3; i++)
                rows.Get();
        }
    }

    [Fact]
    public void ArrowsScrollAPageThatHasNothingToPress()
    {
        _panel.Add(Button("close"));
        var page = _panel.Add(new ScrollArea(new Control { Height = 1000 }) { Size = new Vector2(100) });
        Open();

        _hand.Hit(Key.DownArrow);
        _hand.Frame(20);
        Assert.True(page.Shift.Y > 0);
    }

    [Fact]
    public void WordsAreReadToTheirEndBeforeAnArrowPassesThem()
    {
        var pages = _panel.Add(new Row());
        var (list, words) = (NewPage(), NewPage());
        var column = new Column { Children = { Button("tab"), words, Button("sell") } };
        pages.Add(list);
        pages.Add(column);
        Open();

        _hand.Hit(Key.DownArrow);
        _hand.Frame(20);
        Assert.Equal(("tab", words.Range.Y), (Shown, words.Shift.Y));
        _hand.Hit(Key.DownArrow);
        _hand.Hit(Key.DownArrow);
        _hand.Frame(20);
        Assert.Equal(("sell", 0), (Shown, list.Shift.Y));

        static ScrollArea NewPage() => new(new Control { Height = 200 }) { Size = new Vector2(100) };
    }

    [Fact]
    public void AHeldArrowGoesToTheEndOfItsListAndOnlyTheNextOneLeavesIt()
    {
        var list = new Column();
        for (var i = 0; i < 5; i++)
            list.Add(Button($"row {i}"));
        _panel.Add(new ScrollArea(list) { Size = new Vector2(100, 150) });
        _panel.Add(Button("buy"));
        Open();

        Input.FeedKey(Key.DownArrow, true);
        _hand.Frame(100);
        Input.FeedKey(Key.DownArrow, false);
        _hand.Frame();
        Assert.Equal("row 4", Shown);

        _hand.Hit(Key.DownArrow);
        Assert.Equal("buy", Shown);
    }

    [Fact]
    public void WhatCanOnlyBeReadIsReachedButACardWithAButtonIsNoSecondStop()
    {
        _panel.Add(new Pressable { Name = "fact", Size = new Vector2(100, 50), Tip = "more" });
        _panel.Add(new Pressable { Name = "card", Size = new Vector2(100, 50), Tip = "more", Children = { Button("buy") } });
        Open();
        Assert.Equal("buy", Shown);

        _hand.Hit(Key.UpArrow);
        Assert.Equal("fact", Shown);
        _hand.Hit(Key.DownArrow);
        Assert.Equal("buy", Shown);
    }

    [Fact]
    public void RightOfAWideButtonLiesTheEntranceOfTheListBesideIt()
    {
        var wide = Ui.Main.Add(new Pressable { Size = new Vector2(300, 50), Position = new Vector2(0, 200), Clicked = () => { } });
        Ui.Main.Add(Button("below")).Position = new Vector2(180, 260);
        var list = Ui.Main.Add(new Column { Position = new Vector2(500, 150) });
        var rows = Enumerable.Range(0, 4).Select(i => list.Add(Button($"row {i}"))).ToArray();
        list.Entrance = () => rows[3];
        _hand.Frame();
        wide.Focus();

        _hand.Hit(Key.RightArrow);
        Assert.Equal("row 3", Shown);
        _hand.Hit(Key.UpArrow);
        Assert.Equal("row 2", Shown);
    }

    [Fact]
    public void TheFocusComesBackToWhereItWasNotToWhatItHasPassed()
    {
        Ui.Main.Add(Button("passed"));
        var menu = Ui.Main.Add(Button("menu"));
        menu.Clicked += () => _panel.Visible = true;
        _panel.Add(Button("move"));
        _hand.Hit(Key.Tab);
        _hand.Hit(Key.Tab);
        _hand.Hit(Key.Tab);
        _hand.Hit(Key.Return);
        Assert.Equal("move", Shown);

        (menu.Enabled, _panel.Visible) = (false, false); // for a moment
        _hand.Frame(3);
        menu.Enabled = true;
        _hand.Frame();
        Assert.Equal("menu", Shown);
    }

    static string? Shown => Ui.Focused is { ShowsFocus: true } focused ? focused.Name : null;

    void Open()
    {
        _hand.Hit(Key.Tab);
        _hand.Hit(Key.Return);
    }

    Pressable Button(string name, int rank = 0) =>
        new() { Name = name, FocusRank = rank, Size = new Vector2(100, 50), Clicked = () => _pressed.Add(name) };
}
