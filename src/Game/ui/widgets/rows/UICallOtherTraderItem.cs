namespace SlimeFarm;

/// <summary>A merchant who comes at once if the player pays for it, and the crops that he deals in.</summary>
public sealed class UICallOtherTraderItem : ListCard
{
    readonly Price _gemCount = new() { OwnAlign = Align.Center };
    readonly JellyButton _button = new() { Height = 58 };
    readonly RowPool<Image> _crops = new(new Row { Spacing = 4 }, static () => new Image { Size = new Vector2(42) });

    public UICallOtherTraderItem()
    {
        Fact.Visible = false;
        Headline.Add(_crops.Parent);
        Right.Add(_gemCount);
        Right.Add(_button);
    }

    public void Setup(MarketData merchant, bool isThere, int ownedGems, Action called)
    {
        Well.Picture.Sprite = merchant.icon;
        ItemName.Value = merchant.TraderName;
        ItemDesc.Value = merchant.Description;
        _crops.ReleaseAll();
        var crops = merchant.Goods.SelectMany(static offer => offer.GoodsData.Keys).SelectMany(static basket => basket.Items.Keys);
        foreach (var crop in crops.Distinct().OrderBy(static crop => crop.GetPricePurhcaseByGem()))
            _crops.Get().Sprite = crop.icon;
        _gemCount.Set(merchant.CallGemCost, ownedGems);
        _button.Name = "Call" + merchant.name;
        _button.Label = GameLocalization.Get("Panel", isThere ? "CropsStand.FreshOffers" : "CropsStand.Call");
        _button.Color = ownedGems >= merchant.CallGemCost ? JellyColor.Leaf : JellyColor.Milk;
        _button.Clicked = () =>
        {
            called();
            new BM_CropsStandCallOtherTrader(merchant).Invoke();
        };
    }
}
