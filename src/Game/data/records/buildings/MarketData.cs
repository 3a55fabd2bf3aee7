namespace SlimeFarm;

/// <summary>A merchant who comes to the crops stand.</summary>
public sealed class MarketData : Record
{
    public enum MarketType { LargeIngredient, NormalIngredient, BasicGoods, HotDeal, Vegetable, Meat, Fruit, ETC }

    public MarketType Type { get; set; }

    public int LimitFarmLevel { get; set; } = 1;

    /// <summary>Gems for calling this one at once.</summary>
    public int CallGemCost { get; set; }

    public List<MarketGoodsData> Goods { get; set; } = [];

    public override string TextTable => "Trade";

    public string TraderName => LocalizedName();

    public string Description => LocalizedDescription();
}
