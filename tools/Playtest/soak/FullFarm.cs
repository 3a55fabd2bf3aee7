namespace SlimeFarm.Playtest;

/// <summary>A farm as it looks after many hours of play: wide, built over, and crowded with slimes of every kind.</summary>
public static class FullFarm
{
    const float Stride = 0.1f;

    /// <summary>More gems than anybody can spend.</summary>
    const int Wealth = 100_000_000;

    static GameStage Farm => Farms.Current;

    static float HalfGround => Farm.Data.Contents.Context.StageGroundSize / 2f;

    /// <summary>Begins a new farm, fills it and waits until everybody has arrived.</summary>
    public static void Begin(Player player, int slimes)
    {
        Farms.Begin(player);
        Farm.Data.Player.Context.Tutorial.State = TutorialState.Skipped;
        Farms.AddGems(Wealth);
        Farm.Logic.GroundSizeUp(Farm.Data.Contents.Context.StageGroundSizeMax);
        if (Farm.Data.MasterData.PropData.TryGetDataList<BuildingData>(out var kinds))
        {
            foreach (var kind in kinds)
                Build(player, kind);
        }
        AddSlimes(player, slimes);
    }

    /// <summary>Scatters gems all over the yard.</summary>
    public static void Litter(Player player, int piles)
    {
        var gem = new Dictionary<EItemType, int> { [EItemType.Gem] = 1 };
        for (var i = 0; i < piles; i++)
            Finish(player, () => Farm.Logic.TryDropItemToWorld(gem, FindPlace(), pickupable: true, useChunk: false));
    }

    /// <summary>Puts up a building of a kind where there is room, if it can be bought at all.</summary>
    static void Build(Player player, BuildingData kind)
    {
        if (kind.GetPricePurhcaseByGem() < 1 || kind.BuildingLevel > 1)
            return;
        for (var x = -HalfGround; x < HalfGround; x += Stride)
        {
            var place = new Vector2(x, 0);
            if (Farm.Logic.IsCollidingWithOtherBuildings(kind, place))
                continue;
            Finish(player, () => Farm.Logic.TryPurchaseFacility(kind, place));
            return;
        }
    }

    static void AddSlimes(Player player, int count)
    {
        var kinds = Farm.Data.MasterData.ActorData.SlimeDataList.Where(static slime => slime.ShouldPersist).ToArray();
        var rarities = Enum.GetValues<ERarity>();
        for (var i = Farm.Data.Actors.ActiveSlimeCount; i < count; i++)
        {
            var place = FindPlace();
            Finish(player, () => Farm.Logic.TrySpawnSlime(kinds[i % kinds.Length], rarities[i % rarities.Length], place, Vector2.One));
        }
    }

    static Vector2 FindPlace() => new(Rng.Shared.Range(-HalfGround, HalfGround), 0);

    /// <summary>Lets the game go on until it has done something.</summary>
    static void Finish(Player player, Func<Task> start)
    {
        Task task;
        using (FrameLoop.Enter())
            task = start();
        if (!player.WaitUntil(() => task.IsCompleted))
            throw new PlaytestException("the farm cannot be filled");
    }
}
