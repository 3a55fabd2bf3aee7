using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>
/// A behaviour made of smaller commands, which run one after another on a runner of its own. It has succeeded when none is left, and fails
/// with the first one that fails.
/// </summary>
public abstract class CompositeCommand : CommandBase, IPausableCommand
{
    /// <summary>Who does it; known from <see cref="Begin"/> on.</summary>
    protected StageActorBase Actor { get; private set; } = null!;

    /// <summary>In which of several ways it is done, as soon as that is settled.</summary>
    public Enum? Manner { get; protected set; }

    protected CommandRunner Steps { get; private set; } = null!;

    protected static SlimeManners Manners => Services.Get<MasterData>().DefaultSlimeManners;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (actor is not StageActorBase able)
        {
            Cancel();
            return;
        }
        if (State == EStageCommandState.None)
            Start(able);
        if (State == EStageCommandState.Running)
            Watch();
        if (State != EStageCommandState.Running)
            return;
        if (Steps.IsIdle)
            OnStepsDone(deltaTime);
        else
            Steps.Tick(deltaTime);
    }

    public override void Cancel() => End(EStageCommandState.Failed);

    public void OnPause()
    {
        if (State == EStageCommandState.Running)
            (Steps.CurrentCommand as IPausableCommand)?.OnPause();
    }

    /// <summary>The step that was under way looks again as it did when it began.</summary>
    public void OnResume()
    {
        if (State != EStageCommandState.Running || Steps.CurrentCommand is not { } step)
            return;
        (step as IPausableCommand)?.OnResume();
        OnStepBegin(step);
    }

    internal void HearBegin(IStageCommand step) => OnStepBegin(step);

    /// <summary>A step that is cancelled has failed as well: its target is gone.</summary>
    internal void HearEnd(IStageCommand step, bool hasSucceeded)
    {
        if (hasSucceeded)
            OnStepSuccess(step);
        else if (State == EStageCommandState.Running)
            OnStepFailed(step);
    }

    /// <summary>Enqueues the first steps. It may end the command already.</summary>
    protected abstract void Begin();

    /// <summary>Looks around before every step: what no longer makes sense is ended here.</summary>
    protected virtual void Watch() { }

    protected virtual void OnStepBegin(IStageCommand step) { }

    /// <summary>Further steps may be enqueued.</summary>
    protected virtual void OnStepSuccess(IStageCommand step) { }

    protected virtual void OnStepFailed(IStageCommand step) => Cancel();

    /// <summary>Nothing is left to do.</summary>
    protected virtual void OnStepsDone(float deltaTime) => End(EStageCommandState.Success);

    /// <summary>Gives back what the behaviour holds. The actor stands idle already.</summary>
    protected virtual void OnEnd(bool hasSucceeded) { }

    /// <summary>Looks for the nearest standing building of a kind, or the nearest that will do.</summary>
    protected void FindBuilding(EBuildingType type, Action<StagePropBuilding> onFound, Func<StagePropBuilding, bool>? willDo = null)
    {
        var option = new SearchOption<StagePropBuilding>
        {
            CustomFilter = one => one.BuildingType == type && one.IsInstalled && willDo?.Invoke(one) != false,
        };
        Steps.Enqueue(new FindObjectCommand<StagePropBuilding>(option, (nearest, _) => onFound(nearest)));
    }

    /// <summary>Walks up to an object, or to a place beside it, and makes sure that the actor can reach it from there.</summary>
    protected void EnqueueApproach(StageObjectBase target, float offsetX = 0, float? reach = null, float offsetY = 0)
    {
        var shortOf = new Vector2(offsetX, offsetY).Length() + Actor.NavAgent.StoppingDistance;
        Steps.Enqueue(new MoveToObjectCommand(target, offsetX, offsetY, useBuildingOffset: true));
        Steps.Enqueue(new CheckDistanceToObjectCommand(target, (reach ?? Actor.GetInteractRange()) + shortOf));
    }

    protected void End(EStageCommandState state)
    {
        if (State >= EStageCommandState.Success)
            return;
        var hasBegun = State == EStageCommandState.Running;
        State = state;
        if (!hasBegun)
            return;
        Steps.Clear();
        Actor.FSMBehavior.Enter(EBehaviorType.Idle); // steps may have played movements of their own
        OnEnd(state == EStageCommandState.Success);
    }

    /// <summary>Drops all steps and begins from the beginning with the next step.</summary>
    protected void Restart()
    {
        State = EStageCommandState.None;
        Steps.Clear();
    }

    void Start(StageActorBase actor)
    {
        State = EStageCommandState.Running;
        Actor = actor;
        Steps = new CommandRunner(actor, this);
        Begin();
    }
}
