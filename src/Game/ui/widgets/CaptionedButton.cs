namespace SlimeFarm;

/// <summary>An icon button with its name below it, on ink glass.</summary>
public class CaptionedButton : UIComponentBase
{
    /// <summary>Keeps buttons in a row at the same distance, as long as their names are short.</summary>
    const float Step = 93;

    readonly IconButton _button;
    readonly Caption _caption;
    readonly string _key;

    /// <param name="icon">Key of the picture.</param>
    /// <param name="key">Of the name, in the table "Panel".</param>
    /// <param name="size">Of the square button.</param>
    public CaptionedButton(string icon, string key, float size = 80)
    {
        _key = key;
        _button = Add(new IconButton(icon, size) { Anchors = Anchors.Top, Name = key });
        _caption = Add(new Caption { Anchors = Anchors.Top, Position = new Vector2(0, size + 4) });
        MinWidth = Step;
    }

    public Action? Clicked
    {
        get => _button.Clicked;
        set => _button.Clicked = value;
    }

    protected UIToolTipTrigger ButtonTip
    {
        init => _button.Tip = value;
    }

    protected SpriteEffects IconEffects => _button.IconEffects;

    protected virtual string Text => GameLocalization.Get("Panel", _key);

    /// <summary>Sets something small over the button: a price.</summary>
    public void AddBadge(Control badge) => Add(new InkGlass
    {
        Anchors = Anchors.Top, Pivot = new Vector2(0.5f, 1), Position = new Vector2(0, -4), Padding = new Edges(14, 3), Touchable = false,
        Children = { badge },
    });

    public override void Refresh() => _caption.Value = Text;
}
