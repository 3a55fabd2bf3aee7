namespace SlimeFarm;

/// <summary>A caption out of the table "Panel" that follows the language.</summary>
public sealed class PanelText : Text
{
    readonly string _key;

    public PanelText(string key, TextStyle style, Color? color = null)
    {
        _key = key;
        Style = style;
        Color = color ?? Theme.Ink;
    }

    protected override void OnShown() => Refresh();

    public void Refresh() => Value = GameLocalization.Get("Panel", _key);
}
