namespace SlimeFarm;

/// <summary>The dishes in the restaurant.</summary>
public sealed class UICommonFoodInventoryContainer()
    : InventoryGrid(EBuildingType.Restaurant, new PanelText("Feed.NoDishes", Theme.Body, Theme.SoftInk));
