using R3;

namespace SlimeFarm;

/// <summary>A trap with its bait: how long it has waited for a slime, and how long it has to.</summary>
public sealed class Data_BuildingSlimeTrap : Data_BuildingBase
{
    public enum ETrapState { Empty, Trapped, Captured }

    [Saved]
    ETrapState _state;

    ReactiveProperty<ETrapState>? _stateReactive;
    IDisposable? _trapTimer;

    /// <summary>How much of the waiting is over, from 0 to 1.</summary>
    public event Action<float>? OnProgressChanged;

    /// <summary>Baited is "trapped", with a guest inside it is "captured".</summary>
    [NotSaved]
    public ETrapState State
    {
        get => _state;
        set
        {
            _state = value;
            _stateReactive?.Value = value;
        }
    }

    public ReadOnlyReactiveProperty<ETrapState> StateReactive => _stateReactive ??= new(_state);

    /// <summary>Seconds since it was baited.</summary>
    public float WaitDuration { get; set; }

    /// <summary>Seconds until it catches somebody; 0 never does.</summary>
    public float AttractTime { get; set; }

    /// <summary>Guid of the bait; empty for a trap without food.</summary>
    public string FoodID { get; set; } = "";

    public float Progress => AttractTime > 0 ? Math.Clamp(WaitDuration / AttractTime, 0, 1) : 0;

    public float RemainTime => Math.Max(AttractTime - WaitDuration, 0);

    public void SetFood(string foodId, float attractTime, float waitDuration)
    {
        FoodID = foodId;
        (WaitDuration, AttractTime) = (Math.Max(waitDuration, 0), Math.Max(attractTime, 0));
        State = ETrapState.Trapped;
        NotifyProgress();
    }

    public void AdvanceTime(float seconds)
    {
        if (seconds <= 0 || State != ETrapState.Trapped)
            return;
        WaitDuration += seconds;
        if (AttractTime > 0 && WaitDuration >= AttractTime)
            (WaitDuration, State) = (AttractTime, ETrapState.Captured);
        NotifyProgress();
    }

    public void NotifyProgress() => OnProgressChanged?.Invoke(Progress);

    /// <summary>Nobody hears of an emptied trap any more.</summary>
    public void Clear()
    {
        (WaitDuration, AttractTime, FoodID, State) = (0, 0, "", ETrapState.Empty);
        OnProgressChanged = null;
    }

    /// <summary>Lets time pass for a baited trap.</summary>
    public void StartTrapTimer()
    {
        NotifyProgress();
        if (State != ETrapState.Trapped)
            return;
        StopTrapTimer();
        _trapTimer = Clocks.Scaled.Every(1, () => AdvanceTime(1));
    }

    public void StopTrapTimer()
    {
        _trapTimer?.Dispose();
        _trapTimer = null;
    }
}

/// <summary>Keeps the traps. Each has a timer of its own, which runs while it stands there baited.</summary>
public sealed class Data_BuildingSlimeTrapContextController : Data_BuildingControllerBase<Data_BuildingSlimeTrap>;
