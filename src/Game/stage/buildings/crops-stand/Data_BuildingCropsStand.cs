using static SlimeFarm.MarketData;

namespace SlimeFarm;

/// <summary>A stand where one merchant after the other sells and buys for a while.</summary>
public sealed class Data_BuildingCropsStand : Data_BuildingBase
{
    public const int GOODS_COUNT = 4;

    const int HighestFarmLevel = 5;

    /// <summary>From this farm level on merchants bargain, the higher the more.</summary>
    const int FirstBargains = 3;

    /// <summary>A step of bargaining is a twentieth of the price.</summary>
    const int StepsOfAPrice = 20;

    int _farmHouseLevel = 1;

    public enum EUpdateType { RemainTime, Goods }

    /// <summary>The time has moved on, or there are new offers.</summary>
    public event Action<EUpdateType>? OnUpdateMarketStatus;

    public MarketType CurrentMarketType { get; set; } = MarketType.BasicGoods;

    public MarketType NextMarketType { get; set; } = MarketType.NormalIngredient;

    /// <summary>Game seconds until the merchant leaves.</summary>
    public float MarketOpenDuration { get; set; } = 600;

    public float MarketOpenDurationMax { get; set; } = 600;

    /// <summary>What the player can buy.</summary>
    public List<CropsStandGoods> SellingGoodsList { get; set; } = [];

    /// <summary>What the merchant wants.</summary>
    public List<CropsStandGoods> BuyingGoodsList { get; set; } = [];

    public float MarketOpenDurationRemainsRatio => MarketOpenDuration / MarketOpenDurationMax;

    public string CurrentTraderName => GetName(Merchants(CurrentMarketType).RandomElement());

    public string CurrentTraderDescription => Merchants(CurrentMarketType).FirstOrDefault()?.Description ?? "";

    public Sprite? CurrentTraderIcon => Merchants(CurrentMarketType).FirstOrDefault()?.icon;

    public string NextTraderName => GetName(Merchants(NextMarketType).FirstOrDefault(IsWilling));

    public Sprite? NextTraderIcon => Merchants(NextMarketType).FirstOrDefault()?.icon;

    /// <summary>Begins with the merchant who comes to everybody.</summary>
    public void Initialize(int farmLevel, float dayTimeSeconds, float max)
    {
        (MarketOpenDuration, MarketOpenDurationMax) = (dayTimeSeconds, max);
        (CurrentMarketType, NextMarketType) = (MarketType.BasicGoods, MarketType.NormalIngredient);
        RefreshMarket(farmLevel);
    }

    /// <summary>Makes all offers anew.</summary>
    public void RefreshMarket(int farmLevel)
    {
        SellingGoodsList.Clear();
        BuyingGoodsList.Clear();
        RenewalSellingGoods(farmLevel);
        RenewalBuyingGoods(farmLevel);
    }

    public void OnTickSec_ForSlowUpdate(float delta, int farmHouseLevel)
    {
        _farmHouseLevel = Math.Clamp(farmHouseLevel, 1, HighestFarmLevel);
        MarketOpenDuration -= delta;
        if (MarketOpenDuration <= 0)
        {
            ChangeMarket(CurrentMarketType, NextMarketType, _farmHouseLevel);
            MarketOpenDuration = MarketOpenDurationMax;
        }
        OnUpdateMarketStatus?.Invoke(EUpdateType.RemainTime);
    }

    /// <summary>The next merchant opens. Who follows is the next one in line who comes to such a farm.</summary>
    public void ChangeMarket(MarketType currentMarketType, MarketType nextMarketType, int farmLevel)
    {
        CurrentMarketType = nextMarketType;
        do
            NextMarketType = GetNextMarketType(NextMarketType);
        while (NextMarketType != currentMarketType && !Merchants(NextMarketType).Any(one => one.Goods.Count > 0 && IsWilling(one)));
        RefreshMarket(farmLevel);
        OnUpdateMarketStatus?.Invoke(EUpdateType.Goods);
    }

    public MarketType GetNextMarketType(MarketType currentMarketType) =>
        currentMarketType == MarketType.ETC ? MarketType.LargeIngredient : currentMarketType + 1;

    /// <summary>A merchant whom the player has called opens at once. Only who would have come next anyway stays his full time.</summary>
    public void ChangeType(MarketType wishMarketType)
    {
        if (wishMarketType == NextMarketType)
        {
            MarketOpenDuration = 0;
            OnTickSec_ForSlowUpdate(1, _farmHouseLevel);
            return;
        }
        NextMarketType = wishMarketType;
        ChangeMarket(CurrentMarketType, wishMarketType, _farmHouseLevel);
    }

    /// <summary>Nobody sells what he wants to buy.</summary>
    public void RenewalSellingGoods(int farmLevel) => SellingGoodsList =
        DrawOffers(farmLevel, BuyingGoodsList, static (goods, level) => goods.PurchaseGemTotal(level), isSelling: true);

    public void RenewalBuyingGoods(int farmLevel) => BuyingGoodsList =
        DrawOffers(farmLevel, SellingGoodsList, static (goods, level) => goods.SellGemTotal(level), isSelling: false);

    List<CropsStandGoods> DrawOffers(
        int farmLevel, List<CropsStandGoods> others, Func<MarketGoodsData, int, int> getPrice, bool isSelling)
    {
        var offers = new List<CropsStandGoods>(GOODS_COUNT);
        foreach (var goods in Merchants(CurrentMarketType).RandomElement()?.Goods.RandomElementTake(GOODS_COUNT) ?? [])
        {
            if (getPrice(goods, farmLevel) is var price && (price > 0 || !isSelling))
                offers.Add(Bargain(goods, price, farmLevel, isSelling));
        }
        offers.RemoveAll(offer => others.Exists(other => other.MarketGoodsDataGuid == offer.MarketGoodsDataGuid));
        return offers;
    }

    /// <summary>A merchant may ask less than usual, but he never pays less.</summary>
    static CropsStandGoods Bargain(MarketGoodsData goods, int price, int farmLevel, bool isSelling)
    {
        var range = farmLevel is >= FirstBargains and <= HighestFarmLevel ? farmLevel - 1 : 0;
        var step = Rng.Shared.Range(isSelling ? -range : 0, range + 1);
        var amount = Rng.Shared.Range(1, Math.Max(range, 1) + 1);
        return new CropsStandGoods
        {
            MarketGoodsDataGuid = goods.guid,
            Amount = amount,
            GemPrice = price * amount * (StepsOfAPrice + step) / StepsOfAPrice,
            FarmLevel = farmLevel,
        };
    }

    bool IsWilling(MarketData merchant) => merchant.LimitFarmLevel <= _farmHouseLevel;

    static IEnumerable<MarketData> Merchants(MarketType type) =>
        Services.Get<MasterData>().MarketData.MarketDataList.Where(merchant => merchant.Type == type);

    static string GetName(MarketData? merchant) => merchant?.TraderName is { Length: > 0 } name ? name : "???";
}
