namespace SlimeFarm;

/// <summary>An offer at the crops stand: some bundles of goods for a price in gems.</summary>
public sealed class CropsStandGoods
{
    public string MarketGoodsDataGuid { get; set; } = "";

    /// <summary>How many bundles.</summary>
    public int Amount { get; set; }

    /// <summary>What the player pays for all of them, or gets.</summary>
    public int GemPrice { get; set; }

    /// <summary>No merchant gives a discount yet.</summary>
    public int HotDealDiscountPrice { get; set; }

    /// <summary>The deal is done.</summary>
    public bool IsSoldOut { get; set; }

    /// <summary>The level of the farm when the offer was made: it tells how much is in a bundle.</summary>
    public int FarmLevel { get; set; }

    /// <summary>None when the game does not know the goods any more.</summary>
    public MarketGoodsData? Data =>
        Services.Get<MasterData>().TryGetDataByGuid<MarketGoodsData>(MarketGoodsDataGuid, out var data) ? data : null;

    public string Name => Data?.DisplayNameLocalizedString is { Length: > 0 } name ? name : "Unknown Goods";

    /// <summary>The picture of the goods, or of the first thing in them.</summary>
    public Sprite? Sprite => Data?.icon ?? FirstGoods?.icon ?? FirstGoods?.Items.Keys.FirstOrDefault()?.icon;

    GoodsData? FirstGoods => Data?.GoodsData.Keys.FirstOrDefault();

    public void SetSoldOut(bool isSoldOut) => IsSoldOut = isSoldOut;

    public int GetTotalItemAmount(int farmLevel) => GetContents(farmLevel).Sum(static thing => thing.Count);

    public bool IsSingleItem() => Data is { GoodsData.Count: 1 } && FirstGoods is { Items.Count: 1 };

    /// <summary>A line for each of the goods, and below that of a basket one for each thing in it. All bundles are counted.</summary>
    public string GetDetailedGoodsInfoString(int farmLevel)
    {
        var lines = new List<string>();
        foreach (var (goods, counts) in Data?.GoodsData ?? [])
        {
            var count = Amount * counts.GetValueOrDefault(farmLevel);
            lines.Add(NumberUtils.Times(goods.GoodsNameLocalized, count));
            if (!IsSingleItem())
                lines.AddRange(goods.Items.Select(item => "  - " + NumberUtils.Times(item.Key.GetObjectName(), count * item.Value)));
        }
        return string.Join("\n", lines);
    }

    public IEnumerable<(StagePropData Item, int Count)> GetContents(int farmLevel) =>
        from goods in Data?.GoodsData ?? []
        from item in goods.Key.Items
        select (item.Key, Amount * goods.Value.GetValueOrDefault(farmLevel) * item.Value);
}
