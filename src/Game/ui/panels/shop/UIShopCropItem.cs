namespace SlimeFarm;

/// <summary>The seeds of one crop, as a shop shows them.</summary>
public sealed class UIShopCropItem : ShopCell<UIShopCropItem, UIShopCropItem.CropItemData>
{
    protected override void Fill(CropItemData itemData)
    {
        Show(itemData.Data);
        Price.Set(itemData.Data.GetPricePurhcaseByGem());
    }

    /// <summary>A crop on sale.</summary>
    public sealed record CropItemData(CropData Data) : Offer;
}
