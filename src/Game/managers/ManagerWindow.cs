namespace SlimeFarm;

/// <summary>The game's wishes about its window.</summary>
public sealed class ManagerWindow(IWindow window)
{
    public int GetMonitorCount() => window.MonitorCount;

    public int GetCurrentMonitorIndex() => window.CurrentMonitor;

    /// <summary>One that is not plugged in leaves the window where it is.</summary>
    public void SetMonitor(int index)
    {
        if (index >= 0 && index < window.MonitorCount)
            window.MoveToMonitor(index);
    }

    /// <summary>On to the next one, and from the last to the first.</summary>
    public void ChangeMonitor() => SetMonitor((window.CurrentMonitor + 1) % Math.Max(1, window.MonitorCount));

    public void SetTopmost(bool state) => window.SetAlwaysOnTop(state);

    /// <summary>The windows of this edition are opaque, whatever is wished.</summary>
    public void SetTransparent(float alpha) { }
}
