namespace SlimeFarm;

/// <summary>An offer at the crops stand: the merchant sells it, or he wants it from us.</summary>
public sealed class UICropsStandItem : HalfCard
{
    public enum EState { Init, Selling, Buying }

    const float SoldOutAlpha = 0.8f;

    readonly Text _textNotEnoughItems = new() { Style = Theme.Caption with { Weight = FontWeight.ExtraBold }, Color = Theme.Needs };
    readonly Text _textSoldOut = new() { Style = Theme.Button, Color = Theme.SoftInk, Align = Align.Center };
    readonly RowPool<IngredientCount> _contents = new(new Row { Spacing = 8 }, static () => new IngredientCount());

    /// <summary>Two things that look out of a basket.</summary>
    readonly Image[] _peeping = [NewPeeping(-16, -12), NewPeeping(16, 10)];

    EState _state;

    public UICropsStandItem()
    {
        Facts.Spacing = 5;
        foreach (var thing in _peeping)
            Well.Children.Insert(0, thing);
        Facts.Children.Add(_contents.Parent);
        Facts.Children.Add(_textNotEnoughItems);
        Right.Children.Add(_textSoldOut);
        Button.Clicked = OnClick_Item;
    }

    public CropsStandGoods? ItemData { get; private set; }

    /// <summary>None without a windmill.</summary>
    public GameItemInventory? WindmillInventory { get; private set; }

    int OwnedGems => FindParent<UIViewBase>()?.Presenter.Ctx?.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem) ?? 0;

    /// <summary>What the player can buy.</summary>
    public void SetupSelling(CropsStandGoods goods, GameItemInventory? windmillInventory)
    {
        _state = EState.Selling;
        Setup(goods, windmillInventory);
    }

    /// <summary>What the player can sell.</summary>
    public void SetupBuying(CropsStandGoods goods, GameItemInventory? windmillInventory)
    {
        _state = EState.Buying;
        Setup(goods, windmillInventory);
    }

    /// <summary>Other goods on the same side of the stand.</summary>
    public void Setup(CropsStandGoods goods, GameItemInventory? windmillInventory)
    {
        (ItemData, WindmillInventory) = (goods, windmillInventory);
        ListenWhileShown(
            () => windmillInventory?.OnItemCountUpdated += OnItemCountUpdated,
            () => windmillInventory?.OnItemCountUpdated -= OnItemCountUpdated);
        Refresh();
    }

    public void Refresh()
    {
        if (ItemData is not { } goods)
            return;
        ItemName.Value = goods.IsSingleItem() ? NumberUtils.Times(goods.Name, goods.GetTotalItemAmount(goods.FarmLevel)) : goods.Name;
        Alpha = goods.IsSoldOut ? SoldOutAlpha : 1;
        Well.Picture.Sprite = goods.Sprite;
        Well.IsPale = _textSoldOut.Visible = goods.IsSoldOut;
        Price.Visible = Button.Visible = !goods.IsSoldOut;
        Tip = new UIToolTipTrigger(ItemName.Value, Describe(goods));
        ShowContents(goods);
        ShowDeal(goods, _state == EState.Buying);
    }

    /// <summary>While the merchants who could be called lay over it, it heard nothing.</summary>
    protected override void OnShown()
    {
        if (ItemData is { } goods)
            Setup(goods, WindmillInventory);
    }

    /// <summary>Slimes and dogs bring crops home while the player looks on.</summary>
    void OnItemCountUpdated(EItemType type, int count) => Refresh();

    void OnClick_Item()
    {
        if (_state == EState.Selling)
            new BM_CropsStandBuyItem(ItemData!, WindmillInventory).Invoke();
        else if (_state == EState.Buying)
            new BM_CropsStandSellItem(ItemData!, WindmillInventory ?? new GameItemInventory()).Invoke();
    }

    void ShowDeal(CropsStandGoods goods, bool isWanted)
    {
        var hasEnough = isWanted
            ? goods.Data != null
                && WindmillInventory?.HasEnoughItemsForGoodsList(goods.Data.GoodsData, goods.Amount, goods.FarmLevel) == true
            : OwnedGems >= goods.GemPrice;
        _textNotEnoughItems.Visible = isWanted && !goods.IsSoldOut && !hasEnough;
        Price.Alpha = _textNotEnoughItems.Visible ? 0 : 1; // the buttons stay in line
        _textNotEnoughItems.Value = GameLocalization.GetDefault("NotEnoughItems");
        _textSoldOut.Value = GameLocalization.GetDefault(isWanted ? "Complete" : "Purchase Complete");
        Price.Set(goods.GemPrice, isWanted ? int.MaxValue : OwnedGems);
        Button.Name = (isWanted ? "Sell" : "Buy") + goods.Data?.name;
        Button.Label = isWanted ? GameLocalization.Get("Panel", "CropsStand.Sell") : GameLocalization.GetDefault("Buy");
        Button.Color = hasEnough ? JellyColor.Leaf : JellyColor.Milk;
    }

    /// <summary>A basket shows what it holds, and of a wanted one what we have; a sold one is empty.</summary>
    void ShowContents(CropsStandGoods goods)
    {
        var isFull = !goods.IsSingleItem() && !goods.IsSoldOut;
        _contents.Parent.Visible = isFull;
        ShowPeeping(isFull ? goods.Data : null);
        _contents.ReleaseAll();
        foreach (var (item, count) in goods.GetContents(goods.FarmLevel))
        {
            var hasEnough = WindmillInventory?.HasItem(item.ItemType, count) == true;
            _contents.Get().Set(item.ItemType, NumberUtils.ToWithComma(count), _state == EState.Buying ? hasEnough : null);
        }
    }

    void ShowPeeping(MarketGoodsData? basket)
    {
        var things = basket?.GoodsData.Keys.SelectMany(static goods => goods.Items.Keys).ToArray() ?? [];
        for (var i = 0; i < _peeping.Length; i++)
            _peeping[i].Sprite = things.ElementAtOrDefault(i)?.icon;
    }

    static Image NewPeeping(float side, float tilt) =>
        new() { Anchors = Anchors.Top, Position = new Vector2(side, 18), Size = new Vector2(46), Rotation = tilt };

    /// <summary>What is in it, and how much of that we have.</summary>
    string Describe(CropsStandGoods goods)
    {
        if (goods.Data is not { } data)
            return "";
        string[] parts =
        [
            data.DisplayDescriptionLocalizedString,
            goods.IsSingleItem() ? "" : goods.GetDetailedGoodsInfoString(goods.FarmLevel),
            WindmillInventory is { } stock
                ? $"{GameLocalization.GetProp_Building("Stock")}\n{stock.GetItemsCountString(data.GoodsData)}" : "",
        ];
        return string.Join("\n\n", parts.Where(static part => part != ""));
    }
}
