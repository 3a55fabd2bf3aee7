namespace SlimeFarm;

/// <summary>
/// Walks to the merge machine and takes its place on one side. Nothing talks a slime out of it: a cancelled walk begins anew.
/// </summary>
public sealed class SlimeMergeCommand : CompositeCommand
{
    const float Hurry = 2;
    const float BesideTheMachine = 0.25f;

    readonly Data_BuildingSlimeMerge? _mergeData;
    StagePropBuilding? _machine;

    public SlimeMergeCommand(Data_BuildingSlimeMerge mergeData) => _mergeData = mergeData;

    /// <summary>From a save: the machine calls its slimes again.</summary>
    public SlimeMergeCommand() => State = EStageCommandState.Failed;

    bool IsLeft => _mergeData!.LeftSlimeId == Actor.InstanceID;

    public override void Cancel()
    {
        if (State == EStageCommandState.Running)
            Restart();
    }

    protected override void Begin()
    {
        _machine = null;
        FindBuilding(EBuildingType.SlimeMerge, TakePlace);
    }

    protected override void Watch()
    {
        if (_machine is { IsInstalled: false })
            Cancel();
    }

    protected override void OnStepBegin(IStageCommand step)
    {
        if (step is MoveToPositionCommand)
            ShowEmote(EBehaviorType.BuffReceived);
    }

    /// <summary>Without a machine there is nothing to wait for.</summary>
    protected override void OnStepFailed(IStageCommand step)
    {
        if (step is FindObjectCommand<StagePropBuilding>)
            End(EStageCommandState.Success);
        else
            Restart();
    }

    /// <summary>It keeps its place until the machine takes over, or has given up.</summary>
    protected override void OnStepsDone(float deltaTime)
    {
        if (_mergeData!.State != Data_BuildingSlimeMerge.ESlimeMergeState.Ready)
            End(EStageCommandState.Success);
    }

    void TakePlace(StagePropBuilding machine)
    {
        _machine = machine;
        var place = machine.GetPlaceInYard().OffsetX(IsLeft ? -BesideTheMachine : BesideTheMachine);
        Steps.Enqueue(new MoveToPositionCommand(place, useExactlyPosition: true) { Pace = Hurry });
        Steps.Enqueue(new CheckDistanceToObjectCommand(machine, Actor.GetInteractRange()));
        Steps.Enqueue(new CallbackCommand(ReportReady));
    }

    void ReportReady()
    {
        if (IsLeft)
            _mergeData!.LeftSlimeReady = true;
        else
            _mergeData!.RightSlimeReady = true;
        Actor.Viewer.SetDirection(isRight: IsLeft);
        ShowEmote(EBehaviorType.CarryCropToWindmill);
    }

    void ShowEmote(EBehaviorType type)
    {
        Actor.Interaction.HideEmoji();
        Actor.Interaction.ShowEmote(type);
    }
}
