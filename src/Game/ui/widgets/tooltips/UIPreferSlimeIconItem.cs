namespace SlimeFarm;

/// <summary>One slime or food in a section of a tooltip.</summary>
public sealed class UIPreferSlimeIconItem : Control
{
    public const float SlimeWidth = 64;

    readonly Image _iconImage;
    readonly Image _iconImageNoDiscovered;

    public UIPreferSlimeIconItem()
    {
        _iconImage = Add(new Image { Anchors = Anchors.Center });
        _iconImageNoDiscovered = Add(new Image("UI/unknown-slime") { Anchors = Anchors.Fill, Margin = 6, Silhouette = Theme.FlatIcon });
    }

    /// <summary>Nothing for a slime that was never met.</summary>
    public Sprite? Shown => _iconImage.Visible ? _iconImage.Sprite : null;

    public void Setup(SlimeData data, bool discovered)
    {
        Setup(data.icon, SlimeWidth);
        (_iconImage.Visible, _iconImageNoDiscovered.Visible) = (discovered, !discovered);
    }

    public void Setup(Sprite? sprite, float fitWidth)
    {
        _iconImage.Sprite = sprite;
        _iconImage.FitWidth(fitWidth);
        (_iconImage.Visible, _iconImageNoDiscovered.Visible) = (true, false);
    }
}
