namespace SlimeFarm;

/// <summary>Shows something only while the pointer is over the control, or the keyboard has reached it.</summary>
public sealed class UIGameObjectMouseOver(Control hoverObject) : ControlBehaviour, IUpdate
{
    public void ResetMouseState() => hoverObject.Visible = false;

    public void Update() => hoverObject.Visible = Control.IsHovered || Control is Pressable { ShowsFocus: true };

    protected override void OnAttached() => hoverObject.Touchable = false;

    protected override void OnShown() => ResetMouseState();
}
