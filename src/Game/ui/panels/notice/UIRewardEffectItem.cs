namespace SlimeFarm;

/// <summary>One piece of a reward on its flight.</summary>
public sealed class UIRewardEffectItem : Control
{
    const float PlainSize = 56;

    public UIRewardEffectItem()
    {
        Pivot = new Vector2(0.5f);
        Icon = Add(new Image { Size = new Vector2(PlainSize) });
    }

    public Image Icon { get; }

    /// <summary>So many times as large as the picture.</summary>
    public void Setup(Sprite sprite, int multiple)
    {
        Setup(sprite, setNativeSize: false);
        Icon.SetNativeSize(Math.Max(multiple, 1));
    }

    public void Setup(Sprite sprite, bool setNativeSize)
    {
        (Icon.Sprite, Icon.Tint) = (sprite, Color.White);
        if (setNativeSize)
            Icon.SetNativeSize();
    }
}
