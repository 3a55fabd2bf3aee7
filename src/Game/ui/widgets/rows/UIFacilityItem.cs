namespace SlimeFarm;

/// <summary>All buildings of one kind that the player owns. Stored ones come back from here, and the best one grows.</summary>
public sealed class UIFacilityItem : ListCard
{
    readonly Price _textLevelPrice = new() { OwnAlign = Align.Center };
    readonly JellyButton _buttonLevelup = new() { Height = 58 };
    readonly JellyButton _buttonRestore = new() { Height = 58, Color = JellyColor.Leaf };

    StagePropBuilding? _leading;

    public UIFacilityItem()
    {
        Right.Add(_buttonRestore);
        Right.Add(_textLevelPrice);
        Right.Add(_buttonLevelup);
        _buttonRestore.Clicked = () => new BM_FacilityInstall(_leading!.BuildingType).Invoke();
        _buttonLevelup.Clicked = () => new BM_FacilityLevelUpInstance(_leading!).Invoke();
    }

    /// <param name="buildings">At least one, all of the same kind.</param>
    /// <param name="ownedGems">For the colour of the price.</param>
    public void Setup(StagePropBuilding[] buildings, int ownedGems)
    {
        _leading = buildings.MaxBy(static building => building.BuildingData.BuildingLevel)!;
        var (data, stored) = (_leading.BuildingData, buildings.Count(static building => !building.IsInstalled));
        _buttonLevelup.Name = $"LevelUp{data.eBuildingType}";
        _buttonRestore.Name = $"Place{data.eBuildingType}";
        Well.Picture.Sprite = data.icon;
        ItemName.Value = data.GetObjectName();
        ItemDesc.Value = data.PropDescriptionLocalized;
        Fact.Value = DescribeStock(buildings.Length, stored, data);
        Fact.Visible = Fact.Value.Length > 0;
        _buttonRestore.Visible = stored > 0;
        _buttonRestore.Label = GameLocalization.Get("Panel", "FarmHouse.Place");
        _buttonLevelup.Visible = _textLevelPrice.Visible = stored == 0 && data.BuildingDataOfNextLevel != null;
        _buttonLevelup.Label = GameLocalization.Get("Panel", "FarmHouse.LevelUp");
        _buttonLevelup.Color = ownedGems >= data.BuildingLevelUpCost ? JellyColor.Leaf : JellyColor.Milk;
        _textLevelPrice.Set(data.BuildingLevelUpCost, ownedGems);
    }

    static string DescribeStock(int count, int stored, BuildingData data)
    {
        if (stored > 0)
            return $"{GameLocalization.GetProp_Building("Uninstalled")}: {stored}";
        if (count > 1)
            return $"x {count}";
        return data.BuildingDataOfNextLevel != null ? $"Lv.{data.BuildingLevel}" : "";
    }
}
