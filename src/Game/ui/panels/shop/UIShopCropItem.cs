namespace SlimeFarm;

/// <summary>The seeds of one crop, as a shop shows them.</summary>
public sealed class UIShopCropItem : PictureCell
{
    readonly Price _price;

    public UIShopCropItem() : this(new Price(Theme.SmallestLetters)) { }

    UIShopCropItem(Price price) : base(price)
    {
        _price = price;
        Clicked = OnClick_Item;
    }

    public event Action<UIShopCropItem>? OnEventClickItem;

    public CropItemData? ItemData { get; private set; }

    public void Refresh(CropItemData itemData)
    {
        ItemData = itemData;
        Show(itemData.Data);
        _price.Set(itemData.Data.GetPricePurhcaseByGem());
        IsSelected = itemData.Selected;
    }

    public void OnClick_Item()
    {
        OnEventClickItem?.Invoke(this);
        IsSelected = ItemData?.Selected == true;
    }

    /// <summary>A crop on sale; whoever hears the click may select it.</summary>
    public sealed record CropItemData(CropData Data)
    {
        public bool Selected { get; set; }
    }
}
