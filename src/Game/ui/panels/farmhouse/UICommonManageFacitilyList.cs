namespace SlimeFarm;

/// <summary>The player's buildings, kind by kind, under the numbers of the farm.</summary>
public sealed class UICommonManageFacitilyList : UIComponentBase
{
    readonly LongList<UIFacilityItem> _listView;
    readonly PanelText _goHasNoItems = new("FarmHouse.NoBuildings", Theme.Notice, Theme.SoftInk) { Anchors = Anchors.Center };
    StagePropBuilding[][] _facilityItems = [];
    int _ownedGems;

    public UICommonManageFacitilyList()
    {
        _listView = new LongList<UIFacilityItem>(
            static () => new UIFacilityItem(), (row, index) => row.Setup(_facilityItems[index], _ownedGems))
        {
            RowHeight = 126, Spacing = new Vector2(0, Theme.CardGap), Padding = new Edges(2, 6, 2, 24),
        };
        Children.Add(new ScrollPane(_listView) { Anchors = Anchors.Fill });
        Children.Add(_goHasNoItems);
    }

    public override void Refresh(GameStage currentStage)
    {
        var (data, before) = (currentStage.Data, _facilityItems.Length);
        _ownedGems = data.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        _facilityItems =
        [
            .. data.Props.GetPropsOfType<StagePropBuilding>()
                .Where(static building => building.IsValid && building.BuildingType > EBuildingType.None && building.BuildingType != EBuildingType.Fence)
                .GroupBy(static building => building.BuildingType)
                .OrderBy(static kind => kind.First().BuildingData.SortingOrderForList)
                .Select(static kind => kind.ToArray()),
        ];
        _goHasNoItems.Visible = _facilityItems.Length == 0;
        _listView.SetCount(_facilityItems.Length, toTop: before != _facilityItems.Length);
    }
}
