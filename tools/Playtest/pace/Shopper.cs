namespace SlimeFarm.Playtest;

/// <summary>Knows what a simple player wants next: a field, or else the cheapest thing that he doesn't have yet.</summary>
public sealed class Shopper(Player player)
{
    /// <summary>How far apart he looks for room.</summary>
    const float Stride = 0.1f;

    /// <summary>He never puts these into the store.</summary>
    static readonly EBuildingType[] Needed = [EBuildingType.FarmField, EBuildingType.Windmill, EBuildingType.Restaurant];

    static GameStage Farm => Farms.Current;

    /// <summary>None when he has everything.</summary>
    public Wish? ChooseNext() => GetWishes().OrderBy(static wish => !wish.IsField).ThenBy(static wish => wish.Price).FirstOrDefault();

    IEnumerable<Wish> GetWishes()
    {
        if (Farm.Data.Contents.IsAvailableGroundSizeup())
            yield return new Wish(Farm.Logic.GetGroundSizeUpCost(), static () => UIMessageBroker.Publish(new BM_SlimeAddSlot()));
        if (Farms.Find("FarmHouse") is { BuildingData: { BuildingDataOfNextLevel: not null } house })
            yield return new Wish(house.BuildingLevelUpCost, () => Farms.LevelUp("FarmHouse"));
        Farm.Data.MasterData.PropData.TryGetDataList<BuildingData>(out var kinds);
        foreach (var kind in kinds)
        {
            if (IsForSale(kind) && (FindRoom(kind) != null || GetLesser(kind).Any()))
                yield return new Wish(GetPrice(kind), () => Build(kind), IsField(kind));
        }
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
        if (FindRoom(kind) is { } place)
            Farms.Buy(player, kind.eBuildingType.ToString(), place);
    }

    /// <summary>The buildings that he would rather miss than a new one, the cheapest first.</summary>
    static IEnumerable<StagePropBuilding> GetLesser(BuildingData kind) => Farm.Data.Props.GetPropsOfType<StagePropBuilding>()
        .Where(building => building.IsInstalled && !Needed.Contains(building.BuildingType))
        .Where(building => building.BuildingData.GetPricePurhcaseByGem() is > 0 and var price && price < GetPrice(kind))
        .OrderBy(static building => building.BuildingData.GetPricePurhcaseByGem());

    /// <summary>One of each kind is enough for him, but he wants every field.</summary>
    static bool IsForSale(BuildingData kind) =>
        kind is { IsBuildable: true, BuildingLevel: 1, IsPurchaseable: true }
        && !Farm.Managers.ContentLockManager.IsLocked("ui.faciliy.buy." + kind.name.ToLowerInvariant())
        && Farm.Data.Props.GetBuildingCount(kind.eBuildingType) < (IsField(kind) ? Farm.Logic.GetFacilityMaxAmount(kind) : 1);

    static bool IsField(BuildingData kind) => kind.eBuildingType == EBuildingType.FarmField;

    static int GetPrice(BuildingData kind)
    {
        if (!IsField(kind))
            return kind.GetPricePurhcaseByGem();
        return Farm.Data.Contents.Context.FarmFieldController.TryGetNextFieldGemPrice(out var price) ? price : int.MaxValue;
    }

    static float? FindRoom(BuildingData kind)
    {
        var edge = Farm.Data.Contents.Context.StageGroundSize / 2f;
        for (var x = -edge; x < edge; x += Stride)
        {
            if (!Farm.Logic.IsCollidingWithOtherBuildings(kind, new Vector2(x, 0)))
                return x;
        }
        return null;
    }

    /// <summary>Something to save for.</summary>
    public sealed record Wish(int Price, Action Buy, bool IsField = false);
}
