namespace SlimeFarm;

/// <summary>
/// One thing in a list that takes half of a panel: picture, name with a few facts below it, and on the right its price and button.
/// </summary>
public abstract class HalfCard : Card
{
    const float RightWidth = 150;

    protected HalfCard()
    {
        Height = 130;
        Facts.Children.Add(ItemName);
        Right.Children.Add(Price);
        Right.Children.Add(Button);
        Children.Add(new Row
        {
            Anchors = Anchors.Fill, Padding = Theme.CardPadding, Spacing = 16, Align = Align.Stretch, Children = { Well, Facts, Right },
        });
    }

    protected Well Well { get; } = new() { Size = new Vector2(118, 98) };

    protected Column Facts { get; } = new() { Grow = 1, Spacing = 10, Pack = Align.Center };

    protected Text ItemName { get; } = new() { Style = Theme.Button, Color = Theme.Ink };

    protected Column Right { get; } = new() { Width = RightWidth, Spacing = 4, Align = Align.Stretch, Pack = Align.Center };

    protected Price Price { get; } = new(25) { OwnAlign = Align.Center };

    protected JellyButton Button { get; } = new() { Height = 54, Sides = 12 };
}
