namespace SlimeFarm;

/// <summary>
/// The dishes on the restaurant's own page. Guests eat them while the player looks on, so one that runs out keeps its cell.
/// </summary>
public sealed class UIRestaurantStock()
    : InventoryGrid(EBuildingType.Restaurant, new PanelText("Restaurant.NothingInStock", Theme.Body, Theme.SoftInk))
{
    EItemType[] _listed = [];

    protected override IEnumerable<EItemType> List(GameItemInventory store) => _listed = [.. _listed.Union(InStock(store))];

    protected override void OnHidden() => _listed = [];
}
