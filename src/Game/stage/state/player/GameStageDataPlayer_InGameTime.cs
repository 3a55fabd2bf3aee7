namespace SlimeFarm;

/// <summary>
/// The clock of the farm's days. It has no pulse of its own: day and night push it on. All sums are single precision, so that a phase
/// begins on the same tick everywhere.
/// </summary>
public sealed class GameStageDataPlayer_InGameTime
{
    public const float DayTimeRatio_NormalDay = 0.6f;
    public const float DayTimeRatio_Evening = 0.15f;
    public const float DayTimeRatio_Night = 0.17f;
    public const float DayTimeRatio_Dawn = 0.08f;

    const int ShortestDay = 60;
    const float Tiny = 0.000001f;

    float _normalEnd, _eveningEnd, _nightEnd;
    EDayPhase _cachedPhase;

    public GameStageDataPlayer_InGameTime() => RebuildThresholds();

    /// <summary>Game seconds of a day at normal speed.</summary>
    [NotSaved]
    public float DayTimeSeconds { get; private set; } = ShortestDay;

    /// <summary>Number of the day. It rises at dawn, not when the progress begins anew.</summary>
    public int DayIndex { get; set; } = 1;

    /// <summary>From 0, the first light of the working day, up to 1.</summary>
    public float DayProgress01 { get; set; }

    /// <summary>Game seconds that the clock was given in all, whatever its speed.</summary>
    public float InGameRealTime { get; set; }

    /// <summary>Real time since the program's start when the player last did something.</summary>
    public float LastInteractionRealTime { get; set; }

    public void Initialize(int defaultDayTimeSeconds)
    {
        SetDayLength(defaultDayTimeSeconds);
        DayIndex = 1;
        DayProgress01 = InGameRealTime = LastInteractionRealTime = 0;
        _cachedPhase = GetPhase();
    }

    /// <summary>0 keeps the length of the day.</summary>
    public void OnAfterLoad(int defaultDayTimeSeconds)
    {
        if (defaultDayTimeSeconds > 0)
            SetDayLength(defaultDayTimeSeconds);
        DayProgress01 = Fraction(DayProgress01);
        _cachedPhase = GetPhase();
    }

    /// <summary>Finds the borders between the phases from their shares.</summary>
    public void RebuildThresholds()
    {
        var whole = DayTimeRatio_NormalDay + DayTimeRatio_Evening + DayTimeRatio_Night + DayTimeRatio_Dawn;
        _normalEnd = DayTimeRatio_NormalDay / whole;
        _eveningEnd = (DayTimeRatio_NormalDay + DayTimeRatio_Evening) / whole;
        _nightEnd = (DayTimeRatio_NormalDay + DayTimeRatio_Evening + DayTimeRatio_Night) / whole;
    }

    /// <summary>Lets a step of time pass and tells what it has brought.</summary>
    public void OnTickSec_RealTime(
        float deltaSec, float unscaledTimeNow, float speedMultiplier,
        out bool newDay, out EDayPhase prevPhase, out EDayPhase currentPhase, out EDayPhase nextPhase)
    {
        prevPhase = _cachedPhase;
        var old = DayProgress01;
        DayProgress01 = old + Math.Max(speedMultiplier, 0) * deltaSec / DayTimeSeconds;
        InGameRealTime += deltaSec;
        newDay = old < _nightEnd && _nightEnd <= DayProgress01;
        if (newDay)
            DayIndex++;
        if (DayProgress01 >= 1)
            DayProgress01 = Fraction(DayProgress01);
        currentPhase = _cachedPhase = GetPhase();
        nextPhase = GetNextPhase();
    }

    /// <summary>The player has done something; the day may step back a little for it, but never into yesterday.</summary>
    public void NotifyInteraction(float unscaledTimeNow, float backStep01)
    {
        LastInteractionRealTime = unscaledTimeNow;
        if (backStep01 <= 0)
            return;
        DayProgress01 = Math.Max(0, DayProgress01 - backStep01);
        _cachedPhase = GetPhase();
    }

    public EDayPhase GetPhase() => GetPhaseFromProgress(DayProgress01);

    public EDayPhase GetNextPhase() => GetPhase() == EDayPhase.Dawn ? EDayPhase.Normal : GetPhase() + 1;

    public EDayPhase GetPreviousPhase() => GetPhase() == EDayPhase.Normal ? EDayPhase.Dawn : GetPhase() - 1;

    /// <summary>A border belongs to the later phase.</summary>
    public EDayPhase GetPhaseFromProgress(float progress01)
    {
        var progress = Fraction(progress01);
        if (progress < _normalEnd)
            return EDayPhase.Normal;
        if (progress < _eveningEnd)
            return EDayPhase.Evening;
        return progress < _nightEnd ? EDayPhase.Night : EDayPhase.Dawn;
    }

    /// <summary>How much of the present phase has passed.</summary>
    public float GetPhaseProgress01()
    {
        if (DayProgress01 < _normalEnd)
            return SafeInvLerp(0, _normalEnd, DayProgress01);
        if (DayProgress01 < _eveningEnd)
            return SafeInvLerp(_normalEnd, _eveningEnd, DayProgress01);
        return DayProgress01 < _nightEnd
            ? SafeInvLerp(_eveningEnd, _nightEnd, DayProgress01)
            : SafeInvLerp(_nightEnd, 1, DayProgress01);
    }

    public float GetEveningStart01() => _normalEnd;

    public float GetNightStart01() => _eveningEnd;

    public float GetDawnStart01() => _nightEnd;

    /// <summary>Whole game seconds until the night is over; by day those of the evening and the night together.</summary>
    public int GetRemainNightTime()
    {
        if (DayProgress01 < _eveningEnd)
            return (int)MathF.Ceiling(DayTimeSeconds * (DayTimeRatio_Evening + DayTimeRatio_Night));
        return DayProgress01 < _nightEnd
            ? (int)MathF.Ceiling(DayTimeRatio_Night * DayTimeSeconds * (1 - SafeInvLerp(_eveningEnd, _nightEnd, DayProgress01)))
            : 0;
    }

    public static float SafeInvLerp(float a, float b, float v) => Math.Abs(b - a) < Tiny ? 0 : Math.Clamp((v - a) / (b - a), 0, 1);

    void SetDayLength(int seconds) => DayTimeSeconds = Math.Max(seconds, ShortestDay);

    static float Fraction(float value) => Math.Clamp(value - MathF.Floor(value), 0, 1);
}
