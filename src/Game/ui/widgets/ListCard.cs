namespace SlimeFarm;

/// <summary>One thing in a list: picture, name with a fact beside it, a text, and on the right what can be done with it.</summary>
public abstract class ListCard : Card
{
    /// <param name="rightWidth">Room for price and buttons.</param>
    /// <param name="well">The picture, where it is more than a plain one.</param>
    protected ListCard(float rightWidth = 206, Well? well = null)
    {
        Well = well ?? new Well { Size = new Vector2(128, 102) };
        Right.Width = rightWidth;
        Height = 126;
        Headline = new Row { Spacing = 18, Align = Align.Center, Children = { ItemName, Fact } };
        Children.Add(new Row
        {
            Anchors = Anchors.Fill, Padding = new Edges(Theme.CardPadding, Theme.CardPadding, 20, Theme.CardPadding),
            Spacing = 26, Align = Align.Stretch,
            Children =
            {
                Well,
                new Column
                {
                    Grow = 1, Spacing = 2, Pack = Align.Center,
                    Children = { Headline, ItemDesc, Needs },
                },
                Right,
            },
        });
        Needs.Children.Add(NeedsText);
    }

    protected Well Well { get; }

    /// <summary>The name, and what stands beside it.</summary>
    protected Row Headline { get; }

    protected Text ItemName { get; } = new() { Style = Theme.Name, Color = Theme.Ink };

    protected Pill Fact { get; } = new();

    protected Text ItemDesc { get; } = new() { Style = Theme.Body, Color = Theme.SoftInk, MaxLines = 2 };

    /// <summary>What is missing before the thing can be had.</summary>
    protected Row Needs { get; } = new()
    {
        Spacing = 10, Align = Align.Center, Visible = false, Children = { new Image("UI/home") { Size = new Vector2(28) } },
    };

    protected Text NeedsText { get; } = new() { Style = Theme.Body with { Weight = FontWeight.ExtraBold }, Color = Theme.Needs };

    protected Column Right { get; } = new() { Spacing = 6, Align = Align.Stretch, Pack = Align.Center };

    /// <summary>Of several buttons, the one that costs gems.</summary>
    protected static Column Priced(Price price, JellyButton button) =>
        new() { Grow = 1, Spacing = 6, Align = Align.Stretch, Children = { price, button } };
}
