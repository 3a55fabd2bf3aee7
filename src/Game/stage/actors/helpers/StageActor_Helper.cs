namespace SlimeFarm;

/// <summary>
/// Somebody who helps on the farm for as long as it was hired, and needs no care: neither food nor moods. While its house stands, it does
/// what the player has chosen there.
/// </summary>
public abstract class StageActor_Helper : StageActorBase
{
    StagePropBuilding? _home;

    /// <summary>Game seconds until it leaves.</summary>
    public float RemainLifeTime => SavedContext.RemainLifeTime;

    /// <summary>The bubble over its head.</summary>
    public required EmojiController EmojiController { get; init; }

    protected abstract EBuildingType Home { get; }

    protected abstract StageActor_HelperContext SavedContext { get; }

    public void AddLife(int seconds) => SavedContext.RemainLifeTime += seconds;

    /// <summary>Its house, if one stands.</summary>
    public StagePropBuilding? FindHome() => Props.FindStanding(Home);

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        Status.Stats.Get(EStatusType.Intelligence)!.SetStatus(1);
    }

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        LookForHome();
        UpdateBuffs(deltaTime);
        BehaviorAI.OnTickSec(deltaTime);
        if ((SavedContext.RemainLifeTime -= deltaTime) <= 0)
            Despawn();
    }

    /// <summary>There is no card of it to read.</summary>
    public override void OnDoubleClick(bool leftControl) { }

    public override void OnDespawn()
    {
        Follow(null);
        base.OnDespawn();
    }

    public override void GetDataForRestore(StageObjectRestoreDataBase? data)
    {
        base.GetDataForRestore(data);
        if (data is StageActorRestoreData actor)
            actor.Payload = SavedContext with { };
    }

    public override void Restore(StageObjectRestoreDataBase? data)
    {
        base.Restore(data);
        if (data is StageActorRestoreData { Payload: StageActor_HelperContext context })
            SavedContext.RemainLifeTime = context.RemainLifeTime;
    }

    /// <summary>Hears the record of this house from now on, and no other; without a house it follows all its plans.</summary>
    protected abstract void Follow(StagePropBuilding? home);

    /// <summary>Of its plans only these, in this order, as if it had never followed them.</summary>
    protected void KeepPlans(params IEnumerable<string> names)
    {
        var plans = BehaviorAI.GetOriginalPlans();
        BehaviorAI.SetPlans([.. names.Select(name => plans.Find(entry => entry.plan.name == name)).OfType<AIPlanRuntimeData>()]);
    }

    protected void KeepAllPlans() => BehaviorAI.SetPlans(BehaviorAI.GetOriginalPlans());

    void LookForHome()
    {
        var home = FindHome();
        if (home != _home)
            Follow(_home = home);
    }
}

/// <summary>What every helper saves. Version 1.0 saved nothing else, under this name.</summary>
[SaveName("Helper")]
public record StageActor_HelperContext
{
    /// <summary>Game seconds.</summary>
    public float RemainLifeTime { get; set; } = 1;
}
