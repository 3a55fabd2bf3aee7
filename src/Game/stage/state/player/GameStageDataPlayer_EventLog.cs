namespace SlimeFarm;

/// <summary>
/// The recent past of the player on a clock of its own, which runs only in real play, and the hints that a beginner gets from it.
/// </summary>
public sealed partial class GameStageDataPlayer_EventLog : IDisposable
{
    /// <summary>After so many seconds of play nobody needs hints: clock and log stand still.</summary>
    const float LastTime = 86400;

    const float HintPeriod = 5;
    const float Memory = 600;

    GameStageData? _stageData;
    IDisposable? _hintTimer;

    public float CurrentTime { get; set; }

    /// <summary>The oldest first.</summary>
    public List<PlayerEvent> Logs { get; set; } = [];

    public Dictionary<EHintType, HintState> HintStates { get; set; } = [];

    bool IsTutorialComplete => _stageData?.Player.Context.Tutorial.IsCompleteAll() == true;

    /// <summary>Gives every hint that has no state yet a fresh one.</summary>
    public void Initialize()
    {
        foreach (var hint in Enum.GetValues<EHintType>())
            HintStates.TryAdd(hint, new HintState());
    }

    public void AddLog(PlayerEvent? evt)
    {
        if (evt == null)
            return;
        evt.Time = CurrentTime;
        if (CurrentTime <= LastTime) // on a clock that stands nothing grows old, and the log would fill the save
            Logs.Add(evt);
        GARouter.EventLog(EGameAnalyticsCategory.PlayerEvent, evt.Type.ToString());
    }

    public bool HasEventInTime(EPlayerEventType type, float timeWindow) => CountEventInTime(type, timeWindow) > 0;

    public int CountEventInTime(EPlayerEventType type, float timeWindow) =>
        Logs.Count(log => log.Type == type && log.Time >= CurrentTime - timeWindow);

    public void OnTickSec_ForSlowUpdate(float delta)
    {
        if (CurrentTime <= LastTime && IsTutorialComplete)
            CurrentTime += delta;
    }

    /// <summary>The farm runs: hints may come from now on, also while its time stands still.</summary>
    public void SetupHintsLookup(GameStageData parent)
    {
        Dispose();
        Initialize();
        _stageData = parent;
        _hintTimer = Clocks.Real.Every(HintPeriod, () =>
        {
            PruneOldLogs(Memory);
            EvaluateHints();
        });
    }

    public void Dispose() => _hintTimer?.Dispose();

    /// <summary>Gems come and go all the time, and no hint asks for them.</summary>
    internal void PruneOldLogs(float maxWindow) =>
        Logs.RemoveAll(log => log.Time < CurrentTime - maxWindow || log.Type == EPlayerEventType.ItemAdd);
}
