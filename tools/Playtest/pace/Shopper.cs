using static SlimeFarm.Playtest.Estate;

namespace SlimeFarm.Playtest;

/// <summary>
/// Spends like a simple player: half of what he earns is put by for the next house, the rest goes on a field, or else on the cheapest
/// building, ground, recipe or research that he doesn't have yet.
/// </summary>
public sealed class Shopper(Player player, Hand hand, Ledger ledger)
{
    const double PutBy = 0.5;

    /// <summary>He always keeps enough for a few seeds.</summary>
    const int Reserve = 60;

    /// <summary>How far apart he looks for room.</summary>
    const float Stride = 0.1f;

    /// <summary>He never puts these into the store.</summary>
    static readonly EBuildingType[] Needed = [EBuildingType.FarmField, EBuildingType.Windmill, EBuildingType.Restaurant];

    double _incomeAtLastHouse;

    /// <summary>Every building that the shop will ever offer.</summary>
    public static IEnumerable<BuildingData> Catalogue => Content.Database.GetDataList<BuildingData>()
        .Where(static kind => kind is { IsBuildable: true, BuildingLevel: 1, IsPurchaseable: true });

    public bool Buy()
    {
        var house = Standing(EBuildingType.FarmHouse)!;
        var price = house.BuildingData.BuildingDataOfNextLevel == null ? 0 : house.BuildingData.BuildingLevelUpCost;
        var saved = Math.Min(price, PutBy * (ledger.Income - _incomeAtLastHouse));
        var wish = GetWishes().OrderBy(static wish => !wish.IsField).ThenBy(static wish => wish.Price).FirstOrDefault();
        if (price > 0 && price + Reserve <= Gems)
        {
            _incomeAtLastHouse = ledger.Income;
            return hand.Send(new BM_FacilityLevelUpInstance(house));
        }
        if (wish == null || wish.Price + Reserve + (wish.IsField ? 0 : saved) > Gems)
            return false;
        wish.Buy();
        return true;
    }

    IEnumerable<Wish> GetWishes()
    {
        if (Farm.Data.Contents.IsAvailableGroundSizeup())
            yield return new Wish(Farm.Logic.GetGroundSizeUpCost(), () => hand.Choose(static () => UIMessageBroker.Publish(new BM_SlimeAddSlot())));
        foreach (var kind in Catalogue.Where(static kind => IsForSale(kind) && (GetLesser(kind).Any() || FindRoom(kind) != null)))
            yield return new Wish(GetPrice(kind), () => Build(kind), IsField(kind));
        foreach (var dish in Dishes.Where(static dish => dish.LimitFarmLevel <= Farm.GetLevel()))
        {
            if (!Records.RestaurantController.HasRecipe(dish.ItemType))
                yield return new Wish(dish.PriceRecipe1, () => hand.Send(new BM_RestaurantBuyRecipe(dish)));
        }
        foreach (var research in Researches.Where(static one => one.IsLevelUpAvailable && one.LimitFarmLevel <= Farm.GetLevel()))
            yield return new Wish(research.PriceForLevelup, () => hand.Send(new BM_SlimeLaboratoryLevelup(research)));
    }

    /// <summary>If there is no room, he puts into the store what was cheaper.</summary>
    void Build(BuildingData kind)
    {
        foreach (var building in GetLesser(kind).ToArray())
        {
            if (FindRoom(kind) != null)
                break;
            new BM_FacilityUninstallInstance(building).Invoke();
            player.Wait(1);
        }
        if (FindRoom(kind) is not { } place)
            return;
        hand.Choose(() => Farms.Choose(kind.eBuildingType.ToString()));
        Farms.PutDown(player, place);
        hand.PutAway(); // a card may have caught the click
    }

    /// <summary>The buildings that he would rather miss than a new one, the cheapest first.</summary>
    static IEnumerable<StagePropBuilding> GetLesser(BuildingData kind) => Buildings
        .Where(static building => !Needed.Contains(building.BuildingType))
        .Where(building => building.BuildingData.GetPricePurhcaseByGem() is > 0 and var price && price < GetPrice(kind))
        .OrderBy(static building => building.BuildingData.GetPricePurhcaseByGem());

    /// <summary>One of each kind is enough for him, but he wants every field.</summary>
    static bool IsForSale(BuildingData kind) =>
        !Farm.Managers.ContentLockManager.IsLocked("ui.faciliy.buy." + kind.name.ToLowerInvariant())
        && Farm.Data.Props.GetBuildingCount(kind.eBuildingType) < (IsField(kind) ? Farm.Logic.GetFacilityMaxAmount(kind) : 1);

    static bool IsField(BuildingData kind) => kind.eBuildingType == EBuildingType.FarmField;

    static int GetPrice(BuildingData kind)
    {
        if (!IsField(kind))
            return kind.GetPricePurhcaseByGem();
        return Records.FarmFieldController.TryGetNextFieldGemPrice(out var price) ? price : int.MaxValue;
    }

    static float? FindRoom(BuildingData kind)
    {
        var edge = Records.StageGroundSize / 2f;
        for (var x = -edge; x < edge; x += Stride)
        {
            if (!Farm.Logic.IsCollidingWithOtherBuildings(kind, new Vector2(x, 0)))
                return x;
        }
        return null;
    }

    /// <summary>Something to save for.</summary>
    sealed record Wish(int Price, Action Buy, bool IsField = false);
}
