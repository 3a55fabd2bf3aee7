namespace SlimeFarm;

/// <summary>The tabs below a large panel's cap. Their captions come from the table "Panel" and follow the language.</summary>
public sealed class PageTabs : TabBar
{
    readonly string[] _keys;

    public PageTabs(params string[] keys) : base([.. keys.Select(static _ => "")])
    {
        _keys = keys;
        Position = new Vector2(Theme.PanelPadding, 134);
        for (var i = 0; i < keys.Length; i++)
            Tabs[i].Name = keys[i];
    }

    /// <summary>From now on each tab shows its page, and the first one does at once.</summary>
    public void Turn(IReadOnlyList<Control> pages)
    {
        Changed = index =>
        {
            for (var i = 0; i < pages.Count; i++)
                pages[i].Visible = i == index;
        };
        Changed(0);
    }

    public void Refresh()
    {
        for (var i = 0; i < _keys.Length; i++)
            Tabs[i].Label = GameLocalization.Get("Panel", _keys[i]);
    }

    protected override void OnShown() => Refresh();
}
