namespace SlimeFarm;

/// <summary>Makes the whole interface smaller or larger, step by step.</summary>
public sealed class UISizeStepper : Row
{
    const int Largest = 4;

    readonly Text _size = new() { Style = Theme.Button, Color = Theme.Ink, Align = Align.Center, Width = 110 };
    readonly IconButton _smaller = new("UI/glyph-minus", 56, 0.5f) { Name = "Smaller" };
    readonly IconButton _larger = new("UI/glyph-plus", 56, 0.5f) { Name = "Larger" };

    int _index;

    public UISizeStepper()
    {
        Spacing = 8;
        Align = Align.Center;
        foreach (var part in new Control[] { _smaller, _size, _larger })
            Children.Add(part);
        _smaller.Clicked = () => Choose(_index - 1);
        _larger.Clicked = () => Choose(_index + 1);
    }

    public void Set(int index)
    {
        _index = index;
        _size.Value = $"{40 + 20 * index}%";
        _smaller.Enabled = index > 0;
        _larger.Enabled = index < Largest;
    }

    void Choose(int index)
    {
        Set(index);
        UIMessageBroker.Publish(new UIMsgUISizeChanged(index, true));
    }
}
