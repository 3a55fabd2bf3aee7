namespace SlimeFarm;

/// <summary>Everybody who lives on the farm: a stage object with a mind, a metabolism, moods, pockets and legs.</summary>
public abstract class StageActorBase : StageObjectBase
{
    /// <summary>How far before a building its guests land.</summary>
    const float BeforeFoot = 0.15f;

    const float SlowestWalk = 0.2f, FastestWalk = 3;

    /// <summary>For who has no speed at all in its record.</summary>
    const float UsualSpeed = 0.4f;

    protected StageActorBase() => FSMBehavior = new StageActorBehaviorFSM(this);

    /// <summary>What it is doing.</summary>
    public StageActorBehaviorFSM FSMBehavior { get; }

    public StageActorHealthFSM FSMHealth { get; } = new();

    public StageActorBehaviorAI BehaviorAI { get; private set; } = null!;

    /// <summary>How it deals with things and others.</summary>
    public StageActorInteraction Interaction { get; protected set; } = null!;

    /// <summary>What it carries.</summary>
    public override StageActorInventory Inventory { get; } = new();

    public StageActorNavAgent NavAgent { get; private set; } = null!;

    /// <summary>The building on whose seat or roof it is; none on the ground. Only this tells a height from a depth.</summary>
    public StagePropBuilding? Perch
    {
        get => field.IsAlive() ? field : null;
        set;
    }

    public StageActorStatus Status { get; private set; } = null!;

    StageActorData ActorData => (StageActorData)Data;

    public override void OnSpawn()
    {
        base.OnSpawn();
        SetEventHandler(new StageActorEventHandler(this));
    }

    /// <summary>The ground below its feet, in its own frame: before the building that it is on, or where it stands.</summary>
    public Vector2 GetGroundBelow()
    {
        var place = Perch is { } building
            ? GetLocalPosition() with { Y = building.RootTransform.LocalPosition.Y - BeforeFoot } : GetLocalPosition();
        return RootTransform.ToLocal(RootObj.NavMap.Clamp(RootTransform.ToWorld(place)));
    }

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
        SetWorldPosition(root.NavMap.Clamp(GetWorldPosition()));
        Status = new StageActorStatus(this, ActorData, ENV);
        BehaviorAI = new StageActorBehaviorAI(this, ActorData);
        NavAgent = new StageActorNavAgent(this, ActorData, root.NavMap);
        Interaction = new StageActorInteraction(this);
    }

    /// <summary>From here on it lives. Who wants its mind to rest stops it afterwards.</summary>
    public override void Ready()
    {
        base.Ready();
        BehaviorAI.StartAI();
        FSMBehavior.Enter(EBehaviorType.Idle);
    }

    /// <summary>Ten times a game second.</summary>
    public void On10TickInOneSecond(float deltaTime)
    {
        CommandRunner.Tick(deltaTime);
        NavAgent.UpdateRhythmicMovement(deltaTime);
    }

    /// <summary>Once a game second.</summary>
    public virtual void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        BehaviorAI.OnTickSec(deltaTime);
        Status.UpdateStatus(deltaTime, FSMBehavior.GetCurrentBehaviorType(), FSMHealth.GetCurrentHealthType());
    }

    public override bool HasNaviPath() => NavAgent.IsMoving;

    /// <summary>How fast it does what it has in mind: by its kind, its energy and its buffs.</summary>
    public override float GetSpeedByBehaviorType()
    {
        if (!TryGetBehaviorSpeed(out var speed))
            return UsualSpeed;
        var byEnergy = ENV.GetSlimeMoveSpeedRatioByEnergy(Status.GetStatWithBuffs(EStatusType.Energy));
        return Math.Clamp(BuffController.GetTotalContentModifier("MoveSpeed") * byEnergy * speed, SlowestWalk, FastestWalk);
    }

    /// <summary>The part of the day on its farm.</summary>
    public EDayPhase GetDayPhase() => RootObj.GameStageData.Player.Context.InGameTime.GetPhase();

    public override void OnMouseEnter()
    {
        if (!IsInsideViewportMask())
            return;
        base.OnMouseEnter();
        WorldMessageBroker.Publish(new StageObjectMouseEnter(this));
    }

    public override void OnMouseExit()
    {
        if (!IsInsideViewportMask())
            return;
        base.OnMouseExit();
        WorldMessageBroker.Publish(new StageObjectMouseExit(this));
    }

    public override void OnMouseRightUp() => OnDoubleClick(leftControl: false);

    public override void OnDoubleClick(bool leftControl)
    {
        if (IsInsideViewportMask())
            WorldMessageBroker.Publish(new ShowStageActorStat(this, UseAnotherWindow: false));
    }

    public override void GetDataForRestore(StageObjectRestoreDataBase? data)
    {
        if (data is StageActorRestoreData actor)
        {
            Viewer.GetDataForRestore(actor);
            Status.GetDataForRestore(actor);
            BehaviorAI.GetDataForRestore(actor);
            Inventory.GetDataForRestore(actor);
        }
        base.GetDataForRestore(data);
    }

    public override void Restore(StageObjectRestoreDataBase? data)
    {
        base.Restore(data);
        if (data is not StageActorRestoreData actor)
            return;
        if (!RootObj.NavMap.Contains(GetWorldPosition()))
            SetWorldPosition(RootObj.NavMap.Clamp(GetWorldPosition())); // who slept on a roof wakes up at its foot
        Viewer.Restore(actor);
        Status.Restore(actor);
        BehaviorAI.Restore(actor);
        Inventory.Restore(actor);
    }

    protected override void OnCommandBegin(IStageCommand cmd, float time)
    {
        if (BehaviorAI.CurrentPlan is { plan: var plan })
            ApplyPlan(plan.MoodChangesOnBegin, plan.StatChangesOnBegin);
        Status.OnCommandBegin(BehaviorAI.GetBehaviorType(cmd));
    }

    protected override void OnCommandSuccess(IStageCommand cmd, float time)
    {
        if (BehaviorAI.CurrentPlan is { plan: var plan })
            ApplyPlan(plan.MoodChangesOnSuccess, plan.StatChangesOnSuccess);
        Status.OnCommandSuccess(BehaviorAI.GetBehaviorType(cmd));
        BehaviorAI.OnCommandSuccess();
    }

    protected override void OnCommandCancelled(IStageCommand cmd, float time)
    {
        if (BehaviorAI.CurrentPlan is { plan: var plan })
            ApplyPlan(plan.MoodChangesOnCancelled, plan.StatChangesOnCancelled);
        Status.OnCommandCancelled(BehaviorAI.GetBehaviorType(cmd));
        BehaviorAI.OnCommandCancelled();
    }

    protected override void OnCommandFailed(IStageCommand cmd, float time)
    {
        if (BehaviorAI.CurrentPlan is { plan: var plan })
            ApplyPlan(plan.MoodChangesOnFailed, plan.StatChangesOnFailed);
        Status.OnCommandFailed(BehaviorAI.GetBehaviorType(cmd));
    }

    void ApplyPlan(List<MoodChange> moods, List<StatChange> stats)
    {
        Status.Mood.ApplyChange(moods);
        Status.Stats.ApplyChange(stats);
    }

    /// <summary>The plan in its mind counts first, then what it is doing, then its walk.</summary>
    bool TryGetBehaviorSpeed(out float speed)
    {
        var speeds = ActorData.BehaviorSpeed;
        speed = 0;
        return (BehaviorAI.CurrentPlan is { plan: var plan } && speeds.TryGetValue(plan.targetEBehavior, out speed))
            || speeds.TryGetValue(FSMBehavior.GetCurrentBehaviorType(), out speed)
            || speeds.TryGetValue(EBehaviorType.Move, out speed);
    }
}
