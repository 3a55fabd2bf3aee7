namespace SlimeFarm;

/// <summary>A slime becomes what it will be.</summary>
public sealed record StageSlimeEvolve(StageActor_Slime Parent);

/// <summary>Makes a slime do something, whatever it is doing.</summary>
public sealed record EnqueueCommandForce(
    StageActor_Slime Target, EBehaviorType BehaviorType, bool ClearBehavior, float Duration = float.MaxValue);

/// <summary>A slime has walked away for good.</summary>
public sealed record SlimeLeave(StageActor_Slime StageActorSlime);

/// <summary>A loaded slime was on its way out when the farm was saved.</summary>
public sealed record SlimeLeftMeanwhile(StageActor_Slime StageActorSlime);

/// <summary>A slime has grown.</summary>
public sealed record SlimeLevelUp(StageActor_Slime StageActorSlime, StatUnitFloat Level);

/// <summary>A slime is lifted by the pointer, or let go.</summary>
public sealed record SlimeDrag(bool IsDragging, StageActor_Slime? Slime = null);

/// <summary>A slime was let go on another one.</summary>
public sealed record SlimeDragMerge(StageActor_Slime? Slime = null);

/// <summary>The player opens a trap that has caught a slime.</summary>
public sealed record SlimeTrapCapturedSlime(string FoodID, Vector2 TrapLocalPosition, Vector2 TrapWorldPosition);

/// <summary>Something worth counting has happened.</summary>
public sealed record StatisticsUpdated(EStatisticsType Type, long AddValue, long NewValue = 0);
