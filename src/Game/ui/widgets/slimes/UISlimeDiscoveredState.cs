namespace SlimeFarm;

/// <summary>One rarity, and whether the player has met a kind in it.</summary>
public sealed class UISlimeDiscoveredState : Row
{
    readonly UISlimeRarityImage _slimeRarity;
    readonly Text _textSlimeRarity;
    readonly Text _textDiscovered;

    public UISlimeDiscoveredState()
    {
        (Spacing, Align) = (10, Align.Center);
        _slimeRarity = Add(new UISlimeRarityImage(32));
        _textSlimeRarity = Add(new Text { Style = Theme.Body, Color = Theme.Ink, Grow = 1 });
        _textDiscovered = Add(new Text { Style = Theme.Body });
    }

    public void Setup(ERarity rarity, bool isDiscovered)
    {
        _slimeRarity.SetRarity(rarity);
        _textSlimeRarity.Value = GameLocalization.GetRarity(rarity.ToString());
        _textDiscovered.Value = Describe(isDiscovered);
        _textDiscovered.Color = isDiscovered ? Theme.Success : Theme.Alert;
    }

    internal static string Describe(bool isDiscovered) =>
        GameLocalization.GetDefault(isDiscovered ? "DiscoveredComplete" : "DiscoveredNotComplete");
}
