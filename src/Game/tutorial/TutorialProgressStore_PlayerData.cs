/*
 * Reads and writes chapter records that the player's data creates on demand, so even a question
 * about a chapter may add its record. Marks of steps go to the current runner's chapter, which
 * SetCurrentRunner must have named before MarkStepCompleted; without one the mark is dropped with
 * a warning.
 */
using static SlimeFarm.GameStageDataPlayer_Tutorial;

namespace SlimeFarm;

/// <summary>Keeps the progress in the player's record, so that it is saved with the farm.</summary>
public sealed class TutorialProgressStore_PlayerData(GameStageDataPlayer_Tutorial data) : ITutorialProgressStore
{
    TutorialRunnerProgress? Current =>
        string.IsNullOrEmpty(data.CurrentRunnerId) ? null : data.GetOrCreateProgress(data.CurrentRunnerId, data.CurrentRunnerVersion);

    /// <summary>
    /// Without a current runner, questions and clearing reach over all chapters, so a step done in
    /// any of them counts as done.
    /// </summary>
    IEnumerable<TutorialRunnerProgress> CurrentOrAll => Current is { } current ? [current] : data.RunnerProgresses.Values;

    public int LoadStepIndex(string runnerId, int runnerVersion) => data.GetOrCreateProgress(runnerId, runnerVersion).NextStepIndex;

    public void SaveStepIndex(string runnerId, int runnerVersion, int nextStepIndex) =>
        data.GetOrCreateProgress(runnerId, runnerVersion).NextStepIndex = nextStepIndex;

    public void MarkCompleted(string runnerId, int runnerVersion) => data.GetOrCreateProgress(runnerId, runnerVersion).IsCompleted = true;

    public bool IsRunnerCompleted(string runnerId, int runnerVersion) => data.GetOrCreateProgress(runnerId, runnerVersion).IsCompleted;

    /// <summary>
    /// A step without a key never counts as done, nor does one marked under another version.
    /// </summary>
    public bool IsStepCompleted(string progressKey, int version) => progressKey.Length > 0
        && CurrentOrAll.Any(chapter => chapter.CompletedSteps.GetValueOrDefault(MakeKey(progressKey, version)));

    public void MarkStepCompleted(string progressKey, int version)
    {
        if (progressKey.Length == 0)
            return;
        if (Current is { } chapter)
            chapter.CompletedSteps[MakeKey(progressKey, version)] = true;
        else
            Log.Warning("[TutorialProgressStore] MarkStepCompleted called without SetCurrentRunner: " + progressKey);
    }

    public void ClearStepProgress(string progressKey)
    {
        if (progressKey.Length == 0)
            return;
        foreach (var marks in CurrentOrAll.Select(static chapter => chapter.CompletedSteps))
        {
            // The colon ends the key, so clearing "plant" takes "plant:1" and "plant:2" but leaves
            // "planting:1". The keys are copied first because marks are removed during the walk.
            foreach (var key in marks.Keys.Where(key => key.StartsWith(progressKey + ":", StringComparison.Ordinal)).ToArray())
                marks.Remove(key);
        }
    }

    public void SetCurrentRunner(string runnerId, int runnerVersion) =>
        (data.CurrentRunnerId, data.CurrentRunnerVersion) = (runnerId, runnerVersion);

    public void ClearCurrentRunner() => SetCurrentRunner("", 0);

    public string GetCurrentRunnerId() => data.CurrentRunnerId;

    public int GetCurrentRunnerVersion() => data.CurrentRunnerVersion;
}
