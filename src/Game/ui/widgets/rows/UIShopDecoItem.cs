namespace SlimeFarm;

/// <summary>One decoration to buy.</summary>
public sealed class UIShopDecoItem : PictureCell
{
    readonly Price _price;

    public UIShopDecoItem() : this(new Price(Theme.SmallestLetters)) { }

    UIShopDecoItem(Price price) : base(price)
    {
        _price = price;
        Clicked = () => OnEventClickItem?.Invoke(this);
    }

    public event Action<UIShopDecoItem>? OnEventClickItem;

    public DecorationData? Data { get; private set; }

    public void Refresh(DecorationData data, int ownedGems)
    {
        Data = data;
        Name = "BuyDeco" + data.name;
        Show(data);
        _price.Set(data.GetPricePurhcaseByGem(), ownedGems);
        Tip = new UIToolTipTrigger(data.GetObjectName(), data.PropDescriptionLocalized);
    }
}
