namespace SlimeFarm.Game.Tests.Rules;

/// <summary>
/// A whole farm in play with a farm house, a windmill and a little content, but without pictures. A test that asks the game for something
/// between two frames enters the loop first, with <see cref="FrameLoop.Enter"/>.
/// </summary>
class PlayedFarm
{
    readonly ManagerStage _stages;

    public PlayedFarm(Action? beforeStart = null)
    {
        WholeGame.StartWith(Content());
        RegisterTemplates();
        _stages = Services.Get<ManagerStage>();
        beforeStart?.Invoke();
        Enter();
        Rng.Seed(1); // what a farm draws while it is set up must not decide the tests
    }

    public static FoodData Carrot { get; } = new()
    {
        guid = "carrot", title = "Carrot", ItemType = EItemType.Food_Carrot, nutrition = 20, StoreBuildingType = EBuildingType.Windmill,
        PricePurchase = { [EItemType.Gem] = 40 },
    };

    public static SlimeData Grown { get; } = NewKind("Grown", null);

    public static SlimeData Baby { get; } = NewKind("Baby", Grown);

    public GameStage Stage { get; private set; } = null!;

    public GameStageLogic Logic => Stage.Logic;

    public GameStageDataPlayerContext Player => Stage.Data.Player.Context;

    /// <summary>Enters the farm of the first slot, a new one the first time. Its player needs no lessons.</summary>
    public void Enter()
    {
        _stages.SetSaveSlot(0);
        Do(() => _ = _stages.CreateStage());
        Assert.True(_stages.TryGetCurrent(out var stage));
        Stage = stage;
        PassUntil(() => Stage.CanSaveCurrentState() || Services.Get<ManagerUI>().IsShow(EUIPanel.CutScene));
        if (Stage.CanSaveCurrentState())
            return;
        Do(Logic.TutorialSkip);
        Services.Get<ManagerUI>().HideUI(EUIPanel.CutScene);
        PassUntil(Stage.CanSaveCurrentState);
    }

    /// <summary>Saves the farm, leaves it and comes back.</summary>
    public void ComeBack()
    {
        Assert.True(Finish(() => Stage.Save(notiToUser: false)));
        Do(Stage.DestroyStage);
        Enter();
    }

    /// <summary>A slime that thinks of nothing.</summary>
    public virtual StageActor_Slime AddSlime(SlimeData? kind = null, float x = 0) =>
        Finish(() => Logic.TrySpawnSlime(kind ?? Baby, ERarity.Common, new Vector2(x, 0), Vector2.One))!;

    public StagePropFood AddFood(float x) =>
        Finish(() => Stage.Presenter.Creator.Create(Carrot, 1, new Vector2(x, 0)).WaitForFirst<StagePropFood>(default))!;

    public int[] GemPiles() => [.. Stage.Data.Props.GetPropsOfType<StagePropETC_Gem>().Select(gem => gem.GemCount)];

    /// <summary>For <c>beforeStart</c>: more content, and buildings that stand on a new farm side by side, from 1 on.</summary>
    public static void AddContent(EBuildingType[] buildings, params Record[] records)
    {
        var known = Services.Get<MasterData>().Database.GetDataList<Record>();
        BuildingData[] made = [.. buildings.Select(NewBuilding)];
        known.OfType<StageDefinitionData>().First().InitialObjects.AddRange(
            made.Select(static (data, i) => new InitialObject { ObjectData = data, LocalPosition = new(1 + i, 0, 0) }));
        Services.Add(new MasterData(new GameDatabase([.. known, .. made, .. records])));
    }

    public StagePropBuilding Find(EBuildingType type) =>
        Stage.Data.Props.TryGetFirst(type, out var building) ? building : throw new InvalidOperationException($"no {type}");

    /// <summary>The card of the first slime comes when the player's hand has rested, and would cover what a test looks at.</summary>
    public static void PutCardAway()
    {
        var panels = Services.Get<ManagerUI>();
        PassUntil(() => panels.IsShow(EUIPanel.StageActorSlimeNew));
        panels.HideUI(EUIPanel.StageActorSlimeNew);
        Pass(0.5f);
    }

    public static void Pass(float seconds)
    {
        for (var time = 0f; time < seconds; time += 0.05f)
            FrameLoop.Step(0.05f);
    }

    public static void Press(Key key)
    {
        Input.FeedKey(key, true);
        Pass(0.05f);
        Input.FeedKey(key, false);
        Pass(0.3f);
    }

    /// <summary>Presses the buttons of these names, each when the one before has had its effect.</summary>
    public static void Click(params string[] names)
    {
        foreach (var name in names)
        {
            ((Pressable)Ui.Find(name)!).Click();
            Pass(0.3f);
        }
    }

    public static void PassUntil(Func<bool> condition)
    {
        for (var i = 0; i < 1000 && !condition(); i++)
            FrameLoop.Step(0.05f);
        Assert.True(condition());
    }

    /// <summary>Does something as the game would.</summary>
    public static void Do(Action action)
    {
        using (FrameLoop.Enter())
            action();
    }

    /// <summary>Lets an actor carry out a command to its end.</summary>
    public static T Do<T>(StageActorBase actor, T command) where T : IStageCommand
    {
        actor.CommandRunner.Enqueue(command);
        PassUntil(() => actor.CommandRunner.IsIdle);
        return command;
    }

    /// <summary>Starts something as the game would, and lets time pass until it is done.</summary>
    public static T Finish<T>(Func<Task<T>> start)
    {
        using var loop = FrameLoop.Enter();
        return Finish(start());
    }

    public static T Finish<T>(Task<T> task)
    {
        PassUntil(() => task.IsCompleted);
        return task.Result;
    }

    static void RegisterTemplates()
    {
        Templates.Clear();
        BuildingTemplate.Register();
        PropTemplates.Register();
        Templates.Register<NpcData>(static data => new Template(data.title, thing =>
        {
            var viewer = StageObjectSpriteViewer.Build(thing, null);
            thing.Add<StageObjectBase>(data.title == "RobotCleaner"
                ? new StageActor_RobotCleaner { Viewer = viewer, EmojiController = EmojiController.Build(viewer) }
                : new StageActor_NpcHappy { Viewer = viewer, EmojiController = EmojiController.Build(viewer) });
        }));
        Templates.Register<SlimeData>(_ => new Template("Slime", static thing =>
        {
            var viewer = StageObjectSpriteViewer.Build(thing, null, hasBack: true);
            thing.Add(new StageActor_Slime { Viewer = viewer, EmojiController = EmojiController.Build(viewer) });
        }));
    }

    static Record[] Content()
    {
        var house = NewBuilding(EBuildingType.FarmHouse);
        var windmill = NewBuilding(EBuildingType.Windmill);
        return
        [
            new PlayerData { name = "Default", guid = "player", Inventory = { [EItemType.Gem] = 100 } },
            new StageEnv { name = "Default", guid = "env", DayTimeSeconds = 600, FullnessCurve = { [0] = 1, [1] = 1 } },
            new BuffData { name = "MovingSpeedX2", guid = "speed", ContentModifiers = { ["MoveSpeed"] = 2 } },
            new SlimeManners { name = "Default", guid = "manners" },
            new BuildingEnv
            {
                name = "Default", guid = "buildings", SlimeLimitByFarmLevel = { [1] = 5 }, FenceCosts = { [5] = 30, [7] = 50 },
            },
            new GachaRatioData { name = "Default", guid = "gacha", SlimeTrapGachaRatio = { [Baby] = 1 } },
            new StageDefinitionData
            {
                name = "Default", guid = "stage", GroundSize = 5, GroundSizeMax = 8,
                InitialObjects = [new() { ObjectData = house }, new() { ObjectData = windmill, LocalPosition = new(-1, 0, 0) }],
            },
            new EtcData { guid = "gem", title = "Gem", ItemType = EItemType.Gem, Pickupable = true },
            new EtcData { guid = "dust", title = "Dust", ItemType = EItemType.ETC_Dust },
            NewHelper("Happy"), NewHelper("Buddy"), NewHelper("RobotCleaner"),
            house, windmill, NewBuilding(EBuildingType.Fence), NewBuilding(EBuildingType.HappyHouse), Carrot, Baby, Grown,
        ];
    }

    static BuildingData NewBuilding(EBuildingType kind) =>
        new() { guid = kind.ToString(), title = kind.ToString(), eBuildingType = kind, ShouldPersist = kind != EBuildingType.Fence };

    /// <summary>It waits for orders.</summary>
    static NpcData NewHelper(string name) => new() { guid = name, title = name, BehaviorSpeed = { [EBehaviorType.Move] = 1 } };

    static SlimeData NewKind(string name, SlimeData? next) => new()
    {
        guid = name,
        title = name,
        ObjectName = name,
        EvolveData = next,
        EvolveExpMax = 100,
        MutateRatio = 0,
        PriceSell = { [EItemType.Gem] = 10 },
        InitialStat =
            { [EStatusType.Level] = 1, [EStatusType.GrowUpRemains] = 1e6f, [EStatusType.Fullness] = 50, [EStatusType.Energy] = 80 },
        BehaviorSpeed = { [EBehaviorType.Move] = 1 },
    };
}
