namespace SlimeFarm;

/// <summary>The game's wishes about its window.</summary>
public sealed class ManagerWindow(IWindow window)
{
    public int GetMonitorCount() => window.MonitorCount;

    public int GetCurrentMonitorIndex() => window.CurrentMonitor;

    public void SetMonitor(int index) => window.MoveToMonitor(index);

    public void SetTopmost(bool state) => window.SetAlwaysOnTop(state);
}
