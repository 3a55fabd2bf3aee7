namespace SlimeFarm;

/// <summary>An actor's body and heart: its stats, its moods, and what they allow it to do.</summary>
public sealed class StageActorStatus
{
    readonly StageActorBase _owner;
    EBehaviorType _behavior = EBehaviorType.Idle;
    float _fullnessMultiple = 1;

    public StageActorStatus(StageActorBase owner, StageActorData data, StageEnv env)
    {
        _owner = owner;
        Mood = new StageActorMoodController(data, env);
        Stats = new StageActorStatController(data, env);
        BehaviorEvaluator = new StageActorBehaviorCostEvaluator(this, env);
    }

    public StageActorMoodController Mood { get; }

    public StageActorStatController Stats { get; }

    public StageActorBehaviorCostEvaluator BehaviorEvaluator { get; }

    /// <summary>Factor on everything that it eats.</summary>
    public float GetFullnessMultiple() => _fullnessMultiple;

    public void SetFullnessMultiple(float multiple) => _fullnessMultiple = multiple;

    /// <summary>What it did in its last second.</summary>
    public EBehaviorType GetCurrentBehaviorType() => _behavior;

    /// <summary>Once a game second, right after the actor has made up its mind.</summary>
    public void UpdateStatus(float delta, EBehaviorType behavior, EHealthType health)
    {
        _behavior = behavior;
        _owner.UpdateBuffs(delta);
        Stats.Update(delta, behavior, health, Mood.GetDominant());
        Mood.Update(delta, behavior, health);
    }

    public bool CanPerformBehavior(EBehaviorType behavior, EHealthType health) => BehaviorEvaluator.CanPerform(behavior, health);

    public void ApplyBehaviorCost(EBehaviorType behavior) => BehaviorEvaluator.ApplyCost(behavior);

    /// <summary>The stat with all buffs, which may lift it over its bounds; 0 for a stat that the actor lacks.</summary>
    public float GetStatWithBuffs(EStatusType type) =>
        Stats.TryGet(type, out var unit) ? unit.Current + _owner.BuffController.GetTotalStatModifier(type) : 0;

    /// <summary>The mood with all buffs, 0 to 1.</summary>
    public float GetMoodWithBuffs(EMoodType mood) => Mood.GetWithBuffs(mood, _owner.BuffController);

    /// <summary>Draws how clever the actor is, once in its life. Most are clever enough.</summary>
    public void SetUpIntelligence()
    {
        if (Stats.TryGet(EStatusType.Intelligence, out var intelligence) && intelligence.IsEmpty)
            intelligence.SetStatus(DrawIntelligence());
    }

    /// <summary>The less clever it is, the more often it does things carelessly.</summary>
    public bool IsDoingStupidThing() => GetIntelligence() < Rng.Shared.Value;

    public float GetIntelligence() => Stats.Get(EStatusType.Intelligence)?.Current ?? 1;

    public void OnCommandBegin(EBehaviorType behavior) => Mood.OnCommandBegin(behavior);

    public void OnCommandSuccess(EBehaviorType behavior) => Mood.OnCommandSuccess(behavior);

    public void OnCommandCancelled(EBehaviorType behavior) => Mood.OnCommandCancelled(behavior);

    public void OnCommandFailed(EBehaviorType behavior) => Mood.OnCommandFailed(behavior);

    public void GetDataForRestore(StageActorRestoreData data)
    {
        Mood.GetDataForRestore(data);
        Stats.GetDataForRestore(data);
    }

    public void Restore(StageActorRestoreData data)
    {
        Mood.Restore(data);
        Stats.Restore(data);
    }

    static float DrawIntelligence()
    {
        foreach (var (chance, least) in (ReadOnlySpan<(float, float)>)[(0.1f, 0), (0.5f, 0.7f), (0.8f, 0.8f), (0.9f, 0.9f)])
        {
            if (Rng.Shared.Chance(chance))
                return Rng.Shared.Range(least, 1f);
        }
        return 1;
    }
}
