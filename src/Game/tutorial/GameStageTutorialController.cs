/*
 * Plays the lessons through a state machine in which the work of each state answers which state
 * follows. Ready hands over a chapter and its context, Start sets the machine going, and each due
 * step is entered, waited for, left and advanced past until none remains. The chapter's end saves
 * the farm, then turns to the next chapter or stays finished. Chapter, context and token source
 * are set in Ready and dropped in Stop, whose cancelled token keeps unfinished work from moving
 * the machine on.
 */
namespace SlimeFarm;

/// <summary>
/// Leads a new player through the chapters, step by step. Whenever the farm comes back into play, the step that is due is taken up anew:
/// it finds for itself what has been done meanwhile.
/// </summary>
public sealed class GameStageTutorialController : IDisposable
{
    /// <summary>
    /// The machine is given this object, and the work of a state begins in the method named after
    /// it with _Enter, so the two names belong together. None has no such method: nothing runs
    /// there.
    /// </summary>
    public enum ETutorialState { None, ChapterStart, StepStart, StepWait, StepComplete, StepAdvance, ChapterComplete }

    const float Breath = 0.5f;

    readonly GameStage _owner;
    readonly PocoStateMachine<ETutorialState> _fsm;
    TutorialRunnerMobile? _tutorialRunner;
    TutorialContext? _tutorialContext;
    /// <summary>
    /// Set from Ready until Stop, even after a run has failed or finished, so that Stop still has
    /// something to clear.
    /// </summary>
    CancellationTokenSource? _cancelTokenSource;
    int _stepIndex;

    public GameStageTutorialController(GameStage gameStage)
    {
        _owner = gameStage;
        _fsm = new PocoStateMachine<ETutorialState>(this);
        _fsm.SetInitialState(ETutorialState.None);
    }

    /// <summary>No chapter is left. Whoever has heard it is dropped.</summary>
    public event Action? OnTutorialAllFinish;

    public ETutorialState CurrentState => _fsm.CurrentState;

    public bool IsRunning => CurrentState != ETutorialState.None;

    TutorialRunnerMobile Chapter => _tutorialRunner!;

    TutorialContext Ctx => _tutorialContext!;

    /// <summary>
    /// Valid only after TryReachDueStep has answered true, which rules out null entries and an
    /// index at the end of the list.
    /// </summary>
    TutorialStep CurrentStep => Chapter.Steps[_stepIndex]!;

    /// <summary>Ends what ran before. From now on the game tells what happens, and input passes the gate.</summary>
    public void Ready(TutorialRunnerMobile runner, TutorialContext ctx)
    {
        Stop();
        (_tutorialContext, _cancelTokenSource) = (ctx, new CancellationTokenSource());
        TurnTo(runner);
        TutorialBusRouter.SetCurrent(ctx.Bus);
        TutorialGateRouter.SetCurrent(ctx.InputGate);
    }

    public void Start() => _fsm.ChangeState(ETutorialState.ChapterStart);

    public void StartNextChapter(TutorialContext ctx)
    {
        // With no chapter left, a run that is under way goes on untouched, as only Ready would
        // stop it.
        if (FindNextChapter() is not { } chapter)
            return;
        Ready(chapter, ctx);
        Start();
    }

    /// <summary>The player is free; what he has learnt stays marked.</summary>
    public void Stop()
    {
        if (_cancelTokenSource == null)
            return;
        // Cancelled before the fields are emptied: unfinished work meets its token check instead
        // of a null chapter. SetPlayerFree still needs the context.
        _cancelTokenSource.Cancel();
        _cancelTokenSource.Dispose();
        SetPlayerFree();
        (_cancelTokenSource, _tutorialRunner, _tutorialContext, _stepIndex) = (null, null, null, 0);
    }

    public void Dispose() => Stop();

    static void Report(string what) => GARouter.EventLog(EGameAnalyticsCategory.Tutorial, what);

    void ChapterStart_Enter()
    {
        // Started without Ready there is no chapter, which counts as the end of them all.
        if (_cancelTokenSource == null)
            Finish();
        else
            Run("ChapterStart", RunChapterStart);
    }

    void StepStart_Enter() => Run("Enter", RunEnterAsync);

    void StepWait_Enter() => Run("Wait", RunWaitAsync);

    void StepComplete_Enter() => Run("Exit", RunExitAsync);

    void StepAdvance_Enter() => Run("Advance", RunAdvance);

    void ChapterComplete_Enter() => Run("ChapterComplete", RunChapterCompleteAsync);

    void Run(string name, Func<ETutorialState> work) => Run(name, _ => Task.FromResult(work()));

    /// <summary>The work of a state answers which one is next. What is left over from a stopped run changes nothing.</summary>
    void Run(string name, Func<CancellationToken, Task<ETutorialState>> work)
    {
        // The body keeps the token of its own run, so a later Ready with a new source does not
        // revive it.
        Body(_cancelTokenSource!.Token).Forget("Playing the lessons");

        async Task Body(CancellationToken token)
        {
            try
            {
                var next = await work(token);
                // Work may return normally although the run was stopped. Its answer must not move
                // the machine, which may be on another chapter by then.
                token.ThrowIfCancellationRequested();
                _fsm.ChangeState(next);
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Log.Error($"[Tutorial] {name} error: {e}");
                // A cancelled run was already cleaned up by Stop. Doing it again would clear the
                // bus and the gate of the run that replaced it.
                if (!token.IsCancellationRequested)
                    SetPlayerFree();
            }
        }
    }

    ETutorialState RunChapterStart()
    {
        if (Ctx.Progress.IsRunnerCompleted(Chapter.RunnerId, Chapter.RunnerVersion))
            return ETutorialState.ChapterComplete;
        Report("StartingChapter:" + Chapter.RunnerId);
        _stepIndex = Math.Max(0, Ctx.Progress.LoadStepIndex(Chapter.RunnerId, Chapter.RunnerVersion));
        Report($"LoadedStep:{_stepIndex}:{Chapter.Steps.Count}");
        return TryReachDueStep() ? ETutorialState.StepStart : ETutorialState.ChapterComplete;
    }

    async Task<ETutorialState> RunEnterAsync(CancellationToken token)
    {
        // Actions read their step from the context, so it must be there before the step is
        // entered.
        Ctx.CurrentStep = CurrentStep;
        Report($"EnterStep:{_stepIndex}:{CurrentStep.ProgressKey}");
        await CurrentStep.EnterAsync(Ctx, token);
        return ETutorialState.StepWait;
    }

    async Task<ETutorialState> RunWaitAsync(CancellationToken token)
    {
        Report($"WaitCondition:{_stepIndex}:{CurrentStep.ProgressKey}");
        await CurrentStep.WaitCompleteAsync(Ctx, token);
        return ETutorialState.StepComplete;
    }

    async Task<ETutorialState> RunExitAsync(CancellationToken token)
    {
        var step = CurrentStep;
        Report($"ExitStep:{_stepIndex}:{step.ProgressKey}");
        await step.ExitAsync(Ctx, token);
        // A broken-off exit must not count as a completed step, and after Stop the context is
        // gone.
        token.ThrowIfCancellationRequested();
        if (step.ProgressKey.Length > 0)
        {
            Ctx.Progress.MarkStepCompleted(step.ProgressKey, step.Version);
            Report($"MarkedCompleted:{step.ProgressKey}v{step.Version}");
        }
        return ETutorialState.StepAdvance;
    }

    ETutorialState RunAdvance()
    {
        Ctx.Bus.Reset();
        // A step without a key is not marked, so without this it would be due again at once.
        _stepIndex++;
        if (TryReachDueStep())
            return ETutorialState.StepStart;
        Report("ChapterComplete:" + Chapter.RunnerId);
        return ETutorialState.ChapterComplete;
    }

    /// <summary>The save comes last: it must hold the next chapter's record, or guests who are guests no more.</summary>
    async Task<ETutorialState> RunChapterCompleteAsync(CancellationToken token)
    {
        Ctx.Progress.MarkCompleted(Chapter.RunnerId, Chapter.RunnerVersion);
        var next = FindNextChapter();
        if (next == null)
            Finish();
        await _owner.Save(notiToUser: false);
        if (next == null)
            return ETutorialState.None;
        await Clocks.Scaled.Delay(Breath, token);
        token.ThrowIfCancellationRequested();
        TurnTo(next);
        return ETutorialState.ChapterStart;
    }

    /// <summary>Passes over empty entries and what is done, and remembers the place; false at the chapter's end.</summary>
    bool TryReachDueStep()
    {
        // From index 0 in a list of done, null and open it stops at 2, stores 2 and answers true.
        // With all three done it stores 3 and answers false.
        while (_stepIndex < Chapter.Steps.Count
            && (Chapter.Steps[_stepIndex] is not { } step || Ctx.Progress.IsStepCompleted(step.ProgressKey, step.Version)))
            _stepIndex++;
        Ctx.Progress.SaveStepIndex(Chapter.RunnerId, Chapter.RunnerVersion, _stepIndex);
        return _stepIndex < Chapter.Steps.Count;
    }

    TutorialRunnerMobile? FindNextChapter() =>
        _owner.Data.Player.Context.Tutorial.FindNextRunner(_owner.Data.MasterData.DataTutorialRunners);

    void TurnTo(TutorialRunnerMobile chapter)
    {
        (_tutorialRunner, _stepIndex) = (chapter, 0);
        Ctx.Progress.SetCurrentRunner(chapter.RunnerId, chapter.RunnerVersion);
    }

    void Finish()
    {
        // Comes first, so that whoever hears of the end finds the state None and the gate cleared.
        SetPlayerFree();
        _owner.Managers.ContentLockManager.RefreshAll();
        OnTutorialAllFinish?.Invoke();
        OnTutorialAllFinish = null;
        Report("Finish");
    }

    /// <summary>Every run ends with this, a failed one too.</summary>
    void SetPlayerFree()
    {
        TutorialBusRouter.Clear();
        TutorialGateRouter.Clear();
        _fsm.ChangeState(ETutorialState.None);
        if (_tutorialContext is not { } ctx)
            return;
        ctx.Presenter.HideFinger();
        ctx.InputGate.Clear();
        ctx.Progress.ClearCurrentRunner();
    }
}
