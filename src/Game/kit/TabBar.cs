namespace SlimeFarm;

/// <summary>Tabs side by side, of which one is chosen.</summary>
public class TabBar : Row
{
    readonly ToggleGroup _group = new();
    readonly List<Tab> _tabs = [];

    public TabBar(params ReadOnlySpan<string> labels)
    {
        Spacing = 12;
        foreach (var label in labels)
            AddTab(label);
    }

    /// <summary>The player, or the game, chose the tab with this number.</summary>
    public Action<int>? Changed { get; set; }

    public IReadOnlyList<Tab> Tabs => _tabs;

    public int Selected
    {
        get => _tabs.FindIndex(static t => t.IsOn);
        set => _tabs[value].IsOn = true;
    }

    /// <summary>Tabs that count from 1; the one at <paramref name="chosen"/> is chosen silently.</summary>
    public void ShowNumbers(int count, int chosen)
    {
        for (var i = _tabs.Count; i < count; i++)
            AddTab($"{i + 1}");
        for (var i = 0; i < _tabs.Count; i++)
            _tabs[i].Visible = i < count;
        _tabs[chosen].SetSilently(true);
    }

    /// <summary>The first tab is chosen silently.</summary>
    public Tab AddTab(string label)
    {
        var index = _tabs.Count;
        var tab = Add(new Tab(label) { Group = _group });
        _tabs.Add(tab);
        if (index == 0)
            tab.SetSilently(true);
        tab.Changed = isOn =>
        {
            if (isOn)
                Changed?.Invoke(index);
        };
        return tab;
    }
}
