namespace SlimeFarm;

/// <summary>Shows the small display beside an object; none hides it.</summary>
public sealed record ShowStageObjectHud(StageObjectBase? Actor);

/// <summary>Opens the page about an actor.</summary>
public sealed record ShowStageActorStat(StageActorBase Actor, bool UseAnotherWindow);

/// <summary>Asks the stage to create objects, reserved for <paramref name="Reserver"/>.</summary>
public sealed record StageObjectCreate(
    StageObjectData Data, int Count, Vector2 LocalPosition, StageObjectBase? Reserver = null, Action<StageObjectBase>? OnComplete = null);

/// <summary>Asks the stage to remove an object.</summary>
public sealed record StageObjectRemove(StageObjectBase StageObject);

/// <summary>The pointer has come onto an object.</summary>
public sealed record StageObjectMouseEnter(StageObjectBase Sender);

/// <summary>The pointer has left an object.</summary>
public sealed record StageObjectMouseExit(StageObjectBase Sender);

/// <summary>An actor was clicked.</summary>
public sealed record StageActorMouseUp(StageActorBase Actor);

/// <summary>A building was pressed.</summary>
public sealed record StagePropMouseDown(StagePropBase Prop);

/// <summary>A prop was clicked.</summary>
public sealed record StagePropMouseUp(StagePropBase Sender);

/// <summary>An actor can't get where it wants to go.</summary>
public sealed record StageActorNaviError(StageObjectBase Owner, Vector2 TargetWorldPosition);
