using static SlimeFarm.Playtest.Estate;

namespace SlimeFarm.Playtest;

/// <summary>Makes gems of crops: he sells what the merchant wants, keeps the counter filled, and knows what to plant for both.</summary>
public sealed class Grocer(Hand hand)
{
    /// <summary>So many pieces of each dish he likes to have on the counter.</summary>
    const int Counter = 3;

    /// <summary>So many harvests of each crop he keeps for the merchants to come.</summary>
    const int Harvests = 6;

    readonly HashSet<FoodData> _ordered = [];

    /// <summary>What the farm may plant, the dearest first.</summary>
    public static IEnumerable<CropData> Seeds => Content.CropData.DataList
        .Where(static crop => Farm.Data.Props.HasBuildingAll(crop.RequiredBuildingLevel))
        .OrderByDescending(static crop => crop.GetPricePurhcaseByGem());

    static GameItemInventory Store => Records.RestaurantController.GetMaterialsInventory()!;

    static IEnumerable<CropsStandGoods> Wanted => Standing(EBuildingType.CropsStand) is { } stand
        ? Records.MarketBuildingController.GetOrAddInstanceData(stand.InstanceID)!.BuyingGoodsList.Where(static goods => !goods.IsSoldOut)
        : [];

    public bool Sell()
    {
        if (Wanted.FirstOrDefault(static one => Store.HasEnoughItemsForGoodsList(one.Data!.GoodsData, one.Amount, one.FarmLevel))
            is not { } goods)
            return false;
        return hand.Send(new BM_CropsStandSellItem(goods, Store));
    }

    public bool Cook()
    {
        var orders = Records.RestaurantController.GetOrAddInstanceData(Standing(EBuildingType.Restaurant)!.InstanceID)!.CookingSlotsList;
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
            ?? crops.FirstOrDefault(crop => Expect(crop) < needs[crop.GrowResult].Sum())
            ?? crops.FirstOrDefault(crop => Expect(crop) < Harvests * crop.PlotCount * crop.GrowResultCount)
            ?? crops.MinBy(Expect);

        int Expect(CropData crop) => Store.GetItemCount(crop.GrowResult)
            + fields.Where(field => field.CropGuid == crop.guid).Sum(static field => field.GetGrowResult().Count);
    }

    /// <summary>What runs short on the counter: a new dish first, then the dearest.</summary>
    IEnumerable<FoodData> GetMenu() => Dishes
        .Where(static dish => Records.RestaurantController.HasRecipe(dish.ItemType)
            && Standing(EBuildingType.Restaurant)!.Inventory.GetItemCount(dish.ItemType) < Counter)
        .OrderBy(_ordered.Contains)
        .ThenByDescending(static dish => dish.GetPricePurhcaseByGem());

    IEnumerable<KeyValuePair<EItemType, int>> GetNeeds() => GetMenu().Take(2).SelectMany(static dish => dish.CookingIngredients).Concat(
        from goods in Wanted
        from basket in goods.Data!.GoodsData
        from item in basket.Key.Items
        select KeyValuePair.Create(item.Key.ItemType, goods.Amount * basket.Value[goods.FarmLevel] * item.Value));
}
