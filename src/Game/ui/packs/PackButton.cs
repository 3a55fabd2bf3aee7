namespace SlimeFarm;

/// <summary>A button of the pages about packs, whose words follow the language.</summary>
public sealed class PackButton : JellyButton
{
    readonly string _key;
    bool _isIconOnly;

    public PackButton(string key, string? icon = null) : base(icon: icon) => (_key, Name, Sides, IconSize) = (key, "Pack" + key, 22, 28);

    protected override float Corner => _isIconOnly ? Size.Y * 0.36f : base.Corner;

    /// <summary>A square one that says its words in a tooltip.</summary>
    public static PackButton Small(string key, string icon) => new(key, icon) { _isIconOnly = true, Size = new Vector2(52) };

    protected override void OnShown()
    {
        if (_isIconOnly)
            Tip = new UIToolTipTrigger(PackText.Get(_key));
        else
            Label = PackText.Get(_key);
    }
}
