namespace SlimeFarm;

/// <summary>A bar with its name and its number.</summary>
public sealed class SlimeGauge : Column
{
    readonly Text _value = new() { Style = Theme.Body with { Weight = FontWeight.ExtraBold }, Color = Theme.Ink };
    readonly Bar _bar = new();

    public SlimeGauge(Text name)
    {
        Spacing = 4;
        Align = Align.Stretch;
        name.Grow = 1;
        Children.Add(new Row { Children = { name, _value } });
        Children.Add(_bar);
    }

    public void Set(float part, string value)
    {
        _bar.Value = Math.Clamp(part, 0, 1);
        _value.Value = value;
    }
}
