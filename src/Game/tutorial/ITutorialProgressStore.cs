namespace SlimeFarm;

/// <summary>Remembers how far the player is. A new version of a chapter or step counts as another one.</summary>
public interface ITutorialProgressStore
{
    int LoadStepIndex(string runnerId, int runnerVersion);

    void SaveStepIndex(string runnerId, int runnerVersion, int nextStepIndex);

    void MarkCompleted(string runnerId, int runnerVersion);

    /// <summary>In the current chapter; in any while there is none.</summary>
    bool IsStepCompleted(string progressKey, int version);

    /// <summary>A step without a key is never marked, and so played every time.</summary>
    void MarkStepCompleted(string progressKey, int version);

    /// <summary>Forgets every version of the step.</summary>
    void ClearStepProgress(string progressKey);

    bool IsRunnerCompleted(string runnerId, int runnerVersion);

    void SetCurrentRunner(string runnerId, int runnerVersion);

    void ClearCurrentRunner();

    string GetCurrentRunnerId();

    int GetCurrentRunnerVersion();
}
