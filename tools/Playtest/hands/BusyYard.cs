namespace SlimeFarm.Playtest;

/// <summary>A full farm on which everything can be done: there is room, something in every store, and somebody who has left.</summary>
public static class BusyYard
{
    /// <summary>Some seats are free, or nobody could come.</summary>
    const int Slimes = 22, Twins = 4, Leaving = 4, Resting = 3;

    const int Stored = 4, SoldFields = 2, PieceOfLand = 2, FarmsWithLandForSale = 4, SmallestHouse = 3, LargestHouse = 5, FirstHour = 60;

    const float ShareOfKnownKinds = 0.8f;

    static readonly ESlimeLabEffectType[] Research =
    [
        ESlimeLabEffectType.UnlockFunction_CropsStandCallOtherTrader, ESlimeLabEffectType.FarmField_BulkManagement_Ploting,
        ESlimeLabEffectType.FarmField_BulkManagement_Watering, ESlimeLabEffectType.FarmField_BulkManagement_Havesting,
    ];

    static GameStage Farm => Farms.Current;

    static GameStageDataContent Contents => Farm.Data.Contents.Context;

    public static void Begin(Player player, Random random)
    {
        FullFarm.Begin(player, Slimes);
        KnowSlimes(random);
        var laboratory = Contents.SlimeLaboratoryController.GetOrAddInstanceData(Farms.Find("SlimeLaboratory").InstanceID)!;
        foreach (var effect in Research)
            laboratory.GetOrAddLaboratoryItem(effect).Level = 1;
        var level = random.Next(SmallestHouse, LargestHouse + 1);
        BuildSmallerHouse(level);
        TakeLand(GameStageLogic.GetLandWithHouse(LargestHouse) - GameStageLogic.GetLandWithHouse(level), isForSale: false);
        MakeRoom(random);
        SellLand(random);
        SendSlimesAway(random);
        AddTwins(random);
        player.Wait(2);
        foreach (var stand in Contents.MarketBuildingController.DataInstanceDic.Values)
            stand.RefreshMarket(Farm.GetLevel()); // it was there before the house
        Farm.Data.Player.Context.PlayTimeChecker.CheckedTimePoints = [.. Enumerable.Range(0, FirstHour + 1)]; // no help for beginners
    }

    /// <summary>Puts a farm house of this level in the place of the grown one.</summary>
    public static void BuildSmallerHouse(int level)
    {
        var house = Farms.Find("FarmHouse");
        var isKnown = Farm.Data.MasterData.PropData.TryGetBuildingData(EBuildingType.FarmHouse, level, out var smaller);
        if (!isKnown || level == house.BuildingData.BuildingLevel)
            return;
        var place = house.GetLocalPosition();
        house.Despawn();
        Farm.Presenter.Creator.Create(smaller!, 1, place);
    }

    /// <summary>Some fields can be bought again, and some buildings come out of the store.</summary>
    static void MakeRoom(Random random)
    {
        foreach (var field in Pick(random, FindBuildings(static building => building.BuildingType == EBuildingType.FarmField), SoldFields))
        {
            field.Despawn();
            Contents.FarmFieldController.Remove(field.InstanceID);
        }
        foreach (var building in Pick(random, FindBuildings(static building => building.BuildingData.IsBuildable), Stored))
            building.SetInstall(false);
    }

    /// <summary>On some farms a piece can be bought again.</summary>
    static void SellLand(Random random)
    {
        if (random.Next(FarmsWithLandForSale) == 0)
            TakeLand(PieceOfLand, isForSale: true);
    }

    /// <summary>What stood there lies in the store.</summary>
    static void TakeLand(int size, bool isForSale)
    {
        if (!isForSale)
            Contents.StageGroundSizeMax -= size;
        Farm.Logic.GroundSizeUp(-size);
        foreach (var building in FindBuildings(static building => building.Data.ShouldPersist && !IsOnLand(building)))
            building.SetInstall(false);
        foreach (var thing in Farm.Data.Props.GetPropsOfType<StagePropDecoration>().Where(static thing => !IsOnLand(thing)).ToArray())
            thing.Despawn();
        foreach (var actor in Farm.Data.Actors.GetAll())
            actor.SetWorldPosition(actor.NavAgent.NavMap.Clamp(actor.GetWorldPosition()));
    }

    static bool IsOnLand(StagePropBase thing) =>
        Math.Abs(thing.GetLocalPosition().X) + thing.Viewer.BodyWidth / 2 <= Contents.StageGroundSize / 2f;

    /// <summary>Another one for some who can be laid on it.</summary>
    static void AddTwins(Random random)
    {
        var grownUps = Farm.Data.Actors.Slimes.Where(static slime => slime.SlimeData.EvolveData == null);
        foreach (var slime in Pick(random, grownUps, Twins))
        {
            Farm.Logic.TrySpawnSlime(slime.SlimeData, ERarity.Common, slime.GetLocalPosition(), Vector2.One, isIntroduced: false)
                .Forget("Adding a twin");
        }
    }

    static IEnumerable<StagePropBuilding> FindBuildings(Func<StagePropBuilding, bool> isMeant) =>
        Farm.Data.Props.GetPropsOfType<StagePropBuilding>().Where(building => building.IsValid && isMeant(building));

    /// <summary>Some have left, others sleep in the bungalow.</summary>
    static void SendSlimesAway(Random random)
    {
        var slimes = Pick(random, Farm.Data.Actors.Slimes, Leaving + Resting);
        foreach (var slime in slimes[..Leaving])
            Farm.Logic.TrySlimeSell(slime, showEffect: false, saveInSlimeLeavedController: true);
        foreach (var slime in slimes[Leaving..])
            Farm.Logic.TrySlimeArchiveToBungalow(slime);
    }

    /// <summary>The shop sells them, and their cards of honour don't come any more.</summary>
    static void KnowSlimes(Random random)
    {
        foreach (var kind in Farm.Data.MasterData.ActorData.SlimeDataList)
        {
            foreach (var rarity in Enum.GetValues<ERarity>())
            {
                if (random.NextSingle() < ShareOfKnownKinds)
                    Farm.Data.Player.Context.SlimeBook.AddCaughtSlimeGuid(kind.guid, rarity);
            }
        }
    }

    static T[] Pick<T>(Random random, IEnumerable<T> all, int count)
    {
        var those = all.ToArray();
        random.Shuffle(those);
        return those[..Math.Min(count, those.Length)];
    }
}
