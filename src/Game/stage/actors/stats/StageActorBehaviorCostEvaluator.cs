namespace SlimeFarm;

/// <summary>Whether an actor has the strength to begin something.</summary>
public sealed class StageActorBehaviorCostEvaluator(StageActorStatus status, StageEnv env)
{
    const float CostOfHunger = 1.5f;

    public bool CanPerform(EBehaviorType behavior, EHealthType health)
    {
        if (health is EHealthType.Dead or EHealthType.Critical)
            return false;
        if (health == EHealthType.SickSevere && behavior is EBehaviorType.Play or EBehaviorType.Evolve)
            return false;
        var change = GetCost(behavior);
        return change >= 0 || status.GetStatWithBuffs(EStatusType.Energy) >= -change;
    }

    public void ApplyCost(EBehaviorType behavior) => status.Stats.Get(EStatusType.Energy)?.AdjustStatus(GetCost(behavior));

    /// <summary>What beginning it does to the energy: below 0 it is an expense, larger for the hungry.</summary>
    public float GetCost(EBehaviorType behavior)
    {
        var change = env.GetStatCostByBehaviorBegin(behavior, EStatusType.Energy);
        return status.Stats.Get(EStatusType.Fullness) is { IsEmpty: true } ? change * CostOfHunger : change;
    }
}
