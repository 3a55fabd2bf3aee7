namespace SlimeFarm;

/// <summary>
/// Buttons over a thing on the farm, pushed inward at the edges of the screen. They go by themselves some time after the pointer has left
/// them, and at once when something else is clicked. The keyboard stays in a menu that it has opened, until Escape.
/// </summary>
public abstract class UIWorldMenuBase : UIComponentBase, IUpdate, IClosesWithEscape
{
    const float AutoHideSeconds = 1.5f;
    const float Rise = 10, RiseSeconds = 0.22f, NextButton = 0.1f;

    /// <summary>Between the menu and the roof below it.</summary>
    const float Gap = 12;

    protected UIWorldMenuBase()
    {
        Visible = false;
        Pivot = new Vector2(0.5f, 1);
        Buttons = Add(new Row { Spacing = 15 });
    }

    public bool IsVisible => Visible;

    /// <summary>What the menu stands over.</summary>
    public StageObjectBase? Owner { get; private set; }

    /// <summary>Room between the menu and its thing for what else hangs there.</summary>
    public float Lift { get; set; }

    public int EscapeRank => 1;

    protected Row Buttons { get; }

    /// <summary>False for menus that only repeat what Enter does on their thing.</summary>
    protected virtual bool KeepsKeyboard => true;

    /// <summary>A lesson keeps the menu open.</summary>
    bool IsPinned { get; set; }

    public void Show(StageObjectBase owner)
    {
        Owner = owner;
        Visible = true;
        IsFocusScope = KeepsKeyboard && Ui.UsesKeys;
        BringToFront();
        LetButtonsRise();
        HideWithDelay();
    }

    public void Hide()
    {
        if (IsPinned)
            return;
        Tween.Kill(this);
        Visible = false;
    }

    public bool TryClose()
    {
        var wasSeen = Buttons.Children.Any(static button => button.Visible);
        Hide();
        return wasSeen && !Visible;
    }

    public void Toggle(StageObjectBase owner)
    {
        if (IsVisible && Owner == owner)
            Hide();
        else
            Show(owner);
    }

    public void SetTutorialMode(bool enabled)
    {
        IsPinned = enabled;
        Tween.Kill(this);
    }

    public virtual void Update()
    {
        if (!Owner.IsAlive() || !Owner.Object.Active)
        {
            Hide();
            return;
        }
        var picture = Owner.Viewer.Renderer.Bounds;
        MoveToScreen(Services.Get<ManagerCamera>().MainCamera.WorldToScreen(new Vector2(Owner.Transform.Position.X, picture.Max.Y)));
        Position -= new Vector2(0, Gap + Lift);
        KeepInside(Theme.ScreenMargin);
    }

    protected override void OnPointerEnter() => Tween.Kill(this);

    protected override void OnPointerExit() => HideWithDelay();

    /// <summary>In the farm's time: what stands still can be looked at for as long as one likes.</summary>
    void HideWithDelay()
    {
        Tween.Kill(this);
        if (!IsPinned)
            Tween.Delay(this, AutoHideSeconds, HideUnlessFocused);
    }

    void HideUnlessFocused()
    {
        if (Ui.Focused is { ShowsFocus: true } focused && focused.IsInside(this))
            HideWithDelay();
        else
            Hide();
    }

    void LetButtonsRise()
    {
        var delay = 0f;
        foreach (var button in Buttons.Children)
        {
            if (!button.Visible)
                continue;
            Tween.Kill(button);
            (button.Offset, button.Alpha) = (new Vector2(0, Rise), 0);
            button.ShiftTo(Vector2.Zero, RiseSeconds).After(delay);
            button.FadeTo(1, RiseSeconds).After(delay);
            delay += NextButton;
        }
    }
}
