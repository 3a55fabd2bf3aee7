namespace SlimeFarm;

/// <summary>An offer at the crops stand: the merchant sells it, or he wants it from us.</summary>
public sealed class UICropsStandItem : HalfCard
{
    const float SoldOutAlpha = 0.8f;

    readonly Text _textNotEnoughItems = new() { Style = Theme.Caption with { Weight = FontWeight.ExtraBold }, Color = Theme.Needs };
    readonly Text _textSoldOut = new() { Style = Theme.Button, Color = Theme.SoftInk, Align = Align.Center };

    public UICropsStandItem()
    {
        Facts.Spacing = 2;
        Facts.Children.Add(_textNotEnoughItems);
        Right.Children.Add(_textSoldOut);
    }

    /// <summary>What the player can buy.</summary>
    public void SetupSelling(CropsStandGoods goods, GameItemInventory? windmillInventory, int ownedGems)
    {
        Show(goods, windmillInventory);
        _textNotEnoughItems.Visible = false;
        _textSoldOut.Value = GameLocalization.GetDefault("Purchase Complete");
        Price.Set(goods.GemPrice, ownedGems);
        Button.Name = "Buy" + goods.Data?.name;
        Button.Label = GameLocalization.GetDefault("Buy");
        Button.Color = ownedGems >= goods.GemPrice ? JellyColor.Leaf : JellyColor.Milk;
        Button.Clicked = new BM_CropsStandBuyItem(goods, windmillInventory).Invoke;
    }

    /// <summary>What the player can sell.</summary>
    public void SetupBuying(CropsStandGoods goods, GameItemInventory? windmillInventory)
    {
        Show(goods, windmillInventory);
        var hasEnough = goods.Data != null
            && windmillInventory?.HasEnoughItemsForGoodsList(goods.Data.GoodsData, goods.Amount, goods.FarmLevel) == true;
        _textNotEnoughItems.Visible = !goods.IsSoldOut && !hasEnough;
        _textNotEnoughItems.Value = GameLocalization.GetDefault("NotEnoughItems");
        _textSoldOut.Value = GameLocalization.GetDefault("Complete");
        Price.Set(goods.GemPrice);
        Button.Name = "Sell" + goods.Data?.name;
        Button.Label = GameLocalization.Get("Panel", "CropsStand.Sell");
        Button.Color = hasEnough ? JellyColor.Leaf : JellyColor.Milk;
        Button.Clicked = new BM_CropsStandSellItem(goods, windmillInventory ?? new GameItemInventory()).Invoke;
    }

    void Show(CropsStandGoods goods, GameItemInventory? windmillInventory)
    {
        var name = goods.Name;
        if (goods.IsSingleItem())
            name += $" x {NumberUtils.ToWithComma(goods.GetTotalItemAmount(goods.FarmLevel))}";
        Alpha = goods.IsSoldOut ? SoldOutAlpha : 1;
        Well.Picture.Sprite = goods.Sprite;
        ItemName.Value = name;
        Price.Visible = Button.Visible = !goods.IsSoldOut;
        _textSoldOut.Visible = goods.IsSoldOut;
        Well.Tip = new UIToolTipTrigger(name, Describe(goods, windmillInventory));
    }

    /// <summary>What is in it, and how much of that we have.</summary>
    static string Describe(CropsStandGoods goods, GameItemInventory? windmillInventory)
    {
        var parts = new List<string>();
        if (goods.Data is { } data)
        {
            parts.Add(data.DisplayDescriptionLocalizedString);
            if (!goods.IsSingleItem())
                parts.Add(goods.GetDetailedGoodsInfoString(goods.FarmLevel));
            if (windmillInventory != null)
                parts.Add($"{GameLocalization.GetProp_Building("Stock")}\n{windmillInventory.GetItemsCountString(data.GoodsData)}");
        }
        return string.Join("\n\n", parts.Where(static part => part != ""));
    }
}
