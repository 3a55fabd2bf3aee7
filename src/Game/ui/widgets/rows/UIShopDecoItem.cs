namespace SlimeFarm;

/// <summary>One decoration to buy.</summary>
public sealed class UIShopDecoItem : PictureCell
{
    readonly Price _price;
    DecorationData? _data;

    public UIShopDecoItem() : this(new Price(22)) { }

    UIShopDecoItem(Price price) : base(price)
    {
        _price = price;
        Clicked = () => new BM_DecoPropBuy(_data!).Invoke();
    }

    public void Setup(DecorationData data, int ownedGems)
    {
        _data = data;
        Name = "BuyDeco" + data.name;
        Show(data);
        _price.Set(data.GetPricePurhcaseByGem(), ownedGems);
        Tip = new UIToolTipTrigger(data.GetObjectName(), data.PropDescriptionLocalized);
    }
}
