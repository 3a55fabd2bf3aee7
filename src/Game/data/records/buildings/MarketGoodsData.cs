namespace SlimeFarm;

/// <summary>An offer of a merchant: baskets whose number grows with the farm.</summary>
public sealed class MarketGoodsData : Record
{
    /// <summary>By farm level: how many of each basket.</summary>
    public Dictionary<GoodsData, Dictionary<int, int>> GoodsData { get; set; } = [];

    public string DisplayNameLocalizedString => GoodsData.Keys.FirstOrDefault()?.GoodsNameLocalized ?? "";

    public string DisplayDescriptionLocalizedString => GoodsData.Keys.FirstOrDefault()?.GoodsDescriptionLocalized ?? "";

    public int PurchaseGemTotal(int farmLevel) => GoodsData.Sum(goods => goods.Key.PurchaseGem * Count(goods.Value, farmLevel));

    public int SellGemTotal(int farmLevel) => GoodsData.Sum(goods => goods.Key.SellGem * Count(goods.Value, farmLevel));

    static int Count(Dictionary<int, int> counts, int farmLevel) => Math.Max(0, counts.GetValueOrDefault(farmLevel));
}
