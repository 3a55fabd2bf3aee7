namespace SlimeFarm.Playtest;

/// <summary>A full farm on which everything can be done: there is room, something in every store, and somebody who has left.</summary>
public static class BusyYard
{
    /// <summary>Some seats are free, or nobody could come.</summary>
    const int Slimes = 26, Leaving = 4, Resting = 3;

    const int Stored = 4, SoldFields = 2, SmallestHouse = 3, LargestHouse = 5, FirstHour = 60;

    const float ShareOfKnownKinds = 0.8f;

    static GameStage Farm => Farms.Current;

    public static void Begin(Player player, Random random)
    {
        FullFarm.Begin(player, Slimes);
        KnowSlimes(random);
        BuildSmallerHouse(player, random.Next(SmallestHouse, LargestHouse + 1));
        MakeRoom(random);
        SendSlimesAway(random);
        Farm.Data.Contents.Context.SlimeLaboratoryController.GetOrAddInstanceData(Farms.Find("SlimeLaboratory").InstanceID)!
            .GetOrAddLaboratoryItem(ESlimeLabEffectType.UnlockFunction_CropsStandCallOtherTrader).Level = 1;
        Farm.Data.Player.Context.PlayTimeChecker.CheckedTimePoints = [.. Enumerable.Range(0, FirstHour + 1)]; // no help for beginners
    }

    /// <summary>Some fields can be bought again, and some buildings come out of the store.</summary>
    static void MakeRoom(Random random)
    {
        foreach (var field in Pick(random, FindBuildings(static building => building.BuildingType == EBuildingType.FarmField), SoldFields))
        {
            field.Despawn();
            Farm.Data.Contents.Context.FarmFieldController.Remove(field.InstanceID);
        }
        foreach (var building in Pick(random, FindBuildings(static building => building.BuildingData.IsBuildable), Stored))
            building.SetInstall(false);
    }

    static IEnumerable<StagePropBuilding> FindBuildings(Func<StagePropBuilding, bool> isMeant) =>
        Farm.Data.Props.GetPropsOfType<StagePropBuilding>().Where(building => building.IsValid && isMeant(building));

    /// <summary>Some have left, others sleep in the bungalow.</summary>
    static void SendSlimesAway(Random random)
    {
        var slimes = Pick(random, Farm.Data.Actors.GetActorsOfType<StageActor_Slime>(), Leaving + Resting);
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

    static void BuildSmallerHouse(Player player, int level)
    {
        var house = Farms.Find("FarmHouse");
        var isKnown = Farm.Data.MasterData.PropData.TryGetBuildingData(EBuildingType.FarmHouse, level, out var smaller);
        if (!isKnown || level == house.BuildingData.BuildingLevel)
            return;
        var place = house.GetLocalPosition();
        house.Despawn();
        Farm.Presenter.Creator.Create(smaller!, 1, place);
        player.Wait(1);
    }

    static T[] Pick<T>(Random random, IEnumerable<T> all, int count)
    {
        var those = all.ToArray();
        random.Shuffle(those);
        return those[..Math.Min(count, those.Length)];
    }
}
