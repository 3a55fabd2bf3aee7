namespace SlimeFarm.Playtest;

/// <summary>Something that was bought, or could have been.</summary>
/// <param name="What">Names it, and nothing else.</param>
/// <param name="Price">Gems for getting it.</param>
/// <param name="Id">Of the thing itself, if it is one.</param>
/// <param name="IsOnlySold">Nobody gets it for nothing.</param>
/// <param name="IsPaidAfterwards">The bill comes when it is used up.</param>
public readonly record struct Possession(string What, int Price, int Id = 0, bool IsOnlySold = false, bool IsPaidAfterwards = false)
{
    /// <summary>It stays the same when its price changes.</summary>
    public bool Equals(Possession other) => What == other.What;

    public override int GetHashCode() => What.GetHashCode();
}

/// <summary>Everything on the farm that gems can buy.</summary>
public static class Possessions
{
    const int PieceOfLand = 2, SecondsOfFire = 10, PriceOfFire = 100;

    static GameStageData Farm => Farms.Current.Data;

    static GameStageDataContent Contents => Farm.Contents.Context;

    static BuildingEnv Prices => Farm.MasterData.DefaultBuildingEnv;

    public static HashSet<Possession> Count() =>
    [
        .. Farm.Props.GetPropsOfType<StagePropBuilding>().Select(PriceBuilding),
        .. Farm.Props.GetPropsOfType<StagePropDecoration>().Select(PriceThing),
        .. Farm.Props.GetPropsOfType<StagePropFood>().Select(PriceThing),
        PriceLand(), .. ListActors(), .. ListImprovements(), .. ListFields(), .. ListDeals(),
    ];

    static Possession PriceThing(StageObjectBase thing)
    {
        var (name, price) = ($"{thing.Data.title} #{thing.InstanceID}", thing.Data.GetPricePurhcaseByGem());
        return new(name, price, thing.InstanceID, IsOnlySold: thing is StagePropDecoration);
    }

    /// <summary>The next level is another possession.</summary>
    static Possession PriceBuilding(StagePropBuilding building)
    {
        var (kind, level) = (building.BuildingType, building.BuildingData.BuildingLevel);
        var price = building.Data.GetPricePurhcaseByGem();
        if (kind == EBuildingType.FarmField)
            price = Prices.FarmFieldCosts.GetValueOrDefault(Contents.FarmFieldController.GetFieldCount() - 1);
        else if (Farm.MasterData.PropData.TryGetBuildingData(kind, level - 1, out var before))
            price = before.BuildingLevelUpCost;
        return new($"{kind} #{building.InstanceID} of level {level}", price, building.InstanceID, IsOnlySold: building.Data.ShouldPersist);
    }

    /// <summary>Its price goes by the width that it had before. Some also comes with a larger farm house.</summary>
    static Possession PriceLand() =>
        new($"land {Contents.StageGroundSize} wide", Prices.FenceCosts.GetValueOrDefault(Contents.StageGroundSize - PieceOfLand));

    static IEnumerable<Possession> ListActors()
    {
        foreach (var slime in Farm.Actors.Slimes)
        {
            yield return PriceThing(slime);
            if (Contents.SlimeLeavedController.GetInstanceData(slime.InstanceID) is { } past)
                yield return new($"the return of #{slime.InstanceID}", past.Price, slime.InstanceID, IsOnlySold: true);
        }
        foreach (var offer in Farm.MasterData.Database.GetDataList<GemShopItemData>())
        {
            foreach (var helper in Farm.Actors.GetActorsOfType<StageActor_Helper>())
            {
                if (offer.SummonNpcRewards.ContainsKey((NpcData)helper.Data))
                    yield return new(helper.Data.title, offer.GemPrice);
            }
        }
    }

    static IEnumerable<Possession> ListImprovements()
    {
        foreach (var beds in Contents.SlimeBungalowController.DataInstanceDic.Values.Select(static bungalow => bungalow.SeatCount))
            yield return new($"{beds} beds", Prices.BungalowSeatCosts.GetValueOrDefault(beds), IsOnlySold: true);
        foreach (var dish in Contents.RestaurantController.Recipe.Items.Keys)
            yield return new($"the recipe of {dish}", Farm.MasterData.FoodData.GetFood(dish)?.PriceRecipe1 ?? 0, IsOnlySold: true);
        foreach (var laboratory in Contents.SlimeLaboratoryController.DataInstanceDic.Values)
        {
            foreach (var (subject, research) in laboratory.LaboratoryItems)
                yield return new($"step {research.Level} of {subject}", research.LabData?.GemPrice ?? 0, IsOnlySold: true);
        }
        foreach (var guid in Farm.Player.Context.Background.Context.PurchasedBackgroundGuidList)
        {
            if (Farm.MasterData.TryGetDataByGuid<StageSceneryData>(guid, out var scenery))
                yield return new($"the scenery {scenery.title}", scenery.GemPrice); // a set brings others along
        }
    }

    static IEnumerable<Possession> ListFields()
    {
        foreach (var (id, field) in Contents.FarmFieldController.DataInstanceDic)
        {
            if (!field.TryGetCropData(out var crop))
                continue;
            var planting = $"planting {field.HistoryPlotType.Count} of field #{id}";
            yield return new(planting, crop.GetPricePurhcaseByGem());
            if (field.IsWatered)
                yield return new($"water for {planting}", crop.GetWateringGemPrice(Farms.Current.GetLevel()));
        }
        foreach (var (id, house) in Contents.GreenHouseController.DataInstanceDic)
        {
            var state = house.Growth == 0 ? ", just sown" : "";
            if (Farm.MasterData.CropData.TryGetData(house.Guid, out var crop))
                yield return new($"{crop.name} in greenhouse #{id}{state}", crop.GetPricePurhcaseByGem());
        }
        foreach (var (id, fire) in Contents.CampfireController.DataInstanceDic)
        {
            for (var paid = SecondsOfFire; paid <= fire.PaidElapsedTime; paid += SecondsOfFire)
                yield return new($"{paid} seconds of fire #{id}", PriceOfFire, IsPaidAfterwards: true);
        }
    }

    static IEnumerable<Possession> ListDeals()
    {
        foreach (var offer in Farm.MasterData.Database.GetDataList<GemShopItemData>().Where(static offer => offer.FoodRewards.Count > 0))
            yield return new($"{offer.FoodRewards.Keys.Sum(CountInStore)} pieces of what {offer.name} brings", offer.GemPrice);
        foreach (var machine in Contents.SlimeMergeController.DataInstanceDic.Values)
        {
            var (left, right) = (machine.LeftSlimeId, machine.RightSlimeId);
            if (Farm.Actors.Get(left) is StageActor_Slime one && Farm.Actors.Get(right) is StageActor_Slime other)
                yield return new($"the merge of #{left} and #{right}", Farms.Current.Logic.GetMergePrice(one, other));
        }
        foreach (var stand in Contents.MarketBuildingController.DataInstanceDic.Values)
        {
            foreach (var merchant in Farm.MasterData.MarketData.MarketDataList.Where(one => one.Type == stand.CurrentMarketType))
                yield return new($"visit {stand.SellingGoodsList.GetHashCode()} of {merchant.title}", merchant.CallGemCost);
            foreach (var goods in stand.SellingGoodsList.Where(static goods => goods.IsSoldOut))
                yield return new($"{goods.Amount} {goods.Name}", goods.GemPrice);
        }
    }

    static int CountInStore(FoodData food) =>
        Farm.Props.TryGetFirst(food.StoreBuildingType, out var store) ? store.Inventory.GetItemCount(food.ItemType) : 0;
}
