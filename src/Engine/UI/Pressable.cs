namespace SlimeFarm.Engine;

/// <summary>A control that answers to the pointer and, when it has the focus, to Enter and the space bar.</summary>
public class Pressable : Control
{
    public Pressable() => Solid = true;

    /// <summary>A click with the left button, or Enter.</summary>
    public Action? Clicked { get; set; }

    public Action? RightClicked { get; set; }

    /// <summary>False swallows clicks, without the look of a control that is off.</summary>
    public bool TakesClicks { get; set; } = true;

    /// <summary>Sound of a click, where it is not the common one.</summary>
    public string? ClickSound { get; set; }

    /// <summary>The keyboard can reach the control.</summary>
    public bool Focusable { get; set; } = true;

    /// <summary>The keyboard begins at the first control of the highest rank.</summary>
    public virtual int FocusRank { get; init; }

    /// <summary>The keyboard could be here now: nothing locks or covers the control.</summary>
    public bool IsInReach => UiKeyboard.CanReach(this);

    /// <summary>The button is down and belongs to this control.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>Has the focus from the keyboard, and shows it.</summary>
    public bool ShowsFocus => UiKeyboard.ShowsFocus && Ui.Focused == this;

    /// <summary>Pressing it does something: it sounds, may be refused, and the keyboard reaches it.</summary>
    protected internal virtual bool IsButton => (Clicked ?? RightClicked) != null;

    /// <summary>True for controls that need the pointer's way themselves, so that no scroll area may take it.</summary>
    protected internal virtual bool HoldsPointer => false;

    /// <summary>A held key acts again and again.</summary>
    protected internal virtual bool RepeatsKeys => false;

    /// <summary>Up and down lead to it from anywhere above and below.</summary>
    protected internal virtual bool IsWide => false;

    /// <summary>Takes the keyboard, as if reached with Tab.</summary>
    public void Focus() => UiKeyboard.Focus(this, show: true);

    /// <summary>Takes the keyboard for whoever wants to answer with a key; only a player who uses keys sees it.</summary>
    public void TakeFocus() => UiKeyboard.Focus(this, UiKeyboard.ShowsFocus);

    /// <summary>Puts the keyboard's ring away, if it is here.</summary>
    public void DropFocus()
    {
        if (Ui.Focused == this)
            UiKeyboard.Focus(null, show: false);
    }

    /// <summary>Clicks as the player's hand would: sound, tutorial and action.</summary>
    public void Click()
    {
        if (IsEnabled)
            ClickWith(PointerButton.Left);
    }

    protected virtual void OnPress(Vector2 point) { }

    /// <summary>The pointer moved while the button is down, wherever it is by now.</summary>
    protected internal virtual void OnPressMove(Vector2 point) { }

    protected virtual void OnRelease() { }

    protected internal virtual void OnFocused() { }

    protected internal virtual void OnFocusLost() { }

    protected virtual void OnClick() => Clicked?.Invoke();

    /// <summary>A key while the control has the focus; true when it was meant for it.</summary>
    protected internal virtual bool OnKey(Key key)
    {
        if (key is not (Key.Return or Key.KeypadEnter or Key.Space))
            return false;
        Focus(); // whatever the click opens knows that it came from a key
        Click();
        return true;
    }

    internal void SetFocused(bool hasFocus)
    {
        if (hasFocus)
            OnFocused();
        else
            OnFocusLost();
        foreach (var behaviour in Behaviours)
            behaviour.OnFocus(hasFocus);
    }

    internal void BeginPress(PointerButton button, Vector2 point)
    {
        if (button != PointerButton.Left)
            return;
        IsPressed = true;
        OnPress(point);
        foreach (var behaviour in Behaviours)
            behaviour.OnPress(true);
    }

    internal void EndPress(PointerButton button, bool isClick)
    {
        if (IsPressed)
        {
            IsPressed = false;
            OnRelease();
            foreach (var behaviour in Behaviours)
                behaviour.OnPress(false);
        }
        if (isClick && IsEnabled)
            ClickWith(button);
    }

    void ClickWith(PointerButton button)
    {
        if (button == PointerButton.Middle || button == PointerButton.Right && RightClicked == null || !TakesClicks)
            return;
        if (IsButton && Ui.Pressing?.Invoke(this) == false)
            return;
        if (button == PointerButton.Right)
        {
            RightClicked?.Invoke();
            return;
        }
        OnClick();
        foreach (var behaviour in Behaviours)
            behaviour.OnClick();
    }
}
