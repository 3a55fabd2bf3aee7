using static SlimeFarm.GameStageDataPlayer_InGameTime;

namespace SlimeFarm;

/// <summary>
/// Drives the farm's clock, and tells of new days and phases. It would run faster the longer the player has done nothing, but nobody tells
/// it what he does: two minutes after the program's start every day runs at the highest speed.
/// </summary>
public sealed class DayNightSystem
{
    const float InteractionSlowHoldSeconds = 2, NoInteractionBoost1After = 30, NoInteractionBoost2After = 120;
    const float SpeedOnInteraction = 0.3f, SpeedNormal = 1, SpeedNoInputBoost1 = 1.3f, SpeedNoInputBoost2 = 1.6f;

    /// <summary>The phase before, the present and the next one.</summary>
    public event Action<EDayPhase, EDayPhase, EDayPhase>? OnPhaseChanged;

    /// <summary>Comes before the change of phase that belongs to it.</summary>
    public event Action<int>? OnNewDay;

    public GameStageDataPlayer_InGameTime? Data { get; private set; }

    /// <summary>The clock knows in which phase it stands.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Seconds of night and dawn together.</summary>
    public float TotalSleepLength => (Data?.DayTimeSeconds ?? 0) * (DayTimeRatio_Night + DayTimeRatio_Dawn);

    /// <summary>Seconds until the night is over; 0 at dawn.</summary>
    public float RemainNightLength
    {
        get
        {
            if (Data == null || Data.GetPhase() == EDayPhase.Dawn)
                return 0;
            return (Data.GetDawnStart01() - Data.DayProgress01) * Data.DayTimeSeconds;
        }
    }

    /// <summary>How many seconds of the day pass in one of the game.</summary>
    public float Speed { get; private set; } = SpeedNormal;

    public void Setup(GameStageDataPlayer_InGameTime data) => Data = data ?? throw new ArgumentNullException(nameof(data));

    public EDayPhase GetPhase() => EnsureInitialized()?.GetPhase() ?? EDayPhase.None;

    /// <summary>How much of the present phase has passed.</summary>
    public float GetPhaseProgress01() => EnsureInitialized()?.GetPhaseProgress01() ?? 0;

    /// <summary>The player has done something: the day slows down, and may step back a little.</summary>
    public void NotifyUserInteraction(float realTimeNowSec, float backStep01) =>
        EnsureInitialized()?.NotifyInteraction(realTimeNowSec, backStep01);

    public void OnTick(float deltaSec, float realTimeNowSec)
    {
        if (EnsureInitialized() is not { } clock)
            return;
        Speed = ComputeSpeedMultiplier(realTimeNowSec - clock.LastInteractionRealTime);
        clock.OnTickSec_RealTime(deltaSec, realTimeNowSec, Speed, out var isNewDay, out var previous, out var current, out var next);
        if (isNewDay)
            OnNewDay?.Invoke(clock.DayIndex);
        if (previous != current)
            OnPhaseChanged?.Invoke(previous, current, next);
    }

    GameStageDataPlayer_InGameTime? EnsureInitialized()
    {
        if (Initialized || Data == null)
            return Data;
        Data.OnAfterLoad(0);
        Initialized = true;
        return Data;
    }

    static float ComputeSpeedMultiplier(float idleSeconds) => idleSeconds switch
    {
        <= InteractionSlowHoldSeconds => SpeedOnInteraction,
        >= NoInteractionBoost2After => SpeedNoInputBoost2,
        >= NoInteractionBoost1After => SpeedNoInputBoost1,
        _ => SpeedNormal,
    };
}
