using static SlimeFarm.Playtest.Estate;

namespace SlimeFarm.Playtest;

/// <summary>Makes gems of crops: he sells to merchants, rings for more, keeps the counter filled, and knows what to plant.</summary>
public sealed class Grocer(Hand hand)
{
    /// <summary>So many pieces of each dish he likes to have on the counter.</summary>
    const int Counter = 3;

    /// <summary>So many harvests of each crop he keeps for the merchants to come.</summary>
    const int Harvests = 6;

    /// <summary>He rings for a merchant if the average offer on his list would bring so many times the fee.</summary>
    const int WorthACall = 2;

    readonly HashSet<FoodData> _ordered = [];

    /// <summary>What the farm may plant, the dearest first.</summary>
    public static IEnumerable<CropData> Seeds => Content.CropData.DataList
        .Where(static crop => Farm.Data.Props.HasBuildingAll(crop.RequiredBuildingLevel))
        .OrderByDescending(static crop => crop.GetPricePurhcaseByGem());

    static GameItemInventory Store => Records.RestaurantController.GetMaterialsInventory()!;

    static IEnumerable<CropsStandGoods> Wanted => Market?.BuyingGoodsList.Where(static goods => !goods.IsSoldOut) ?? [];

    static bool HasBell =>
        Researches.Any(static one => one is { EffectType: ESlimeLabEffectType.UnlockFunction_CropsStandCallOtherTrader, Level: > 0 });

    public bool Sell() =>
        Wanted.FirstOrDefault(static one => CanSpare(one.Data!, one.Amount, one.FarmLevel)) is { } goods
        && hand.Send(new BM_CropsStandSellItem(goods, Store));

    /// <summary>Once he has the bell, he doesn't sit on a full windmill. Who comes tomorrow anyway is not called.</summary>
    public bool Ring()
    {
        if (Market is not { } market || !HasBell)
            return false;
        var best = Content.MarketData.MarketDataList
            .Where(one => one.LimitFarmLevel <= Farm.GetLevel() && one.CallGemCost <= Gems)
            .Where(one => one.Type != market.CurrentMarketType && one.Type != market.NextMarketType)
            .Where(static one => GetProspect(one) >= WorthACall * one.CallGemCost)
            .MaxBy(GetProspect);
        return best != null && hand.Send(new BM_CropsStandCallOtherTrader(best));
    }

    public bool Cook()
    {
        var orders = Kitchen.CookingSlotsList;
        if (orders.Count > Records.RestaurantController.GetMaxCookingSlot())
            return false;
        var dish = GetMenu().FirstOrDefault(dish => !orders.Exists(order => order.ItemType == dish.ItemType)
            && dish.CookingIngredients.All(static need => Store.HasItem(need.Key, need.Value)));
        if (dish == null)
            return false;
        _ordered.Add(dish);
        return hand.Send(new BM_RestaurantStartCooking(dish, 1));
    }

    /// <summary>One that he has never planted, else what kitchen or merchant miss, else a dear one of which he has little.</summary>
    public CropData? ChooseCrop()
    {
        var fields = Records.FarmFieldController.DataInstanceDic.Values;
        var planted = fields.SelectMany(static field => field.HistoryPlotType).ToHashSet();
        var crops = Seeds.Where(static crop => crop.GetPricePurhcaseByGem() <= Gems).ToArray();
        var needs = GetNeeds().ToLookup(static need => need.Key, static need => need.Value);
        return crops.LastOrDefault(crop => !planted.Contains(crop.ItemType))
            ?? crops.LastOrDefault(crop => Expect(crop) < GetPantry(crop.GrowResult))
            ?? crops.FirstOrDefault(crop => Expect(crop) < needs[crop.GrowResult].Sum())
            ?? crops.FirstOrDefault(crop => Expect(crop) < Harvests * crop.PlotCount * crop.GrowResultCount)
            ?? crops.MinBy(Expect);

        int Expect(CropData crop) => Store.GetItemCount(crop.GrowResult)
            + fields.Where(field => field.CropGuid == crop.guid).Sum(static field => field.GetGrowResult().Count);
    }

    /// <summary>He reckons that two of everything are wanted.</summary>
    static double GetProspect(MarketData merchant) =>
        merchant.Goods.Average(goods => CanSpare(goods, 2, Farm.GetLevel()) ? 2 * goods.SellGemTotal(Farm.GetLevel()) : 0);

    static bool CanSpare(MarketGoodsData goods, int amount, int level) =>
        GetPieces(goods, amount, level).All(static wish => Store.HasItem(wish.Key, wish.Value + GetPantry(wish.Key)));

    /// <summary>What the kitchen keeps of a crop: enough for any two dishes that it may learn.</summary>
    static int GetPantry(EItemType crop) => 2 * Dishes
        .Where(static dish => dish.LimitFarmLevel <= Farm.GetLevel())
        .Max(dish => dish.CookingIngredients.GetValueOrDefault(crop));

    static IEnumerable<KeyValuePair<EItemType, int>> GetPieces(MarketGoodsData goods, int amount, int level) =>
        from basket in goods.GoodsData
        from item in basket.Key.Items
        select KeyValuePair.Create(item.Key.ItemType, amount * basket.Value[level] * item.Value);

    /// <summary>What runs short on the counter: a new dish first, then the dearest.</summary>
    IEnumerable<FoodData> GetMenu() => Dishes
        .Where(static dish => Records.RestaurantController.HasRecipe(dish.ItemType)
            && Standing(EBuildingType.Restaurant)!.Inventory.GetItemCount(dish.ItemType) < Counter)
        .OrderBy(_ordered.Contains)
        .ThenByDescending(static dish => dish.GetPricePurhcaseByGem());

    IEnumerable<KeyValuePair<EItemType, int>> GetNeeds() => GetMenu().Take(2).SelectMany(static dish => dish.CookingIngredients)
        .Concat(Wanted.SelectMany(static goods => GetPieces(goods.Data!, goods.Amount, goods.FarmLevel)));
}
