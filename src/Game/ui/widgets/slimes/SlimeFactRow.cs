namespace SlimeFarm;

/// <summary>A name on the left and on the right a word, or a number that is read anew every second.</summary>
public abstract class SlimeFactRow : Row
{
    IDisposable? _seconds;

    protected SlimeFactRow()
    {
        Spacing = 12;
        Add(Text_Name);
        Add(Text_Value);
    }

    public Text Text_Name { get; } = new() { Style = Theme.Body, Color = Theme.SoftInk, MinWidth = 168 };

    public Text Text_Value { get; } = new() { Style = Theme.Body with { Weight = FontWeight.ExtraBold }, Color = Theme.Ink, Grow = 1 };

    public void Setup(string name, string value = "")
    {
        _seconds?.Dispose();
        (Text_Name.Value, Text_Name.Grow) = (name, value == "" ? 1 : 0);
        (Text_Value.Value, Text_Value.Visible) = (value, value != "");
    }

    public void Setup(string name, StatUnitFloat stat)
    {
        Setup(name, Describe(stat));
        _seconds = Clocks.Real.Every(1, () => Text_Value.Value = Describe(stat));
    }

    protected abstract string Describe(StatUnitFloat stat);

    protected override void OnHidden() => _seconds?.Dispose();
}
