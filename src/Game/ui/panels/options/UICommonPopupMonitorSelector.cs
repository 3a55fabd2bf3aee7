namespace SlimeFarm;

/// <summary>A button for each monitor; that of the one which shows the game is off. With a single monitor it is not there.</summary>
public sealed class UICommonPopupMonitorSelector : UIComponentBase
{
    readonly RowPool<JellyButton> _monitorButtonPool;

    public UICommonPopupMonitorSelector()
    {
        var grid = Add(new Grid { Columns = 3, Cell = new Vector2(164, 58), Spacing = new Vector2(12), Position = new Vector2(0, 5) });
        _monitorButtonPool = new RowPool<JellyButton>(grid, static () => new JellyButton { Sides = 12 });
    }

    /// <summary>The player may have plugged one in or out.</summary>
    public override void Refresh()
    {
        var window = Services.Get<ManagerWindow>();
        _monitorButtonPool.ReleaseAll();
        foreach (var index in Enumerable.Range(0, window.GetMonitorCount()))
        {
            var button = _monitorButtonPool.Get();
            button.Name = $"Monitor{index + 1}";
            button.Label = $"{GameLocalization.GetDefault("Monitor")} {index + 1}";
            button.Enabled = index != window.GetCurrentMonitorIndex();
            button.Clicked = () => Choose(index).Forget("Moving to another monitor");
        }
        Visible = window.GetMonitorCount() > 1;
    }

    /// <summary>The desktop takes a moment to tell where the window is now.</summary>
    async Task Choose(int index)
    {
        var window = Services.Get<ManagerWindow>();
        GameTitleSettingData.TitleSetting_MonitorIndex = index;
        GameTitleSettingData.Save();
        window.SetMonitor(index);
        var latest = Clocks.Real.Now + 1;
        await Wait.Until(() => window.GetCurrentMonitorIndex() == index || Clocks.Real.Now > latest, UntilHidden);
        RefreshForce();
    }
}
