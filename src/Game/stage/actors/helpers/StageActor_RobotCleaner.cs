namespace SlimeFarm;

/// <summary>The robot that sweeps the yard and brings lost gems home.</summary>
public sealed class StageActor_RobotCleaner : StageActor_Helper
{
    public enum EState { NpcStateNone, NpcStateInit, NpcStateNormal, NpcStateCleaning }

    /// <summary>What a robot saves.</summary>
    [SaveName("RobotCleaner")]
    public sealed record StageActor_RobotCleanerContext : StageActor_HelperContext
    {
        /// <summary>Game seconds for one pile.</summary>
        public float CleaningDurationMax { get; set; } = 3;

        public float CleaningDuration { get; set; }

        public bool IsCleaningComplete => CleaningDurationMax <= CleaningDuration;

        public float CleaningProgress => CleaningDuration / CleaningDurationMax;

        public void Reset() => CleaningDuration = 0;
    }

    Data_BuildingRobotCleaner? _orders;

    public StageActor_RobotCleanerContext Context { get; set; } = new();

    public EState State { get; private set; } = EState.NpcStateInit;

    protected override EBuildingType Home => EBuildingType.RobotCleaner;

    protected override StageActor_HelperContext SavedContext => Context;

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        Interaction = new StageActor_RobotCleanerInteraction(this);
        NavAgent.SetAgentDistance(0.01f, 0.01f, isOriginal: false);
        Viewer.EnableCollider(false); // it answers no click, and parks before the door of its house, which does
        State = EState.NpcStateNormal;
    }

    /// <summary>Begins with a pile, also in the middle of another.</summary>
    public void StartCleaning()
    {
        Context.Reset();
        State = EState.NpcStateCleaning;
    }

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (State == EState.NpcStateCleaning)
        {
            Context.CleaningDuration += deltaTime;
            if (Context.IsCleaningComplete)
                State = EState.NpcStateNormal;
        }
        base.OnTickSec_ForSlowUpdate(deltaTime);
    }

    /// <summary>It leaves with empty pockets.</summary>
    public override void Despawn()
    {
        this.TryTransferItemToPlayer();
        base.Despawn();
        State = EState.NpcStateNone;
    }

    public override void Restore(StageObjectRestoreDataBase? data)
    {
        base.Restore(data);
        if (data is StageActorRestoreData { Payload: StageActor_RobotCleanerContext context })
            Context = context;
    }

    /// <summary>It doesn't care who points at it.</summary>
    public override void ApplyOutlineEffect(bool show) { }

    protected override void Follow(StagePropBuilding? home)
    {
        _orders?.OnDataChanged -= ChangedBehavior;
        _orders = home == null ? null : GameStageDataContents.Context.RobotCleanerController.GetOrAddInstanceData(home.InstanceID);
        _orders?.OnDataChanged += ChangedBehavior;
        ChangedBehavior(_orders ?? new Data_BuildingRobotCleaner());
    }

    void ChangedBehavior(Data_BuildingRobotCleaner data)
    {
        if (data.IsTurnOn)
        {
            KeepAllPlans();
            return;
        }
        KeepPlans("RobotCleaner_ReturnHome");
        if (CommandRunner.CurrentCommand is ChoreCommand)
            CommandRunner.Clear(); // a round lasts as long as there are piles
    }
}
