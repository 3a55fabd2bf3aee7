namespace SlimeFarm;

/// <summary>A kind of building in the player's list. Stored ones come back from here, the best one grows, and its page can be opened.</summary>
public sealed class UIFacilityItem : ListCard
{
    readonly Price _textLevelPrice = new() { OwnAlign = Align.Center };
    readonly JellyButton _buttonLevelup = new() { Height = 58 };
    readonly JellyButton _buttonRestore = new() { Height = 58, Color = JellyColor.Leaf };
    readonly JellyButton _buttonAction = new() { Height = 58 };

    public UIFacilityItem()
    {
        Right.Add(_buttonRestore);
        Right.Add(_textLevelPrice);
        Right.Add(_buttonLevelup);
        Right.Add(_buttonAction);
    }

    /// <param name="kind">The buildings.</param>
    /// <param name="ownedGems">For the colour of the price.</param>
    public void Setup(OwnedBuildings kind, int ownedGems)
    {
        var data = kind.Data;
        Well.Picture.Sprite = data.icon;
        ItemName.Value = data.GetObjectName();
        ItemDesc.Value = data.PropDescriptionLocalized;
        Fact.Value = kind.Fact;
        Fact.Visible = Fact.Value.Length > 0;
        Offer(_buttonRestore, "Place", kind.Place, kind.Stored > 0);
        Offer(_buttonLevelup, "LevelUp", kind.LevelUp, kind.Stored == 0 && data.BuildingDataOfNextLevel != null);
        Offer(_buttonAction, "Open", kind.Open, kind is { Stored: 0, Openable: not null } && !_buttonLevelup.Visible);
        _buttonLevelup.Color = ownedGems >= data.BuildingLevelUpCost ? JellyColor.Leaf : JellyColor.Milk;
        _textLevelPrice.Visible = _buttonLevelup.Visible;
        _textLevelPrice.Set(data.BuildingLevelUpCost, ownedGems);

        void Offer(JellyButton button, string deed, Action clicked, bool isPossible) =>
            (button.Name, button.Label, button.Clicked, button.Visible) =
            ($"{deed}{data.eBuildingType}", GameLocalization.Get("Panel", $"FarmHouse.{deed}"), clicked, isPossible);
    }
}
