namespace SlimeFarm;

/// <summary>Shows some controls and hides others, or the other way round.</summary>
public abstract class ObjectSwitch : ControlBehaviour
{
    public Control?[] Active { get; init; } = [];

    public Control?[] Deactive { get; init; } = [];

    public static void Set(Control? go, bool state) => go?.Visible = state;

    protected void Switch(bool state)
    {
        foreach (var control in Active)
            Set(control, state);
        foreach (var control in Deactive)
            Set(control, !state);
    }
}

/// <summary>A button that switches controls.</summary>
public sealed class UIActiveObjects : ObjectSwitch
{
    public void OnClick(bool state) => Switch(state);

    protected override void OnAttached()
    {
        if (Control is not Pressable)
            Log.Error("找不到 Button.");
    }

    protected override void OnClick() => OnClick(true);
}

/// <summary>A toggle that switches controls, from its first state on.</summary>
public sealed class UIToggleObjects : ObjectSwitch
{
    public void DoToggle()
    {
        if (Control is Toggle toggle)
            DoToggle(toggle.IsOn);
    }

    public void DoToggle(bool state) => Switch(state);

    protected override void OnAttached()
    {
        if (Control is not Toggle)
            Log.Error("NO Toggle.");
        DoToggle();
    }

    protected override void OnToggle(bool isOn) => DoToggle(isOn);
}
