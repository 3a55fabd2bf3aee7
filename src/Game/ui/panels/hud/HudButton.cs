namespace SlimeFarm;

/// <summary>A button of the menu bar. Its name shows under the pointer, and when the keyboard has reached it.</summary>
public sealed class HudButton : UIComponentBase, IUpdate
{
    const float EdgeGap = 10;

    readonly IconButton _button;
    readonly Caption _caption;
    readonly string _key;

    /// <param name="icon">Key of the picture.</param>
    /// <param name="key">Of the name, in the table "Panel".</param>
    /// <param name="size">Of the square button.</param>
    public HudButton(string icon, string key, float size = 76)
    {
        _key = key;
        Size = new Vector2(size);
        _button = Add(new IconButton(icon, size, 0.68f) { Name = key });
        _caption = Add(new Caption { Anchors = Anchors.Bottom, Pivot = new Vector2(0.5f, 0), Position = new Vector2(0, 8), Touchable = false });
    }

    public Action? Clicked
    {
        get => _button.Clicked;
        set => _button.Clicked = value;
    }

    public void Update()
    {
        _caption.Visible = _button.IsHovered || _button.ShowsFocus;
        if (_caption.Visible)
            _caption.Offset = new Vector2(PushInside(FindParent<UiCanvas>()!), 0);
    }

    /// <summary>How far a long name has to give way to the edge of the screen.</summary>
    float PushInside(UiCanvas canvas)
    {
        var left = ToScreen(_caption.Place).X / canvas.Density;
        return Math.Max(0, EdgeGap - left) - Math.Max(0, left + _caption.Size.X + EdgeGap - canvas.Size.X);
    }

    public override void Refresh() => _caption.Value = GameLocalization.Get("Panel", _key);
}
