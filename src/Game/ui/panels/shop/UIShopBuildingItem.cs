namespace SlimeFarm;

/// <summary>A kind of building in the shop.</summary>
public sealed class UIShopBuildingItem : ListCard
{
    const float SoldOutAlpha = 0.8f;

    readonly Price _price = new() { OwnAlign = Align.Center };
    readonly JellyButton _buttonBuy = new() { Height = 58 };
    readonly IconButton _buttonUnlockCondition = new("UI/glyph-arrow", 36);
    readonly Text _textSoldOut = new() { Style = Theme.Button, Color = Theme.SoftInk, Align = Align.Center };
    readonly UIContentLockComponent _contentLock;

    public UIShopBuildingItem()
    {
        _contentLock = new UIContentLockComponent
        {
            TargetButton = _buttonBuy, TargetSelectable = _buttonBuy, TargetCanvasGroup = _buttonBuy,
            LockedAlpha = 1, DisableInteraction = false,
        };
        Children.Add(_contentLock);
        Right.Add(_price);
        Right.Add(_buttonBuy);
        Right.Add(_textSoldOut);
        _buttonBuy.Clicked = () => OnEventClickItem?.Invoke(this);
        Needs.Add(_buttonUnlockCondition).Clicked = () => OnEventClickUnlockCondition?.Invoke(this);
    }

    public event Action<UIShopBuildingItem>? OnEventClickItem;

    /// <summary>The player wants to see the building that this one waits for.</summary>
    public event Action<UIShopBuildingItem>? OnEventClickUnlockCondition;

    public UICommonFacitilyShopContainer.ItemData? ItemData { get; private set; }

    public void Setup(UICommonFacitilyShopContainer.ItemData item, int ownedGems, bool isUnlockerListed)
    {
        ItemData = item;
        IsLocked = Well.IsLocked = item.isContentLocked;
        Well.Picture.Sprite = item.data.icon;
        ItemName.Value = item.data.GetObjectName();
        ItemName.Color = IsLocked ? Theme.FlatText : Theme.Ink;
        ItemDesc.Value = item.data.PropDescriptionLocalized;
        Fact.Value = $"{GameLocalization.GetDefault("Owned")}: {item.amount} / {item.maxAmount}";
        NeedsText.Value = item.requirementText;
        Needs.Visible = IsLocked;
        (_buttonUnlockCondition.Name, _buttonUnlockCondition.Visible) = (item.contentLockId + ".needs", isUnlockerListed);
        ShowPrice(item, ownedGems);
    }

    /// <summary>Who has too few gems may press all the same, and hears where gems come from.</summary>
    void ShowPrice(UICommonFacitilyShopContainer.ItemData item, int ownedGems)
    {
        var isSoldOut = !item.purchasable || item.price is not { };
        Alpha = isSoldOut ? SoldOutAlpha : 1;
        _price.Visible = _buttonBuy.Visible = !isSoldOut;
        _textSoldOut.Visible = isSoldOut;
        _textSoldOut.Value = GameLocalization.GetDefault("Purchase Complete");
        new TutorialUiId(_buttonBuy).ResetId(item.tutorialuiid);
        _buttonBuy.Label = GameLocalization.GetDefault("Buy");
        _contentLock.ResetContentId(isSoldOut ? "" : item.contentLockId);
        _buttonBuy.Color = ownedGems >= item.price ? JellyColor.Leaf : JellyColor.Milk;
        if (item.isContentLocked)
            _price.SetFlat(item.price ?? 0);
        else
            _price.Set(item.price ?? 0, ownedGems);
    }
}
