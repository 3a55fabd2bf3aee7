namespace SlimeFarm;

/// <summary>
/// A few buttons over the farm. They go by themselves some time after the pointer has left them, and at once when something else is
/// clicked, unless a lesson keeps them open.
/// </summary>
public abstract class UIWorldMenuBase : UIComponentBase, IClosesWithEscape
{
    const float AutoHideSeconds = 1.5f;

    double _shownAt;

    protected UIWorldMenuBase() => Visible = false;

    public bool IsVisible => Visible;

    public virtual int EscapeRank => 0;

    protected virtual bool HidesItself => true;

    /// <summary>A lesson keeps the menu open.</summary>
    bool IsPinned { get; set; }

    public virtual void Show()
    {
        Tween.Kill(this);
        (Visible, _shownAt) = (true, Clocks.Real.Now);
    }

    public virtual void Hide()
    {
        if (IsPinned)
            return;
        Tween.Kill(this);
        Visible = false;
    }

    /// <summary>The second half of a double click doesn't put away what the first has opened.</summary>
    public void Toggle()
    {
        if (!IsVisible)
            Show();
        else if (Clocks.Real.Now >= _shownAt + Input.DoubleClick)
            Hide();
    }

    /// <summary>In the farm's time: what stands still can be looked at for as long as one likes.</summary>
    public void HideWithDelay()
    {
        Tween.Kill(this);
        if (IsVisible && !IsPinned && HidesItself)
            Tween.Delay(this, AutoHideSeconds, HideUnlessFocused);
    }

    public void OnOtherObjectClicked() => Hide();

    public virtual bool TryClose()
    {
        Hide();
        return !IsVisible;
    }

    public void SetTutorialMode(bool enabled)
    {
        IsPinned = enabled;
        if (enabled)
            Tween.Kill(this);
    }

    protected override void OnPointerEnter() => Tween.Kill(this);

    protected override void OnPointerExit() => HideWithDelay();

    void HideUnlessFocused()
    {
        if (Ui.Focused is { ShowsFocus: true } focused && focused.IsInside(this))
            HideWithDelay();
        else
            Hide();
    }
}
