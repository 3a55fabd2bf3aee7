namespace SlimeFarm;

/// <summary>The crops in the windmill.</summary>
public sealed class UICommonCropInventoryContainer(Control? whenEmpty = null)
    : InventoryGrid(EBuildingType.Windmill, whenEmpty ?? new PanelText("Feed.NothingInStock", Theme.Body, Theme.SoftInk));
