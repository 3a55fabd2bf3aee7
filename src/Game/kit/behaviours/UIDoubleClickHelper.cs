namespace SlimeFarm;

/// <summary>Tells of the second of two quick clicks; a third click begins a new pair.</summary>
public sealed class UIDoubleClickHelper : ControlBehaviour
{
    double _lastClickTime = -1;

    public event Action? OnDoubleClick;

    public float DoubleClickInterval { get; init; } = 0.25f;

    protected override void OnClick()
    {
        var now = Clocks.Real.Now;
        var isSecond = _lastClickTime > 0 && now - _lastClickTime <= DoubleClickInterval;
        _lastClickTime = isSecond ? -1 : now;
        if (isSecond)
            OnDoubleClick?.Invoke();
    }
}
