using R3;
using SlimeFarm.Game.Tests.Actors;

namespace SlimeFarm.Game.Tests.Slimes;

/// <summary>A yard for slimes without pictures that notes what they tell the farm.</summary>
sealed class SlimeYard
{
    readonly ActorYard _yard = new(new StageEnv { SlimeLeaveScore = { LeaveScoreLimit = 10 } });

    public SlimeYard()
    {
        Templates.Register<SlimeData>(_ => new Template("Slime", static thing =>
        {
            var viewer = StageObjectSpriteViewer.Build(thing, null, hasBack: true);
            thing.Add(new StageActor_Slime { Viewer = viewer, EmojiController = EmojiController.Build(viewer) });
        }));
    }

    /// <summary>Two gems a second as long as it isn't happy, ten at most; a level takes 45 seconds.</summary>
    public static SlimeData NewKind => new()
    {
        ProduceAmountPerSecond = 4,
        ProduceStorageMax = 10,
        InitialStat = { [EStatusType.Level] = 1, [EStatusType.GrowUpRemains] = 45, [EStatusType.Fullness] = 50 },
    };

    public StageActor_Slime Create(SlimeData? kind = null, StageActor_SlimeContext? saved = null, Vector2 at = default) =>
        _yard.Create<StageActor_Slime>(
            kind ?? NewKind, at, saved == null ? null : new StageActorRestoreData { InstanceId = 77, Payload = saved, LocalPosition = at });

    /// <summary>All messages of one kind from now on.</summary>
    public static List<T> Listen<T>()
    {
        var heard = new List<T>();
        WorldMessageBroker.Receive<T>().Subscribe(heard.Add);
        return heard;
    }

    public static void Pass(float seconds)
    {
        for (var time = 0f; time < seconds; time += 0.02f)
            FrameLoop.Step(0.02f);
    }
}
