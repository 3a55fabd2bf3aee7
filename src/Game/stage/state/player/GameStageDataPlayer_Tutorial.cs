namespace SlimeFarm;

/// <summary>How far the tutorial is as a whole. Saves hold the numbers.</summary>
public enum TutorialState { NotStarted, InProgress, Skipped }

/// <summary>How far the player is in one chapter.</summary>
public sealed class TutorialRunnerProgress
{
    public int NextStepIndex { get; set; }

    public bool IsCompleted { get; set; }

    /// <summary>By "key:version" of the step.</summary>
    public Dictionary<string, bool> CompletedSteps { get; set; } = [];
}

/// <summary>What the player has learnt. A new version of a chapter or step counts as another one.</summary>
public sealed class GameStageDataPlayer_Tutorial
{
    bool _isAllComplete;

    public TutorialState State { get; set; }

    /// <summary>By "id:version" of the chapter.</summary>
    public Dictionary<string, TutorialRunnerProgress> RunnerProgresses { get; set; } = [];

    public string CurrentRunnerId { get; set; } = "";

    public int CurrentRunnerVersion { get; set; }

    public static string MakeKey(string runnerId, int version) => $"{runnerId}:{version}";

    /// <summary>No chapter has been begun.</summary>
    public void Initialize() => (RunnerProgresses, CurrentRunnerId, CurrentRunnerVersion) = ([], "", 0);

    public TutorialRunnerProgress GetOrCreateProgress(string runnerId, int version)
    {
        var key = MakeKey(runnerId, version);
        if (!RunnerProgresses.TryGetValue(key, out var progress))
            RunnerProgresses[key] = progress = new TutorialRunnerProgress();
        return progress;
    }

    /// <summary>Everything that was begun is done; a chapter that never began holds nobody back.</summary>
    public bool IsCompleteAll()
    {
        if (!_isAllComplete)
        {
            _isAllComplete = State == TutorialState.Skipped
                || (RunnerProgresses.Count > 0 && RunnerProgresses.Values.All(static progress => progress.IsCompleted));
        }
        return _isAllComplete;
    }

    /// <summary>The first chapter, by their order, that is not done.</summary>
    public TutorialRunnerMobile? FindNextRunner(IReadOnlyList<TutorialRunnerMobile> runners)
    {
        var next = runners.OrderBy(r => r.Order).FirstOrDefault(r => !GetOrCreateProgress(r.RunnerId, r.RunnerVersion).IsCompleted);
        if (next != null)
        {
            State = TutorialState.InProgress;
            return next;
        }
        foreach (var progress in RunnerProgresses.Values)
            progress.IsCompleted = true; // a version that no longer exists could never be finished
        return null;
    }

    public bool IsCompleteStep(string progressKey, int version)
    {
        var key = MakeKey(progressKey, version);
        return RunnerProgresses.Values.Any(progress => progress.CompletedSteps.GetValueOrDefault(key));
    }

    public void SkipTutorial()
    {
        foreach (var progress in RunnerProgresses.Values)
        {
            (progress.NextStepIndex, progress.IsCompleted) = (int.MaxValue, true);
            progress.CompletedSteps = progress.CompletedSteps.ToDictionary(static step => step.Key, static _ => true);
        }
        State = TutorialState.Skipped;
    }

    /// <summary>
    /// Sends every chapter that was left at a step which cannot be taken up again back to the step that prepares it. True when one was.
    /// </summary>
    public bool CheckAndApplyRollbackAll(IReadOnlyList<TutorialRunnerMobile> runners) => runners.Count(CheckAndApplyRollback) > 0;

    public bool CheckAndApplyRollback(TutorialRunnerMobile runner)
    {
        if (!RunnerProgresses.TryGetValue(MakeKey(runner.RunnerId, runner.RunnerVersion), out var progress) || progress.IsCompleted
            || progress.NextStepIndex < 0 || progress.NextStepIndex >= runner.Steps.Count
            || runner.Steps[progress.NextStepIndex] is not { RollbackStep: { } target } current || !ShouldRollbackSync(current))
            return false;
        var back = runner.Steps.IndexOf(target);
        if (back < 0 || back >= progress.NextStepIndex)
            return false;
        ClearProgressAfterStep(runner, progress, back);
        progress.NextStepIndex = back;
        return true;
    }

    /// <summary>A condition can only be judged on a running farm: such a step is taken up where it was left.</summary>
    static bool ShouldRollbackSync(TutorialStep currentStep)
    {
        if (currentStep.RollbackCondition != null)
            Log.Warning("[Tutorial] RollbackCondition not evaluated: " + currentStep.ProgressKey);
        return currentStep.RollbackCondition == null;
    }

    static void ClearProgressAfterStep(TutorialRunnerMobile runner, TutorialRunnerProgress progress, int fromIndex)
    {
        foreach (var step in runner.Steps.Skip(fromIndex))
        {
            if (step != null)
                progress.CompletedSteps.Remove(MakeKey(step.ProgressKey, step.Version));
        }
    }
}
