namespace SlimeFarm;

/// <summary>
/// An actor's mind: once a game second it may choose one plan, the first that fits, and turn it into commands. It decides nothing until it
/// is started, while somebody has locked it, or while there is still something to do.
/// </summary>
public sealed partial class StageActorBehaviorAI(StageActorBase owner, StageActorData data)
{
    /// <summary>From so many plans under way on, minds become sluggish: the farm stays calm.</summary>
    const int MaxConcurrentActiveSlimes = 10;

    const float ChanceInACrowd = 0.05f;

    /// <summary>Plans chosen by all actors together, less the commands that have ended since.</summary>
    static int _activeSlimeCount;

    List<AIPlanRuntimeData> _plans = CreatePlans(data);
    float _currentTime;
    float _nextTickTime = Rng.Shared.Value;
    bool _isRunning;

    /// <summary>The last one chosen; it stays when its commands are done.</summary>
    public AIPlanRuntimeData? CurrentPlan { get; private set; }

    /// <summary>How firmly the one who has locked the mind holds the whole actor.</summary>
    public EHold Lock { get; private set; }

    public bool IsBehaviorLocked => Lock != EHold.None;

    /// <summary>Who has locked the mind last; it stays when it is free again.</summary>
    public string LockName { get; private set; } = "";

    /// <summary>Begins to decide, and lets the actor walk.</summary>
    public void StartAI()
    {
        _isRunning = true;
        owner.NavAgent.SetActive(true);
    }

    public void StopAI()
    {
        _isRunning = false;
        owner.NavAgent.SetActive(false);
    }

    /// <summary>Replaces any other lock.</summary>
    public void LockBehavior(string lockName, EHold hold = EHold.Absorbed) => (LockName, Lock) = (lockName, hold);

    public void UnlockBehavior() => Lock = EHold.None;

    /// <summary>Gives the mind back; false when it is free, or when somebody else has locked it since.</summary>
    public bool UnlockBehavior(string lockName)
    {
        if (!IsBehaviorLocked || !IsLockName(lockName))
            return false;
        UnlockBehavior();
        return true;
    }

    /// <summary>Whether the last lock was set under this name.</summary>
    public bool IsLockName(string lockName) => LockName == lockName;

    /// <summary>A game second passes.</summary>
    public void OnTickSec(float delta)
    {
        _currentTime += delta;
        if (_currentTime < _nextTickTime)
            return;
        _nextTickTime = _currentTime + 1;
        if (!_isRunning || IsBehaviorLocked || !owner.CommandRunner.IsIdle)
            return;
        if (_activeSlimeCount >= MaxConcurrentActiveSlimes && !IsStarving() && Rng.Shared.Value > ChanceInACrowd)
        {
            LookAbout();
            return;
        }
        foreach (var candidate in _plans)
        {
            if (!Evaluate(candidate))
                continue;
            Choose(candidate);
            return;
        }
    }

    /// <summary>Sets the actor to do something, after all else or at once.</summary>
    /// <param name="behavior">What to do.</param>
    /// <param name="duration">Game seconds of a sleep; 0 sleeps until rested.</param>
    /// <param name="clearQueuedCommands">Drops what it is doing.</param>
    public void RunCommand(EBehaviorType behavior, float duration, bool clearQueuedCommands)
    {
        if (clearQueuedCommands)
            owner.CommandRunner.Clear();
        BehaviorKinds.Enqueue(owner, behavior, duration);
    }

    /// <summary>A success frees the mind, whoever has locked it, but not an actor that was taken over.</summary>
    public void OnCommandSuccess()
    {
        Release();
        if (CurrentPlan is { plan.LockOtherAction: true } && Lock <= EHold.Absorbed)
            UnlockBehavior();
    }

    /// <summary>Follows every failure too. Locks that others have set meanwhile stay.</summary>
    public void OnCommandCancelled()
    {
        Release();
        if (CurrentPlan is { plan: { LockOtherAction: true } plan })
            UnlockBehavior(LockNameOf(plan));
    }

    /// <summary>The plans of the actor's record as if it had never followed one.</summary>
    public List<AIPlanRuntimeData> GetOriginalPlans() => CreatePlans(data);

    /// <summary>Whether one of its plans is a record of exactly this class.</summary>
    public bool HasPlanType(Type type) => _plans.Exists(entry => entry.plan.GetType() == type);

    /// <summary>What a command does to the mood; one that stands for nothing in particular is idling.</summary>
    public EBehaviorType GetBehaviorType(IStageCommand command) => BehaviorKinds.Find(command)?.FeltAs ?? EBehaviorType.Idle;

    public void SetPlans(List<AIPlanRuntimeData> plans) => _plans = plans;

    /// <summary>Makes a plan wait as if it had been followed now, or so many seconds later.</summary>
    public void SetPlanLastExecutedTime(string planTitle, float offset)
    {
        if (_plans.Find(p => p.plan.title == planTitle) is { } found)
            found.lastExecutedTime = _currentTime + offset;
    }

    /// <summary>Gives the mind its own temper: how often it does what. When it last did it, it still knows.</summary>
    public void ModifyBehaviorAI(Dictionary<string, CustomConditionData>? customConditions)
    {
        if (customConditions == null)
            return;
        for (var i = 0; i < _plans.Count; i++)
        {
            if (!customConditions.TryGetValue(_plans[i].plan.title, out var custom))
                continue;
            var changed = MasterData.Clone(_plans[i].plan);
            (changed.coolTime, changed.ActionProbability) = (custom.CoolTime, custom.ActionProbability);
            _plans[i] = new AIPlanRuntimeData(changed) { lastExecutedTime = _plans[i].lastExecutedTime };
        }
    }

    public void GetDataForRestore(StageActorRestoreData saved)
    {
        saved.BehaviorAI_CurrentTime = _currentTime;
        saved.BehaviorAI_Plans = _plans.ConvertAll(p => new Dictionary<string, float> { [p.plan.planName] = p.lastExecutedTime });
    }

    public void Restore(StageActorRestoreData saved)
    {
        _currentTime = _nextTickTime = saved.BehaviorAI_CurrentTime;
        foreach (var (planName, time) in saved.BehaviorAI_Plans.SelectMany(entry => entry))
        {
            foreach (var known in _plans.Where(p => p.plan.planName == planName))
                known.lastExecutedTime = time;
        }
    }

    static List<AIPlanRuntimeData> CreatePlans(StageActorData data) => data.AIPlanner.plans.ConvertAll(plan => new AIPlanRuntimeData(plan));

    static string LockNameOf(AIPlan plan) => "CurrentPlan.plan.LockOtherAction " + plan.name;

    static void Release() => _activeSlimeCount = Math.Max(0, _activeSlimeCount - 1);

    void Choose(AIPlanRuntimeData chosen)
    {
        var plan = chosen.plan;
        CurrentPlan = chosen;
        chosen.lastExecutedTime = _currentTime;
        _activeSlimeCount++;
        if (plan.LockOtherAction)
            LockBehavior(LockNameOf(plan));
        RunCommand(plan.targetEBehavior, plan.Duration, clearQueuedCommands: false);
        BehaviorInfectProcess(plan);
    }

    /// <summary>Who waits until others are done is no statue.</summary>
    void LookAbout()
    {
        if (Rng.Shared.Chance(Services.Get<MasterData>().DefaultSlimeManners.ChanceToTurn))
            owner.Viewer.SetDirection(isRight: owner.Viewer.Direction < 0);
    }

    /// <summary>An empty belly does not wait until others are done.</summary>
    bool IsStarving() => owner is StageActor_Slime && owner.Status.Stats.Get(EStatusType.Fullness) is { IsEmpty: true };

    /// <summary>Whether a plan fits now; its chance is drawn with every question.</summary>
    public bool Evaluate(AIPlanRuntimeData candidate)
    {
        var plan = candidate.plan;
        if (_currentTime - candidate.lastExecutedTime < plan.coolTime
            || !BehaviorKinds.CanOrder(plan.targetEBehavior)
            || !owner.Status.CanPerformBehavior(plan.targetEBehavior, owner.FSMHealth.GetCurrentHealthType())
            || plan.ActionProbability + HabitOf(plan.targetEBehavior) < Rng.Shared.Value)
            return false;
        foreach (var condition in plan.conditionList)
        {
            if (!condition.Evaluate(owner))
                return false;
        }
        return true;
    }

    /// <summary>Some kinds sleep or dance more than others.</summary>
    float HabitOf(EBehaviorType behavior)
    {
        var habit = behavior switch
        {
            EBehaviorType.Sleep => "SleepChanceIncrease",
            EBehaviorType.Play => "PlayDanceChanceIncrease",
            _ => null,
        };
        return habit != null && data.TryGetCustomData(habit, out var more) ? more : 0;
    }
}
