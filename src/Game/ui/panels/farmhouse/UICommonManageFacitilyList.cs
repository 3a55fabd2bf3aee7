namespace SlimeFarm;

/// <summary>The player's buildings, kind by kind, under the numbers of the farm.</summary>
public sealed class UICommonManageFacitilyList : UIComponentBase
{
    readonly CardList<UIFacilityItem, StagePropBuilding[]> _facilityItems;
    int _ownedGems;

    public UICommonManageFacitilyList() => _facilityItems = Add(new CardList<UIFacilityItem, StagePropBuilding[]>(
        static () => new UIFacilityItem(), (card, kind) => card.Setup(kind, _ownedGems), "FarmHouse.NoBuildings"));

    public override void Refresh(GameStage currentStage)
    {
        var data = currentStage.Data;
        _ownedGems = data.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        _facilityItems.Show(
        [
            .. data.Props.GetPropsOfType<StagePropBuilding>()
                .Where(static building => building.IsValid && building.BuildingType > EBuildingType.None && building.BuildingType != EBuildingType.Fence)
                .GroupBy(static building => building.BuildingType)
                .OrderBy(static kind => kind.First().BuildingData.SortingOrderForList)
                .Select(static kind => kind.ToArray()),
        ]);
    }
}
