namespace SlimeFarm;

/// <summary>An offer of a merchant: baskets whose number grows with the farm.</summary>
public sealed class MarketGoodsData : Record
{
    /// <summary>By farm level: how many of each basket.</summary>
    public Dictionary<GoodsData, Dictionary<int, int>> GoodsData { get; set; } = [];

    public override string TextTable => "Trade";

    public string DisplayNameLocalizedString => LocalizedName();

    public string DisplayDescriptionLocalizedString => LocalizedDescription();

    public int PurchaseGemTotal(int farmLevel) => GoodsData.Sum(goods => goods.Key.PurchaseGem * Count(goods.Value, farmLevel));

    public int SellGemTotal(int farmLevel) => GoodsData.Sum(goods => goods.Key.SellGem * Count(goods.Value, farmLevel));

    static int Count(Dictionary<int, int> counts, int farmLevel) => Math.Max(0, counts.GetValueOrDefault(farmLevel));
}
