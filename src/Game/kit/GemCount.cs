namespace SlimeFarm;

/// <summary>A number of gems on ink glass.</summary>
public class GemCount : InkGlass
{
    readonly Text _count;

    public GemCount(string count = "0", float height = 52)
    {
        Height = height;
        Padding = new Edges(height * 0.13f, 0, height * 0.42f, 0);
        Spacing = height * 0.1f;
        Add(new Image("UI/gem") { Size = new Vector2(height * 0.74f) });
        _count = Add(new Text(count) { Style = new TextStyle(height * 0.5f, FontWeight.ExtraBold), Color = Theme.White });
    }

    public string Value
    {
        get => _count.Value;
        set => _count.Value = value;
    }
}
