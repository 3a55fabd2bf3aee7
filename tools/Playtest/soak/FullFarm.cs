namespace SlimeFarm.Playtest;

/// <summary>
/// The finished farm: the largest house on the widest ground, one building of every kind, all fields, decorations and slimes.
/// </summary>
public static class FullFarm
{
    /// <summary>As many as it has room for.</summary>
    public const int Slimes = 29;

    /// <summary>More gems than anybody can spend.</summary>
    const int Wealth = 100_000_000;

    const int HiredDays = 1000;

    /// <summary>From left to right, as a tidy player would: houses and beds in turn.</summary>
    static readonly string[] Row =
    [
        "Library", "FloweryPath", "SlimeLaboratory", "PinwheelGarden", "GreenHouse", "FarmField", "FarmField", "Scarecrow", "FarmField",
        "FarmField", "Windmill", "CropsStand", "HappyHouse", "FarmHouse", "LogBench", "Restaurant", "Fountain", "Decorations", "FarmField",
        "FarmField", "Garden", "FarmField", "Luminarie", "Campfire",
        "SlimeBungalow", "Playground", "SlimeMerge", "SlimeTrap", "RobotCleaner",
    ];

    static readonly (string Kind, float X)[] Decorations =
    [
        ("BlossomTree", -7.9f), ("RoundTree", -5.3f), ("BlossomTree", -3.6f),
        ("BlossomTree", 3.3f), ("PineTree", 7.3f), ("RoundTree", 8.6f),
        ("StreetLamp", -7.7f), ("StreetLamp", -2.7f), ("StreetLamp", 2.7f), ("StreetLamp", 7.7f), ("Wheelbarrow", -8.3f),
        ("PicnicBlanket", -4.6f), ("BalloonStand", 7.2f), ("Tulips", -8.2f), ("FlowerBed", -7.1f), ("Mushrooms", -2.6f), ("Tulips", 3.4f),
        ("Bush", 7.3f),
    ];

    static GameStage Farm => Farms.Current;

    static float HalfGround => Farm.Data.Contents.Context.StageGroundSize / 2f;

    /// <summary>Every kind that can stand on a farm.</summary>
    public static IEnumerable<EBuildingType> Kinds => Farm.Data.MasterData.Database.GetDataList<BuildingData>()
        .Where(static kind => kind.IsBuildable || kind.eBuildingType == EBuildingType.FarmHouse)
        .Select(static kind => kind.eBuildingType)
        .Distinct();

    /// <summary>Begins a new farm, fills it and waits until everybody has arrived. What finds no room makes it fail.</summary>
    public static void Begin(Player player, int slimes = Slimes)
    {
        Farms.Begin(player);
        Fill(player, slimes);
    }

    /// <summary>The same with a farm that has begun already.</summary>
    public static void Fill(Player player, int slimes = Slimes)
    {
        Farms.AddGems(Wealth);
        Farm.Logic.GroundSizeUpForFarmUpgrade(GameStageLogic.GetLandWithHouse(level: 5));
        GetAllLand();
        Farm.View.ShowGround(Farm.Data.Contents.Context.StageGroundSize, atOnce: true);
        BuildRow(player);
        foreach (var (kind, x) in Decorations)
            Put(player, Farm.Data.MasterData.Database.GetDataList<DecorationData>().Single(data => data.title == kind), x);
        if (Kinds.Where(static kind => !Farm.Data.Props.HasBuilding(kind)).ToArray() is [_, ..] missing)
            throw new PlaytestException($"{string.Join(", ", missing)} has no place in {nameof(FullFarm)}.{nameof(Row)}");
        AddSlimes(player, slimes);
        Finish(player, Farm.Logic.CreateHappy(HiredDays));
        Finish(player, Farm.Logic.CreateRobotCleaner(HiredDays));
        Farms.WelcomeNewSlimes(player);
    }

    /// <summary>Everything that is for sale.</summary>
    public static void GetAllLand()
    {
        var farm = Farm.Data.Contents.Context;
        Farm.Logic.GroundSizeUp(farm.StageGroundSizeMax - farm.StageGroundSize);
    }

    /// <summary>Stores the trap and buys a bench for its place, as a player does: the slimes come to look at it.</summary>
    public static void BuyAnother(Player player)
    {
        var trap = Farms.Find("SlimeTrap");
        trap.SetInstall(false);
        Farm.Data.MasterData.PropData.TryGetBuildingData(EBuildingType.LogBench, 1, out var bench);
        var purchase = Farm.Logic.TryPurchaseFacility(bench!, trap.GetLocalPosition());
        Finish(player, purchase);
        if (!purchase.Result)
            throw new PlaytestException("no bench can be bought for the trap's place");
    }

    /// <summary>Scatters gems all over the yard.</summary>
    public static void Litter(Player player, int piles)
    {
        var gem = new Dictionary<EItemType, int> { [EItemType.Gem] = 1 };
        for (var i = 0; i < piles; i++)
            Finish(player, Farm.Logic.TryDropItemToWorld(gem, FindPlace(), pickupable: true, useChunk: false));
    }

    /// <summary>The houses of a new farm make way; the room that is left is shared out between all.</summary>
    static void BuildRow(Player player)
    {
        foreach (var building in Farm.Data.Props.GetPropsOfType<StagePropBuilding>().Where(static b => b.Data.ShouldPersist).ToArray())
            building.Despawn();
        var all = Farm.Data.MasterData.Database.GetDataList<BuildingData>();
        var row = Array.ConvertAll(
            Row, name => all.Where(kind => $"{kind.eBuildingType}" == name).MaxBy(static kind => kind.BuildingLevel)!);
        var gap = (2 * HalfGround - row.Sum(WidthOf)) / (row.Length + 1);
        var left = -HalfGround;
        var places = new List<(BuildingData Kind, float X)>();
        foreach (var kind in row)
        {
            places.Add((kind, left + gap + WidthOf(kind) / 2));
            left += gap + WidthOf(kind);
        }
        // The first merchant offers what suits the farm house: it has to be there before his stand.
        foreach (var (kind, x) in places.OrderByDescending(static place => place.Kind.eBuildingType == EBuildingType.FarmHouse))
        {
            if (Farm.Logic.IsCollidingWithOtherBuildings(kind, new Vector2(x, 0)))
                throw new PlaytestException($"the full farm has no room for {kind.title}");
            Put(player, kind, x);
        }
        Farm.UI.Refresh();

        static float WidthOf(BuildingData kind) => kind.Prefab!.Model.Get<StagePropBuilding>()!.Viewer.BodyWidth;
    }

    static void Put(Player player, StagePropData kind, float x) =>
        Finish(player, Farm.Presenter.Creator.Create(kind, 1, new Vector2(x, 0)).WaitForFirst<StagePropBase>(Farm.StageCancellationToken));

    static void AddSlimes(Player player, int count)
    {
        var kinds = Farm.Data.MasterData.ActorData.SlimeDataList.Where(static slime => slime.ShouldPersist).ToArray();
        var rarities = Enum.GetValues<ERarity>();
        for (var i = Farm.Data.Actors.ActiveSlimeCount; i < count; i++)
        {
            var rarity = i % 3 == 0 ? rarities[i / 3 % rarities.Length] : ERarity.Common;
            Finish(player, Farm.Logic.TrySpawnSlime(kinds[5 * i % kinds.Length], rarity, FindPlace(), Vector2.One, isIntroduced: false));
        }
    }

    static Vector2 FindPlace() => new(
        Rng.Shared.Range(-HalfGround, HalfGround),
        Rng.Shared.Range(Yard.Around(Farm.Data.Contents.Context.StageGroundSize).LawnEnd, 0));

    /// <summary>Lets the game go on until it has done something.</summary>
    static void Finish(Player player, Task task)
    {
        if (!player.WaitUntil(() => task.IsCompleted) || !task.IsCompletedSuccessfully)
            throw new PlaytestException($"the farm cannot be filled: {task.Exception?.InnerException}");
    }
}
