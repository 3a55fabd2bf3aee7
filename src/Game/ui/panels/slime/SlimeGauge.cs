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

    /// <summary>Lets the bar leap the last bit of its way, in a second.</summary>
    public void Spring(float from, float to, Ease ease, float delay = 0)
    {
        Tween.Kill(_bar);
        _bar.Jump(from);
        Tween.Value(_bar, from, to, 1, static (bar, part) => bar.Jump(Math.Min(part, 1))).Ease(ease).After(delay).Real();
    }
}
