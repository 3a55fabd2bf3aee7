namespace SlimeFarm;

/// <summary>A kind of building in the shop.</summary>
public sealed class UIShopBuildingItem : ListCard
{
    const float SoldOutAlpha = 0.8f;

    readonly Price _price = new() { OwnAlign = Align.Center };
    readonly JellyButton _buttonBuy = new() { Height = 58 };
    readonly Text _textSoldOut = new() { Style = Theme.Button, Color = Theme.SoftInk, Align = Align.Center };

    public UIShopBuildingItem()
    {
        Right.Add(_price);
        Right.Add(_buttonBuy);
        Right.Add(_textSoldOut);
        _buttonBuy.Clicked = () => new BM_FacilityBuy(ItemData!.Data.eBuildingType).Invoke();
    }

    public UICommonFacitilyShopContainer.ItemData? ItemData { get; private set; }

    public void Setup(UICommonFacitilyShopContainer.ItemData item, int ownedGems)
    {
        ItemData = item;
        IsLocked = Well.IsLocked = item.IsContentLocked;
        Well.Picture.Sprite = item.Data.icon;
        ItemName.Value = item.Data.GetObjectName();
        ItemName.Color = IsLocked ? Theme.FlatText : Theme.Ink;
        ItemDesc.Value = item.Data.PropDescriptionLocalized;
        Fact.Value = $"{GameLocalization.GetDefault("Owned")}: {item.Amount} / {item.MaxAmount}";
        NeedsText.Value = item.RequirementText;
        Needs.Visible = IsLocked;
        ShowPrice(item, ownedGems);
    }

    /// <summary>Who has too few gems may press all the same, and hears where gems come from.</summary>
    void ShowPrice(UICommonFacitilyShopContainer.ItemData item, int ownedGems)
    {
        var isSoldOut = !item.IsPurchasable || item.Price is not { };
        Alpha = isSoldOut ? SoldOutAlpha : 1;
        _price.Visible = _buttonBuy.Visible = !isSoldOut;
        _textSoldOut.Visible = isSoldOut;
        _textSoldOut.Value = GameLocalization.GetDefault("Purchase Complete");
        _buttonBuy.Name = item.TutorialUiId;
        _buttonBuy.Label = GameLocalization.GetDefault("Buy");
        _buttonBuy.Enabled = !item.IsContentLocked;
        _buttonBuy.Color = ownedGems >= item.Price ? JellyColor.Leaf : JellyColor.Milk;
        if (item.IsContentLocked)
            _price.SetFlat(item.Price ?? 0);
        else
            _price.Set(item.Price ?? 0, ownedGems);
    }
}
