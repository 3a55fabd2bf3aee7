namespace SlimeFarm;

/// <summary>A caption that follows the language.</summary>
public sealed class PanelText : Text
{
    readonly string _key;

    public PanelText(string key, TextStyle style, Color? color = null)
    {
        _key = key;
        Style = style;
        Color = color ?? Theme.Ink;
    }

    /// <summary>Where its words stand.</summary>
    public string Table { get; init; } = "Panel";

    protected override void OnShown() => Refresh();

    public void Refresh() => Value = GameLocalization.Get(Table, _key);
}
