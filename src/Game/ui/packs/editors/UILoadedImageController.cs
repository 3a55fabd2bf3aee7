namespace SlimeFarm;

/// <summary>One picture of a decoration in its editor, twice as large as it is, with a button that takes it away.</summary>
public sealed class UILoadedImageController : UIComponentBase
{
    readonly Image _preview = new();
    readonly IconButton _delete = new("UI/glyph-close", 36, 0.5f)
    {
        Name = "PackDeleteFrame", Anchors = Anchors.TopRight, Position = new Vector2(32, -20), Visible = false,
    };

    public UILoadedImageController()
    {
        Children.Add(new Well { Anchors = Anchors.Fill, Margin = -8 });
        Children.Add(_preview);
        Children.Add(_delete);
        _delete.Clicked = Delete;
    }

    /// <summary>Told once.</summary>
    public event Action<UILoadedImageController>? OnDelete;

    public Texture? Texture { get; private set; }

    public Sprite? Sprite => _preview.Sprite;

    /// <summary>Whoever listened to its last picture does so no more.</summary>
    public void Setup(Texture texture)
    {
        (Texture, OnDelete, _delete.Visible) = (texture, null, true);
        _preview.Sprite = texture.ToSprite();
        _preview.FitWidth(2 * texture.Width);
        Size = new Vector2(_preview.Width, _preview.Height);
    }

    void Delete()
    {
        var listeners = OnDelete;
        OnDelete = null;
        listeners?.Invoke(this);
    }
}
