namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class LayoutTests
{
    readonly Hand _hand = new();

    [Fact]
    public void ATextInARowWrapsInTheRoomThatIsLeft()
    {
        var text = new Text("One two three four five six seven eight nine ten") { Style = new TextStyle(20), Grow = 1 };
        var column = Ui.Main.Add(new Column
        {
            Width = 300, Align = Align.Stretch, Spacing = 10,
            Children =
            {
                new Row { Spacing = 20, Children = { new Control { Size = new Vector2(80) }, text } },
                new Control { Height = 5 },
            },
        });

        column.LayoutNow();

        Assert.Equal(200, text.Size.X);
        Assert.True(text.Layout.LineCount > 2);
        Assert.Equal(Math.Max(80, text.Layout.Size.Y) + 15, column.Size.Y);
    }

    [Fact]
    public void AChangeDeepInsideReachesWhateverFollowsItsSize()
    {
        var leaf = new Control { Size = new Vector2(50) };
        var box = Ui.Main.Add(new Control { Anchors = Anchors.Center, Children = { new Column { Padding = 10, Children = { leaf } } } });
        _hand.Frame();
        Assert.Equal(new Vector2(70), box.Size);

        leaf.Height = 150;
        _hand.Frame();

        Assert.Equal(new Vector2(70, 170), box.Size);
        Assert.Equal((Screen.Reference - box.Size) / 2, box.Place);
    }

    [Fact]
    public void PointsFindTheirWayThroughTurnsAndScales()
    {
        Ui.Main.SizeFactor = 0.8f;
        var inner = new Control { Size = new Vector2(40), Position = new Vector2(30, 10), Rotation = 90 };
        Ui.Main.Add(new Control { Size = new Vector2(200), Position = new Vector2(100), Scale = new Vector2(-2, 2), Children = { inner } });
        _hand.Frame();

        var pixel = inner.ToScreen(new Vector2(7, 9));
        var back = inner.FromScreen(pixel);

        Assert.Equal(7, back.X, 0.01f);
        Assert.Equal(9, back.Y, 0.01f);
    }

    [Fact]
    public void ABoxIsKeptInsideItsParent()
    {
        var box = Ui.Main.Add(new Control { Size = new Vector2(100, 50), Pivot = new Vector2(0.5f, 1) });
        _hand.Frame();

        box.MoveToScreen(new Vector2(1915, 10));
        box.KeepInside();
        _hand.Frame();

        Assert.Equal(new Vector2(1820, 0), box.Place);
    }
}
