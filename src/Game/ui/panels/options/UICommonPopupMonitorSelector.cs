namespace SlimeFarm;

/// <summary>The monitor that shows the game, one tab for each. With a single monitor there is nothing to choose.</summary>
public sealed class UICommonPopupMonitorSelector : UIComponentBase
{
    readonly TabBar _monitors = new();

    public UICommonPopupMonitorSelector()
    {
        Add(OptionLines.Line("Options.Monitor", _monitors));
        _monitors.Changed = index => Choose(index).Forget("Moving to another monitor");
    }

    /// <summary>The player may have plugged one in or out.</summary>
    public override void Refresh()
    {
        var window = Services.Get<ManagerWindow>();
        _monitors.ShowNumbers(window.GetMonitorCount(), window.GetCurrentMonitorIndex());
        for (var i = 0; i < _monitors.Tabs.Count; i++)
            _monitors.Tabs[i].Name = $"Monitor{i + 1}";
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
