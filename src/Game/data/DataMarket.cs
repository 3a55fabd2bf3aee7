namespace SlimeFarm;

/// <summary>The merchants and what they offer.</summary>
public sealed class DataMarket(GameDatabase database)
{
    public IReadOnlyList<MarketData> MarketDataList => database.GetDataList<MarketData>();

    public IReadOnlyList<MarketGoodsData> MarketGoodsDataList => database.GetDataList<MarketGoodsData>();
}
