using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>What the pointer looks like over the farm, and how the farm makes way for it.</summary>
public sealed partial class GameStageLogic
{
    const float HoverStart = 3.5f, HoverPeriod = 0.5f;

    /// <summary>A walk may end so far before its goal.</summary>
    const float Clearance = 0.05f;

    IDisposable? _disposableBuildingMouseOver;

    /// <summary>The view moves to an object: the pointer says nothing meanwhile.</summary>
    public bool IsScrollingToObjectCenter { get; private set; }

    public void StageObjectMouseEnter(StageObjectBase msgSender)
    {
        if (IsScrollingToObjectCenter)
            return;
        if (Managers.Cursor.CursorInteraction.IsClear)
            Managers.Cursor.SetCursorInteraction(EInteraction.PickNormal, null);
        var picture = GetCursorTypeForObject(msgSender);
        if (picture != EInteraction.PickNormal && !Managers.Cursor.IsWorking)
            Managers.Cursor.UpdateCursorSpriteOnly(picture);
        if (msgSender is StagePropBuilding building && Presenter.FSM.Is<GameStagePresenterFSM_100_Play>())
            BeginBuildingHover(building);
    }

    /// <summary>Something else may still lie under the pointer.</summary>
    public void StageObjectMouseExit(StageObjectBase msgSender)
    {
        if (IsScrollingToObjectCenter)
            return;
        EndBuildingHover();
        var left = FindTopMostUnderPointer(Data.Actors.GetAll()) ?? FindTopMostUnderPointer(Data.Props.GetAll());
        if (left != null)
            Managers.Cursor.UpdateCursorSpriteOnly(GetCursorTypeForObject(left));
        else if (!Managers.Cursor.IsWorking)
            Managers.Cursor.ClearCursorInteraction();
    }

    public void StagePropMouseDown(StagePropBase sender)
    {
        if (!IsScrollingToObjectCenter && Managers.Cursor.CursorInteraction.Type == EInteraction.PickNormal)
            Managers.Cursor.SetCursorInteraction(EInteraction.PickDown, null);
    }

    /// <summary>Brings an object into the middle of the view. The farm stands still until it is there.</summary>
    public void ScrollToStageObjectCenter(StageObjectBase stageObject, Action? onComplete = null)
    {
        if (IsScrollingToObjectCenter)
            return;
        IsScrollingToObjectCenter = true;
        Presenter.StopTimer();
        View.ScrollToStageObjectCenter(stageObject, Data.Contents.Context.StageGroundSize, () =>
        {
            Presenter.NavManager.RegenerateNavMap();
            Presenter.ResumeTimer();
            IsScrollingToObjectCenter = false;
            onComplete?.Invoke();
        });
    }

    static EInteraction GetCursorTypeForObject(StageObjectBase obj) => obj switch
    {
        StagePropCrop or StagePropFood or StagePropETC_Gem => EInteraction.ItemPickup,
        StageActor_Slime slime => slime.FSMBehavior.Is(EBehaviorType.Sleep) ? EInteraction.WakeUp : EInteraction.Petting,
        StagePropBuilding { BuildingType: EBuildingType.FarmHouse } => EInteraction.BuildingGoIn,
        StagePropBuilding { BuildingType: EBuildingType.FarmField } field => GetCursorTypeForField(field),
        StagePropBuilding => EInteraction.LookAt,
        _ => EInteraction.PickNormal,
    };

    /// <summary>What the field needs next.</summary>
    static EInteraction GetCursorTypeForField(StagePropBuilding building) => building.Get<StagePropBuilding_FarmField>()?.FarmField switch
    {
        null => EInteraction.PickNormal,
        { IsDone: true } => EInteraction.FarmHarvesting,
        var field when field.IsEmpty() => EInteraction.FarmPlanting,
        { IsWatered: false } => EInteraction.FarmWatering,
        _ => EInteraction.PickNormal,
    };

    static StageObjectBase? FindTopMostUnderPointer(IEnumerable<StageObjectBase> all) =>
        all.Where(static thing => thing.IsMouseOver()).MaxBy(static thing => thing.Viewer.SortingGroup.SortingOrder);

    void BeginBuildingHover(StagePropBuilding building)
    {
        EndBuildingHover();
        _disposableBuildingMouseOver = Clocks.Scaled.Every(HoverPeriod, () =>
        {
            if (building.IsValid && building.Object.Active)
                ClearViewOn(building);
            else
                EndBuildingHover();
        }, HoverStart);
    }

    void EndBuildingHover() => _disposableBuildingMouseOver?.Dispose();

    /// <summary>Slimes with time step out from before a building that the player looks at, so far that they are not asked again.</summary>
    void ClearViewOn(StagePropBuilding building)
    {
        var (place, width) = (building.GetPlaceInYard(), building.Viewer.BodyWidth);
        var inside = 0.8f * width;
        foreach (var slime in GetSlimesOnStage())
        {
            var way = slime.GetLocalPosition() - place;
            if (slime.Hold > EHold.Expected || !HasTimeToStepAside(slime) || way.Length() >= inside)
                continue;
            var aside = way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(way);
            var worthAStep = way.Length() + slime.NavAgent.StoppingDistance; // what is nearer counts as reached already
            var goal = Math.Max(Math.Max(inside, worthAStep) + Clearance, (width + slime.Viewer.BodyWidth) / 2);
            StepAside(slime, FindWayOut(slime, place, aside * goal));
        }
    }

    /// <summary>Where the yard ends, it goes to the other side.</summary>
    static Vector2 FindWayOut(StageActor_Slime slime, Vector2 from, Vector2 way)
    {
        foreach (var side in (ReadOnlySpan<Vector2>)[Vector2.One, new(1, -1), new(-1, 1), new(-1, -1)])
        {
            if (slime.NavAgent.NavMap.Contains(slime.ConvertLocalToWorld(from + way * side)))
                return from + way * side;
        }
        return from + way;
    }

    static bool HasTimeToStepAside(StageActor_Slime slime) =>
        slime.CommandRunner.CurrentCommand is IdleCommand or SleepCommand or SleepCommandForDuration or IdleLookAroundCommand
            or PlayDanceCommand or WaitCommand or TalkWithCommand or RecoveryCommand;

    static void StepAside(StageActor_Slime slime, Vector2 to)
    {
        IStageCommand[] steps =
        [
            new IntervalCommand(0, 0.6f), new MoveToPositionCommand(to, useExactlyPosition: true) { Pace = 2 }, new IntervalCommand(1),
        ];
        foreach (var step in steps)
            slime.CommandRunner.EnqueueEmergency(step);
    }
}
