using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// A small ability that any control can be given with <see cref="Control.With"/>. One that also implements <see cref="IUpdate"/> is called
/// in every frame while its control is shown.
/// </summary>
public abstract class ControlBehaviour
{
    public Control Control { get; internal set; } = null!;

    /// <summary>The control has just got it.</summary>
    protected internal virtual void OnAttached() { }

    protected internal virtual void OnShown() { }

    protected internal virtual void OnHidden() { }

    protected internal virtual void OnHover(bool isOver) { }

    protected internal virtual void OnPress(bool isDown) { }

    protected internal virtual void OnFocus(bool hasFocus) { }

    /// <summary>After the control's own action for a click with the left button, or Enter.</summary>
    protected internal virtual void OnClick() { }

    /// <summary>A toggle went on or off, silently or not.</summary>
    protected internal virtual void OnToggle(bool isOn) { }

    /// <summary>Around the control's own drawing, without its children.</summary>
    protected internal virtual void BeforeDraw(SKCanvas canvas) { }

    protected internal virtual void AfterDraw(SKCanvas canvas) { }
}
