namespace SlimeFarm;

/// <summary>After a click the button takes no further one for a moment.</summary>
public sealed class ButtonCD : ControlBehaviour
{
    static readonly Color Resting = new(0.78f, 0.78f, 0.78f);

    double _clickTime = double.NegativeInfinity;

    public float CD { get; init; } = 0.1f;

    /// <summary>Its pictures are greyed meanwhile.</summary>
    public bool IsChangeColor { get; init; }

    public void OnPointerClick()
    {
        if (Clocks.Real.Now - _clickTime < CD)
            return;
        _clickTime = Clocks.Real.Now;
        SetButtonEnable(false);
        Clocks.Scaled.After(CD, () => SetButtonEnable(true));
    }

    public void SetButtonEnable(bool enable)
    {
        if (Control is not Pressable button)
            return;
        button.TakesClicks = enable;
        foreach (var image in IsChangeColor ? button.EnumerateAll().OfType<Image>() : [])
            image.Tint = enable ? Color.White : Resting;
    }

    protected override void OnShown() => SetButtonEnable(true);

    protected override void OnClick() => OnPointerClick();
}
