namespace SlimeFarm.Engine;

/// <summary>Movements of controls. All run in real time: the interface lives on while the stage stands still.</summary>
public static class ControlTweens
{
    public static Tween FadeTo(this Control control, float alpha, float seconds) =>
        Tween.To(control, static c => c.Alpha, alpha, seconds, static (c, x) => c.Alpha = x).Real();

    /// <summary>To another place, which the layout follows.</summary>
    public static Tween MoveTo(this Control control, Vector2 position, float seconds) =>
        Tween.To(control, static c => c.Position, position, seconds, static (c, v) => c.Position = v).Real();

    /// <summary>To another offset from its place, without any layout.</summary>
    public static Tween ShiftTo(this Control control, Vector2 offset, float seconds) =>
        Tween.To(control, static c => c.Offset, offset, seconds, static (c, v) => c.Offset = v).Real();

    public static Tween ScaleTo(this Control control, Vector2 scale, float seconds) =>
        Tween.To(control, static c => c.Scale, scale, seconds, static (c, v) => c.Scale = v).Real();

    public static Tween TurnTo(this Control control, float degrees, float seconds) =>
        Tween.To(control, static c => c.Rotation, degrees, seconds, static (c, x) => c.Rotation = x).Real();

    public static Tween PunchScale(this Control control, Vector2 by, float seconds, int vibrato = 10, float elasticity = 1) =>
        Tween.Punch(control, static c => c.Scale, by, seconds, vibrato, elasticity, static (c, v) => c.Scale = v).Real();

    public static Tween PunchOffset(this Control control, Vector2 by, float seconds, int vibrato = 5, float elasticity = 0.3f) =>
        Tween.Punch(control, static c => c.Offset, by, seconds, vibrato, elasticity, static (c, v) => c.Offset = v).Real();
}
