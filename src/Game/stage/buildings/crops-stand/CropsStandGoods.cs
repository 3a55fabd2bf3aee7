using System.Text;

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

    public int GetTotalItemAmount(int farmLevel) =>
        Amount * (Data?.GoodsData.Sum(goods => CountAt(goods, farmLevel) * goods.Key.Items.Values.Sum()) ?? 0);

    public bool IsSingleItem() => Data is { GoodsData.Count: 1 } && FirstGoods is { Items.Count: 1 };

    /// <summary>A line for each of the goods in a bundle, and below it one for each thing in a basket.</summary>
    public string GetDetailedGoodsInfoString(int farmLevel)
    {
        var lines = new StringBuilder();
        foreach (var goods in Data?.GoodsData ?? [])
        {
            var count = CountAt(goods, farmLevel);
            lines.Append($"{NumberUtils.Times(goods.Key.GoodsNameLocalized, count)}\n");
            if (IsSingleItem())
                continue;
            foreach (var (item, inBasket) in goods.Key.Items)
                lines.Append($"  - {NumberUtils.Times(item.GetObjectName(), count * inBasket)}\n");
        }
        return lines.ToString().TrimEnd();
    }

    static int CountAt(KeyValuePair<GoodsData, Dictionary<int, int>> goods, int farmLevel) => goods.Value.GetValueOrDefault(farmLevel);
}
