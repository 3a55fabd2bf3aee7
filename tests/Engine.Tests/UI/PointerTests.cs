namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class PointerTests
{
    readonly Hand _hand = new();
    readonly List<string> _log = [];

    [Fact]
    public void AClickGoesToTheForemostControlThatCanBeTouched()
    {
        Add("back");
        var front = Add("front");

        _hand.Click(50, 50);
        _hand.Frame(30);
        front.Touchable = false;
        _hand.Click(50, 50);

        Assert.Equal(["front", "back"], _log);
    }

    [Fact]
    public void ADisabledButtonCoversWhatLiesBehind()
    {
        Add("back");
        Add("front").Enabled = false;

        _hand.Click(50, 50);

        Assert.Empty(_log);
        Assert.True(Ui.IsPointerOver);
    }

    [Fact]
    public void WhatRestsCoversWhatLiesBehindAndHearsNothing()
    {
        Add("back");
        var panel = Ui.Main.Add(new Control { Resting = true });
        panel.Add(new Pressable { Size = new Vector2(100), Clicked = () => _log.Add("front") });

        _hand.Click(50, 50);
        _hand.Hit(Key.Tab);
        _hand.Hit(Key.Return);
        Assert.Equal(["back"], _log); // only the keyboard goes round it

        _log.Clear();
        _hand.Press();
        panel.Resting = false;
        _hand.LetGo();
        Assert.Empty(_log); // a press that began before
        _hand.Click(50, 50);
        Assert.Equal(["front"], _log);
    }

    [Fact]
    public void DoubleAndTripleClicksAreNotForWhatHasComeOrGone()
    {
        Add("below");
        var opener = Add("opener");
        opener.Clicked = () =>
        {
            _log.Add("opened");
            Add("panel");
        };

        _hand.Click(50, 50);
        _hand.Click(50, 50);
        _hand.Click(50, 50);
        Assert.Equal(["opened"], _log);

        _hand.Frame(30);
        _hand.Click(50, 50);
        Assert.Equal(["opened", "panel"], _log);
        Ui.Main.Children[^1].Remove();
        opener.Remove();
        _hand.Click(50, 50);
        _hand.Click(50, 50);
        Assert.Equal(["opened", "panel"], _log);
        _hand.Frame(30);
        _hand.Click(50, 50);
        Assert.Equal(["opened", "panel", "below"], _log);
    }

    [Fact]
    public void ADoubleClickIsOnlyForWhatItsFirstHalfWasAbout()
    {
        var panel = Ui.Main.Add(new Control { Size = new Vector2(100) });
        var button = panel.Add(new Pressable { Size = new Vector2(100), Subject = 10 });
        button.Clicked = () =>
        {
            _log.Add($"{button.Subject}");
            button.Subject = 20;
        };
        var other = new Pressable { Size = new Vector2(100), Name = "other", Clicked = () => _log.Add("other") };

        _hand.Click(50, 50);
        _hand.Click(50, 50);
        Assert.Equal(["10"], _log);

        _hand.Frame(30);
        _hand.Click(50, 50);
        _hand.Click(50, 50); // it has not changed any more
        Assert.Equal(["10", "20", "20"], _log);

        panel.Add(other);
        _hand.Click(50, 50);
        Assert.Equal(3, _log.Count);
    }

    [Fact]
    public void WhoGoesOnClickingAButtonGetsItsNextSteps()
    {
        var button = Add("step");
        button.Clicked += () => button.Subject = _log.Count;

        for (var i = 0; i < 6; i++)
            _hand.Click(50, 50);

        Assert.Equal(5, _log.Count);
    }

    [Fact]
    public void ADoubleClickLeavesTheRowAloneThatMovesUp()
    {
        var (list, left) = (Ui.Main.Add(new Column()), new List<string> { "first", "second", "third" });
        var rows = new RowPool<Pressable>(list, static () => new Pressable { Name = "Delete", Size = new Vector2(100) });
        Fill();
        _hand.Frame();

        _hand.Click(50, 50);
        _hand.Click(50, 50);
        Assert.Equal(["second", "third"], left);
        _hand.Frame(30);
        _hand.Click(50, 50);
        Assert.Equal(["third"], left);

        void Fill()
        {
            rows.ReleaseAll();
            foreach (var entry in left)
                rows.Get().Clicked = () => Delete(entry);
        }

        void Delete(string entry)
        {
            left.Remove(entry);
            Fill();
        }
    }

    [Fact]
    public void OnTheStageADoubleClickIsForWhatWasThereToo()
    {
        object? subject = null;
        var presses = 0;
        Ui.SubjectOnStage = () => subject;
        Click();
        Click(); // nothing special lies there
        Assert.Equal(2, presses);

        subject = "a house";
        Click();
        Assert.Equal(2, presses);
        _hand.Frame(30);
        Click();
        Assert.Equal(3, presses);

        void Click()
        {
            _hand.Point(50, 50).Press();
            presses += Input.WentDown(PointerButton.Left) ? 1 : 0;
            _hand.LetGo();
        }
    }

    [Fact]
    public void AHandThatSweepsDoesNotRest()
    {
        _hand.Point(50, 50);
        _hand.Frame(50);
        Assert.True(Input.RestedFor > 0.9);
        _hand.Point(52, 50); // nobody's hand is quite still
        Assert.True(Input.RestedFor > 0.9);

        _hand.Point(80, 50);
        Assert.True(Input.RestedFor < 0.1);
        Assert.True(Input.HeldNothingFor > 0.9);
        _hand.Frame(50);
        _hand.Press();
        Assert.True(Input.RestedFor < 0.1);
    }

    [Fact]
    public void AGestureBelongsToWhereItBegan()
    {
        Add("button");

        _hand.Point(50, 50).Press().Point(500, 500);
        Assert.True(Ui.IsPointerOver); // the stage must not see this press
        _hand.LetGo();
        Assert.False(Ui.IsPointerOver);
        _hand.Press().Point(50, 50);
        Assert.Null(Ui.Hovered);
        _hand.LetGo();

        Assert.Empty(_log);
        _hand.Click(50, 50);
        Assert.Equal(["button"], _log);
    }

    [Fact]
    public void APressWithinOneFrameIsAClick()
    {
        Add("button");
        _hand.Point(50, 50);

        Input.FeedButton(PointerButton.Left, true);
        Input.FeedButton(PointerButton.Left, false);
        _hand.Frame();

        Assert.Equal(["button"], _log);
    }

    [Fact]
    public void AClickMayBeRefusedAndMayRemoveItsButton()
    {
        var button = Add("refused");
        Ui.Pressing = _ => false;
        _hand.Click(50, 50);
        Ui.Pressing = null;
        button.Clicked = button.Remove;
        _hand.Click(50, 50);

        Assert.Empty(_log);
        Assert.False(Ui.IsPointerOver);
    }

    [Fact]
    public void AnActionThatFailsEndsItsPress()
    {
        Add("button").Clicked = () => throw new InvalidOperationException();

        _hand.Click(50, 50);

        _hand.Point(500, 500);
        Assert.False(Ui.IsPointerOver);
    }

    [Fact]
    public void TheKeyboardGoesThroughTheForemostPanelOnly()
    {
        Add("outside");
        var panel = Ui.Main.Add(new Row { IsFocusScope = true });
        foreach (var name in new[] { "first", "second" })
            panel.Add(new Pressable { Size = new Vector2(100), Clicked = () => _log.Add(name) });
        _hand.Frame();

        foreach (var key in new[] { Key.Tab, Key.Return, Key.RightArrow, Key.Space, Key.Tab, Key.Return })
            _hand.Hit(key);

        Assert.Equal(["first", "second", "first"], _log);
    }

    Pressable Add(string name) => Ui.Main.Add(new Pressable { Size = new Vector2(100), Clicked = () => _log.Add(name) });
}
