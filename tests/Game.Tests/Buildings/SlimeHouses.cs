using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>A farm in play on which one building for slimes of each kind can be put up.</summary>
sealed class SlimeHouses() : PlayedFarm(AddContent)
{
    public static FoodData Baguette { get; } = new()
    {
        guid = "baguette", title = "Baguette", ItemType = EItemType.Food_Baguette, StoreBuildingType = EBuildingType.Restaurant,
        AttractTime = 240,
    };

    /// <summary>The grown-up of another family, with as many stars.</summary>
    public static SlimeData Stranger { get; } = NewKind("Stranger", 1, null);

    public static SlimeData Adult { get; } = NewKind("Adult", 2, null);

    /// <summary>All that can come out of two grown-ups with one star.</summary>
    public static SlimeData Child { get; } = NewKind("Child", 2, Adult);

    public GameStageDataContent Contents => Stage.Data.Contents.Context;

    public GameItemInventory Purse => Player.Inventory;

    public List<StageActor_Slime> Slimes => [.. Stage.Data.Actors.Slimes];

    public override StageActor_Slime AddSlime(SlimeData? kind = null, float x = 0)
    {
        var slime = base.AddSlime(kind, x);
        Pass(1);
        slime.BehaviorAI.StopAI();
        return slime;
    }

    /// <summary>Lets a slime do something, and walk for it.</summary>
    public static void Order(StageActor_Slime slime, IStageCommand command)
    {
        slime.BehaviorAI.StartAI();
        slime.CommandRunner.Enqueue(command);
    }

    public StagePropBuilding Build(EBuildingType type, float x = 1)
    {
        Assert.True(Stage.Data.MasterData.PropData.TryGetBuildingData(type, 1, out var data));
        return Finish(() =>
            Stage.Presenter.Creator.Create(data, 1, new Vector2(x, 0)).WaitForFirst<StagePropBuilding>(default))!;
    }

    public StageActor_Slime? Find(int slimeId) => Stage.Data.Actors.Get(slimeId) as StageActor_Slime;

    static void AddContent()
    {
        EBuildingType[] kinds =
        [
            EBuildingType.LogBench, EBuildingType.Playground, EBuildingType.SlimeTrap, EBuildingType.SlimeMerge, EBuildingType.Campfire,
            EBuildingType.CropsStand, EBuildingType.Restaurant, EBuildingType.FloweryPath, EBuildingType.Fountain, EBuildingType.Luminarie,
            EBuildingType.SlimeBungalow,
        ];
        var known = Services.Get<MasterData>().Database.GetDataList<Record>();
        foreach (var chances in known.OfType<GachaRatioData>())
            chances.MergeGemsRequired = new() { [1] = 30, [2] = 40 };
        foreach (var definition in known.OfType<StageDefinitionData>())
            (definition.BungalowSeatCount, definition.BungalowSeatCountMax) = (1, 3);
        foreach (var costs in known.OfType<BuildingEnv>())
            costs.BungalowSeatCosts = new() { [2] = 60 };
        var butterfly = new NpcData { guid = "butterfly", title = "Butterfly1", name = "Butterfly1", ShouldPersist = false };
        Templates.Register(butterfly, new Template("Butterfly", static thing =>
            thing.Add(new StageActor_ButterflyOfFlowers { Viewer = StageObjectSpriteViewer.Build(thing, null) })));
        Services.Add(new MasterData(new GameDatabase(
        [
            .. known, .. kinds.Select(NewBuilding), Baguette, Stranger, Child, Adult, butterfly,
            new BuffData { guid = "fire", title = "Campfire", name = "Campfire" },
            new BuffData { guid = "flowers", title = "FloweryPath", ApplyInterval = 10, ApplyRadius = 1, Duration = 5 },
            new BuffData { guid = "bath", title = "Fountain", ApplyInterval = 10, Duration = 5, TargetType = EBuffTargetType.Custom },
            new BuffData { guid = "lights", title = "Luminarie", ApplyInterval = 10, ApplyRadius = 9, Duration = 5 },
        ])));
    }

    static BuildingData NewBuilding(EBuildingType type)
    {
        var data = new BuildingData { guid = type.ToString(), title = type.ToString(), eBuildingType = type };
        if (type == EBuildingType.Playground)
            Templates.Register(data, new Template("Playground", static thing => BuildWithSeats(thing, StagePropBuilding_Playground.Build)));
        if (type == EBuildingType.Fountain)
            Templates.Register(data, new Template("Fountain", static thing => BuildWithSeats(thing, StagePropBuilding_Fountain.Build)));
        return data;
    }

    /// <summary>With seats at its left end, above and at its right end.</summary>
    static void BuildWithSeats(SceneObject thing, Action<SceneObject, StageObjectSpriteViewer> build)
    {
        var viewer = StageObjectSpriteViewer.Build(thing, null);
        thing.Add(new StagePropBuilding { Viewer = viewer });
        build(thing, viewer);
        foreach (var (i, place) in new Vector2[] { new(-0.4f, 0), new(0, 0.4f), new(0.4f, 0) }.Index())
            new SceneObject($"seat-{i}", viewer.Renderer.Object).Transform.LocalPosition = place;
    }

    static SlimeData NewKind(string name, int stars, SlimeData? next) => new()
    {
        guid = name, title = name, ObjectName = name, StarGrade = stars, EvolveData = next, MutateRatio = 0,
        PriceSell = { [EItemType.Gem] = 10 },
        InitialStat = { [EStatusType.Level] = 1, [EStatusType.GrowUpRemains] = 1e6f, [EStatusType.Energy] = 80 },
        BehaviorSpeed = { [EBehaviorType.Move] = 1 },
    };
}
