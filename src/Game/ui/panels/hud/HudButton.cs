namespace SlimeFarm;

/// <summary>A button of the menu bar. Its name shows under the pointer, and when the keyboard has reached it.</summary>
public sealed class HudButton : UIComponentBase, IUpdate
{
    readonly IconButton _button;
    readonly Caption _caption;
    readonly string _key;

    /// <param name="icon">Key of the picture.</param>
    /// <param name="key">Of the name, in the table "Panel".</param>
    /// <param name="size">Of the square button.</param>
    /// <param name="isNameAbove">For the lower edge of the screen.</param>
    public HudButton(string icon, string key, float size = 76, bool isNameAbove = false)
    {
        _key = key;
        Size = new Vector2(size);
        _button = Add(new IconButton(icon, size, 0.68f) { Name = key });
        _caption = Add(new Caption
        {
            Anchors = isNameAbove ? Anchors.Top : Anchors.Bottom, Pivot = new Vector2(0.5f, isNameAbove ? 1 : 0),
            Position = new Vector2(0, isNameAbove ? -12 : 12),
        });
        _button.With(new UIGameObjectMouseOver(_caption));
    }

    public Action? Clicked
    {
        get => _button.Clicked;
        set => _button.Clicked = value;
    }

    public void TakeFocus() => _button.TakeFocus();

    public void Update()
    {
        if (_caption.Visible)
            _caption.PushInside();
    }

    public override void Refresh() => _caption.Value = GameLocalization.Get("Panel", _key);
}
