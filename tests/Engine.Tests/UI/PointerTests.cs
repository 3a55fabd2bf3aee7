namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class PointerTests
{
    readonly Hand _hand = new();
    readonly List<string> _log = [];

    [Fact]
    public void A_click_goes_to_the_foremost_control_that_is_not_refused()
    {
        Add("back");
        var front = Add("front");

        _hand.Click(50, 50);
        _hand.Frame(30);
        Ui.HitFilter = control => control != front;
        _hand.Click(50, 50);

        Assert.Equal(["front", "back"], _log);
    }

    [Fact]
    public void A_disabled_button_covers_what_lies_behind()
    {
        Add("back");
        Add("front").Enabled = false;

        _hand.Click(50, 50);

        Assert.Empty(_log);
        Assert.True(Ui.IsPointerOver);
    }

    [Fact]
    public void What_rests_covers_what_lies_behind_and_hears_nothing()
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
    public void The_second_half_of_a_double_click_is_not_for_what_has_come_or_gone()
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
        Assert.Equal(["opened"], _log);

        _hand.Frame(30);
        _hand.Click(50, 50);
        Assert.Equal(["opened", "panel"], _log);
        Ui.Main.Children[^1].Remove();
        opener.Remove();
        _hand.Click(50, 50);
        Assert.Equal(["opened", "panel"], _log);
        _hand.Frame(30);
        _hand.Click(50, 50);
        Assert.Equal(["opened", "panel", "below"], _log);
    }

    [Fact]
    public void A_gesture_belongs_to_where_it_began()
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
    public void A_press_within_one_frame_is_a_click()
    {
        Add("button");
        _hand.Point(50, 50);

        Input.FeedButton(PointerButton.Left, true);
        Input.FeedButton(PointerButton.Left, false);
        _hand.Frame();

        Assert.Equal(["button"], _log);
    }

    [Fact]
    public void A_click_may_be_refused_and_may_remove_its_button()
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
    public void An_action_that_fails_ends_its_press()
    {
        Add("button").Clicked = () => throw new InvalidOperationException();

        _hand.Click(50, 50);

        _hand.Point(500, 500);
        Assert.False(Ui.IsPointerOver);
    }

    [Fact]
    public void The_keyboard_goes_through_the_foremost_panel_only()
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
