namespace SlimeFarm;

/// <summary>What an actor does to things and others when a command makes it touch them. Slimes and helpers have their own ways.</summary>
public class StageActorInteraction(StageActorBase owner)
{
    const float BiteSize = 0.2f;

    /// <summary>Share of the fullness from which an actor leaves the rest.</summary>
    public const float Sated = 0.98f;

    protected StageActorBase Owner => owner;

    protected StageActorStatus Status => owner.Status;

    /// <summary>A step of cleaning; only who has a brush gets on with it.</summary>
    public virtual void TryCleaningDust(StagePropBase prop, float deltaTime, out float progress) => progress = 0;

    /// <summary>A bite. The hungry take large ones, and who is quick on its feet eats quickly.</summary>
    public virtual bool TryEat(
        StagePropBase prop, float initialDataNutrition, ref float remainingNutrition, float nutritionMax, float deltaTime,
        out float progress)
    {
        progress = 0;
        if (!Status.Stats.TryGet(EStatusType.Fullness, out var fullness))
            return false;
        var howFull = Math.Clamp(Status.GetStatWithBuffs(EStatusType.Fullness) / fullness.Max, 0, 1);
        var bite = owner.ENV.FullnessCurve.Evaluate(howFull) * nutritionMax * BiteSize * deltaTime * owner.GetSpeedByBehaviorType();
        remainingNutrition -= bite;
        fullness.AdjustStatus(bite * Status.GetFullnessMultiple());
        progress = (initialDataNutrition - remainingNutrition) / initialDataNutrition;
        if (fullness.GetNormalized() > Sated)
            prop.Despawn();
        return true;
    }

    public virtual bool TryTakeItem(StagePropBase prop, EItemType itemType, int itemCount)
    {
        if (itemType == EItemType.None || itemCount <= 0)
            return false;
        owner.Inventory.AddItem(itemType, itemCount);
        return true;
    }

    public virtual void TryTalkWith(StageActorBase target) { }

    /// <param name="type">What its bubble tells.</param>
    /// <param name="isHeard">Whether it may cry for joy.</param>
    public virtual void ShowEmote(EBehaviorType type, bool isHeard = true) { }

    public virtual void HideEmoji() { }

    public virtual void TryEvolution() { }

    /// <summary>Flees from somebody, who holds it until the flight is over.</summary>
    public virtual void TrySurprise(StageActorBase other)
    {
        if (!owner.TryReserve(other))
            return;
        var (from, to) = (other.GetLocalPosition(), owner.GetLocalPosition());
        var away = from == to ? new Vector2(GameRandom.Direction1D(1), 0) : Vector2.Normalize(to - from);
        var refuge = from + away * Rng.Shared.Range(1f, 2f);
        ShowEmote(EBehaviorType.Die);
        owner.CommandRunner.Clear();
        var flight = new MoveToPositionCommand(refuge);
        owner.CommandRunner.Enqueue(flight);
        owner.CommandRunner.WhenOver(flight, () => owner.ClearReserveSafe(other));
    }
}
