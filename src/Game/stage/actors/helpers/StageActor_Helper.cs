namespace SlimeFarm;

/// <summary>
/// Somebody who helps on the farm and needs no care: neither food nor moods. It lives in its home as long as that stands, and without one
/// as long as it was called for.
/// </summary>
public abstract class StageActor_Helper : StageActorBase
{
    /// <summary>Game seconds that it stays when its home is taken away: a home that is only moved loses nobody.</summary>
    const float Farewell = 60;

    /// <summary>Game seconds that it was called for.</summary>
    public float RemainLifeTime { get; private set; } = 1;

    protected abstract EBuildingType Home { get; }

    public void AddLife(float seconds) => RemainLifeTime += seconds;

    /// <summary>The home that stands; none for a guest.</summary>
    public StagePropBuilding? FindHome() => Props.TryGet(Home, out var homes) ? homes.FirstOrDefault(static home => home.IsInstalled) : null;

    /// <summary>From now on it does what the player wants of it, whenever he changes his mind.</summary>
    public void Follow(Data_BuildingHelperHome orders) => BehaviorAI.Permission = orders.Allows;

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        Status.Stats.Get(EStatusType.Intelligence)!.SetStatus(1);
    }

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        BuffController.Update(deltaTime);
        BehaviorAI.OnTickSec(deltaTime);
        if (FindHome() != null)
            RemainLifeTime = Math.Max(RemainLifeTime, Farewell);
        else if ((RemainLifeTime -= deltaTime) <= 0)
            Despawn();
    }

    /// <summary>There is no card of it to read.</summary>
    public override void OnDoubleClick(bool leftControl) { }

    public override void GetDataForRestore(StageObjectRestoreDataBase? data)
    {
        base.GetDataForRestore(data);
        if (data is StageActorRestoreData actor)
            actor.Payload = new StageActor_HelperContext { RemainLifeTime = RemainLifeTime };
    }

    public override void Restore(StageObjectRestoreDataBase? data)
    {
        base.Restore(data);
        if (data is StageActorRestoreData { Payload: StageActor_HelperContext context })
            RemainLifeTime = context.RemainLifeTime;
    }
}

/// <summary>What a helper saves of its own.</summary>
[SaveName("Helper")]
public sealed class StageActor_HelperContext
{
    public float RemainLifeTime { get; set; }
}
