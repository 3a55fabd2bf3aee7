namespace SlimeFarm.Game.Tests.Actors;

/// <summary>A yard of bare ground for actors without pictures; time passes only when it is told to.</summary>
sealed class ActorYard
{
    public const float HalfWidth = 4;

    readonly SceneObject _container = new("Container");
    readonly NavMap _map = new();
    readonly GameStageData _data;

    public ActorYard(StageEnv? env = null)
    {
        Env = env ?? new StageEnv();
        (Env.name, Env.guid) = ("Default", "env");
        var manners = new SlimeManners { name = "Default", guid = "manners", PauseBefore = { [EBehaviorType.Idle] = new Pause(1, 1) } };
        WholeGame.StartWith(Env, manners);
        Templates.Clear();
        _data = new GameStageData(null!, Services.Get<MasterData>());
        _map.Lay(Vector2.Zero, new Vector2(HalfWidth, 0.1f));
        Templates.Register<NpcData>(_ => new Template("Actor", static thing =>
            thing.Add(new TestActor { Viewer = StageObjectSpriteViewer.Build(thing, null) })));
        Templates.Register<BuildingData>(_ => new Template("Building", static thing =>
            thing.Add(new StagePropBuilding { Viewer = StageObjectSpriteViewer.Build(thing, null) })));
    }

    public StageEnv Env { get; }

    public TestActor Create(NpcData? data = null, Vector2 at = default) => Create<TestActor>(data ?? new NpcData(), at);

    /// <summary>An actor of any kind whose template is registered, as it was saved.</summary>
    public T Create<T>(StageActorData data, Vector2 at = default, StageActorRestoreData? saved = null) where T : StageActorBase
    {
        var root = _data.Actors.Create(data, _container.Transform, _map, at, Vector2.One)!;
        if (saved != null)
            root.Restore(saved);
        FrameLoop.Step(0.01f);
        FrameLoop.Step(0.01f);
        return (T)root.ObjectBase!;
    }

    /// <summary>A thing without a picture.</summary>
    public T Put<T>(StagePropData data, Vector2 at) where T : StagePropBase
    {
        var root = _data.Props.Create(data, _container.Transform, _map, at)!;
        FrameLoop.Step(0.01f);
        FrameLoop.Step(0.01f);
        return (T)root.ObjectBase!;
    }

    /// <summary>Ten steps of the body and the frames between them, then one of the mind.</summary>
    public static void Live(StageActorBase actor, int seconds = 1)
    {
        for (var i = 0; i < seconds; i++)
        {
            Walk(actor, 1);
            actor.OnTickSec_ForSlowUpdate(1);
        }
    }

    /// <summary>The mind rests.</summary>
    public static void Walk(StageActorBase actor, float seconds)
    {
        for (var time = 0f; time < seconds; time += 0.1f)
        {
            actor.On10TickInOneSecond(0.1f);
            FrameLoop.Step(0.1f);
        }
    }
}

sealed class TestActor : StageActorBase;
