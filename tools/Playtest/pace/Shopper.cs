using static SlimeFarm.Playtest.Estate;

namespace SlimeFarm.Playtest;

/// <summary>
/// Spends like a curious player. Half of what the farm clears is put by for the next house, and all of it when the shops have nothing new
/// left. The rest goes on a field, or else on the cheapest building, ground, recipe or research; but soon he wants something new.
/// </summary>
public sealed class Shopper(Player player, Hand hand)
{
    const double PutBy = 0.5;

    /// <summary>Before something new he spends this part of its price on more of the same.</summary>
    const double Patience = 0.5;

    /// <summary>He always keeps enough for a few seeds.</summary>
    const int Reserve = 60;

    /// <summary>How far apart he looks for room.</summary>
    const float Stride = 0.1f;

    /// <summary>Seconds between two looks into the shops.</summary>
    const float NextLook = 5;

    int _spentSinceHouse, _spentOnMore;
    double _lastLook;

    enum EKind { Field, New, Room, More }

    /// <summary>Every building that the shop will ever offer.</summary>
    public static IEnumerable<BuildingData> Catalogue => Content.Database.GetDataList<BuildingData>()
        .Where(static kind => kind is { IsBuildable: true, BuildingLevel: 1, IsPurchaseable: true });

    public bool Buy()
    {
        if (Clocks.Real.Now - _lastLook < NextLook)
            return false;
        _lastLook = Clocks.Real.Now;
        var house = Standing(EBuildingType.FarmHouse)!;
        var price = house.BuildingData.BuildingDataOfNextLevel == null ? 0 : house.BuildingData.BuildingLevelUpCost;
        if (price > 0 && price + Reserve <= Gems)
        {
            _spentSinceHouse = 0;
            return hand.Send(new BM_FacilityLevelUpInstance(house));
        }
        var saved = Math.Min(price, PutBy * (Gems + _spentSinceHouse));
        if (Choose(isSaving: price > 0) is not { } wish || wish.Price + Reserve + (wish.Kind == EKind.Field ? 0 : saved) > Gems)
            return false;
        _spentSinceHouse += wish.Price;
        _spentOnMore = wish.Kind == EKind.More ? _spentOnMore + wish.Price : 0;
        return wish.Buy();
    }

    Wish? Choose(bool isSaving)
    {
        var wishes = GetWishes().OrderBy(static wish => wish.Kind != EKind.Field).ThenBy(static wish => wish.Price).ToList();
        if (wishes.Find(static wish => wish.Kind != EKind.More) is not { } novelty)
            return isSaving ? null : wishes.FirstOrDefault();
        return _spentOnMore + wishes[0].Price <= Patience * novelty.Price ? wishes[0] : novelty;
    }

    /// <summary>Ground is as good as the building that it makes room for.</summary>
    IEnumerable<Wish> GetWishes()
    {
        var places = Catalogue.Where(IsForSale).ToDictionary(static kind => kind, FindRoom);
        if (Farm.Data.Contents.IsAvailableGroundSizeup())
            yield return new Wish(Farm.Logic.GetGroundSizeUpCost(), places.ContainsValue(null) ? EKind.Room : EKind.More, Widen);
        foreach (var (kind, place) in places.Where(static place => place.Value != null))
            yield return new Wish(GetPrice(kind), IsField(kind) ? EKind.Field : EKind.New, () => Build(kind, place!.Value));
        foreach (var dish in Dishes.Where(static dish => dish.LimitFarmLevel <= Farm.GetLevel()))
        {
            if (!Records.RestaurantController.HasRecipe(dish.ItemType))
                yield return new Wish(dish.PriceRecipe1, EKind.New, () => hand.Send(new BM_RestaurantBuyRecipe(dish)));
        }
        foreach (var step in Researches.Where(static step => step.IsLevelUpAvailable && step.LimitFarmLevel <= Farm.GetLevel()))
        {
            yield return new Wish(
                step.PriceForLevelup, step.Level == 0 ? EKind.New : EKind.More, () => hand.Send(new BM_SlimeLaboratoryLevelup(step)));
        }
    }

    bool Widen() => hand.Choose(static () => UIMessageBroker.Publish(new BM_SlimeAddSlot()));

    bool Build(BuildingData kind, float place)
    {
        hand.Choose(() => Farms.Choose(kind.eBuildingType.ToString()));
        Farms.PutDown(player, place);
        hand.PutAway(); // a card may have caught the click
        return true;
    }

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

    /// <summary>The nearest to the middle, which leaves no gaps; for a scarecrow the nearest to a field.</summary>
    static float? FindRoom(BuildingData kind)
    {
        var size = Records.StageGroundSize;
        var places = Enumerable.Range(0, (int)(size / Stride)).Select(step => step * Stride - size / 2f).OrderBy(Math.Abs);
        if (kind.eBuildingType == EBuildingType.Scarecrow)
        {
            var fields = Buildings.Where(static building => IsField(building.BuildingData)).ToArray();
            places = places.OrderBy(x => fields.Select(field => field.GetSideDistance(new Vector2(x, 0))).DefaultIfEmpty().Min());
        }
        return places.Where(x => !Farm.Logic.IsCollidingWithOtherBuildings(kind, new Vector2(x, 0))).Cast<float?>().FirstOrDefault();
    }

    /// <summary>Something to save for.</summary>
    sealed record Wish(int Price, EKind Kind, Func<bool> Buy);
}
