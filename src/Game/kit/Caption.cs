namespace SlimeFarm;

/// <summary>A few words on ink glass: the name under a button, the version of the game.</summary>
public class Caption : InkGlass
{
    readonly Text _text;

    public Caption(string text = "")
    {
        Padding = new Edges(14, 2);
        _text = Add(new Text(text) { Style = Theme.Caption with { Weight = FontWeight.ExtraBold }, Color = Theme.White });
    }

    public string Value
    {
        get => _text.Value;
        set => _text.Value = value;
    }
}
