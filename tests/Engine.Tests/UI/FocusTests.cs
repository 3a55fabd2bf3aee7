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
    public void The_focus_goes_into_a_panel_past_its_way_out_and_comes_back()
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
    public void No_key_reaches_behind_a_panel()
    {
        _opener.TakeFocus();
        _panel.Visible = true;
        _hand.Hit(Key.Return);
        Assert.Empty(_pressed);
    }

    [Fact]
    public void Who_uses_the_pointer_sees_no_ring()
    {
        _panel.Add(Button("buy"));
        _hand.Hit(Key.Tab);
        _hand.Click(10, 10);
        _hand.Frame();
        Assert.True(_panel.Visible);
        Assert.Null(Shown);
    }

    [Fact]
    public void A_list_that_is_filled_anew_keeps_the_focus()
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
    public void Arrows_scroll_a_page_that_has_nothing_to_press()
    {
        _panel.Add(Button("close"));
        var page = _panel.Add(new ScrollArea(new Control { Height = 1000 }) { Size = new Vector2(100) });
        Open();

        _hand.Hit(Key.DownArrow);
        _hand.Frame(20);
        Assert.True(page.Shift.Y > 0);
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
