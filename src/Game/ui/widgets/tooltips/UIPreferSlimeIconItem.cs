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
        _iconImageNoDiscovered = Add(new Image { Anchors = Anchors.Center, Silhouette = Theme.FlatIcon });
    }

    /// <summary>Nothing for a slime that was never met: only its outline is seen.</summary>
    public Sprite? Shown => _iconImage.Visible ? _iconImage.Sprite : null;

    public void Setup(SlimeData data, bool discovered) => Setup(discovered ? _iconImage : _iconImageNoDiscovered, data.icon, SlimeWidth);

    public void Setup(Sprite? sprite, float fitWidth) => Setup(_iconImage, sprite, fitWidth);

    void Setup(Image image, Sprite? sprite, float fitWidth)
    {
        image.Sprite = sprite;
        image.FitWidth(fitWidth);
        (_iconImage.Visible, _iconImageNoDiscovered.Visible) = (image == _iconImage, image == _iconImageNoDiscovered);
    }
}
