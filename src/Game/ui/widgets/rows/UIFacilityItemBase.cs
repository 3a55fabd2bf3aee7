namespace SlimeFarm;

/// <summary>A kind of building in the player's list: it can be opened and moved, stored ones come back, and the best one grows.</summary>
public sealed class UIFacilityItemBase : ListCard
{
    readonly Pill _textUninstalledCount = new();
    readonly Price _textLevelPrice = new() { OwnAlign = Align.Center };
    readonly JellyButton _buttonLevelup = new() { Sides = 22 };
    readonly JellyButton _buttonRestore = new() { Sides = 22, Color = JellyColor.Leaf };
    readonly JellyButton _buttonAction = new() { Sides = 22 };
    readonly JellyButton _buttonMove = new() { Sides = 22 };

    public UIFacilityItemBase() : base(rightWidth: Auto)
    {
        Fact.Parent!.Add(_textUninstalledCount);
        var levelUp = new Column { Spacing = 6, Children = { _textLevelPrice, _buttonLevelup } };
        Right.Add(new Row
        {
            Spacing = Theme.CardGap, Align = Align.End,
            Children = { _buttonRestore, levelUp, _buttonMove, _buttonAction },
        });
    }

    public EBuildingType BuildingType { get; private set; }

    /// <param name="kind">The buildings.</param>
    /// <param name="ownedGems">For the colour of the price.</param>
    public void Setup(OwnedBuildings kind, int ownedGems)
    {
        var data = kind.Data;
        BuildingType = data.eBuildingType;
        Well.Picture.Sprite = data.icon;
        ItemName.Value = data.GetObjectName();
        ItemDesc.Value = data.PropDescriptionLocalized;
        (Fact.Value, Fact.Visible) = (kind.Fact, kind.Fact != "");
        _textUninstalledCount.Value = $"{GameLocalization.GetProp_Building("Uninstalled")}: {kind.Stored}";
        _textUninstalledCount.Visible = kind.Stored > 0;
        Offer(_buttonRestore, "Place", kind.Place, kind.Stored > 0);
        Offer(_buttonLevelup, "LevelUp", kind.LevelUp, data.BuildingDataOfNextLevel != null);
        Offer(_buttonMove, "Move", kind.Move, kind.Standing != null);
        Offer(_buttonAction, "Open", kind.Open, kind.Openable != null);
        _buttonLevelup.Color = ownedGems >= data.BuildingLevelUpCost ? JellyColor.Leaf : JellyColor.Milk;
        _buttonLevelup.Parent!.Visible = _buttonLevelup.Visible;
        _textLevelPrice.Set(data.BuildingLevelUpCost, ownedGems);
    }

    void Offer(JellyButton button, string deed, Action clicked, bool isPossible) =>
        (button.Name, button.Label, button.Clicked, button.Visible) =
        ($"{deed}{BuildingType}", GameLocalization.Get("Panel", $"FarmHouse.{deed}"), clicked, isPossible);
}
