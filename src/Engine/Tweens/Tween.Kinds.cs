namespace SlimeFarm.Engine;

public abstract partial class Tween
{
    /// <summary>Calls an action after a time, unless the target ends before.</summary>
    public static Tween Delay(object target, float seconds, Action action) => new WaitTween(target, seconds).OnComplete(action);

    /// <summary>Runs a value from one number to another. Write the setter as a static lambda: it is handed the target.</summary>
    public static Tween Value<T>(T target, float from, float to, float seconds, Action<T, float> set) where T : class =>
        new ValueTween<T, float>(target, from, to, seconds, set, float.Lerp);

    public static Tween Value<T>(T target, Vector2 from, Vector2 to, float seconds, Action<T, Vector2> set) where T : class =>
        new ValueTween<T, Vector2>(target, from, to, seconds, set, Vector2.Lerp);

    public static Tween Value<T>(T target, Color from, Color to, float seconds, Action<T, Color> set) where T : class =>
        new ValueTween<T, Color>(target, from, to, seconds, set, Color.Lerp);

    /// <summary>Counts in whole numbers.</summary>
    public static Tween Count<T>(T target, int from, int to, float seconds, Action<T, int> set) where T : class =>
        new ValueTween<T, int>(target, from, to, seconds, set, static (a, b, t) => (int)MathF.Round(a + (b - a) * t));

    /// <summary>Runs a property from the value that it has when the movement begins.</summary>
    public static Tween To<T>(T target, Func<T, float> get, float to, float seconds, Action<T, float> set) where T : class =>
        new ValueTween<T, float>(target, default, to, seconds, set, float.Lerp) { Start = get };

    public static Tween To<T>(T target, Func<T, Vector2> get, Vector2 to, float seconds, Action<T, Vector2> set) where T : class =>
        new ValueTween<T, Vector2>(target, default, to, seconds, set, Vector2.Lerp) { Start = get };

    public static Tween To<T>(T target, Func<T, Color> get, Color to, float seconds, Action<T, Color> set) where T : class =>
        new ValueTween<T, Color>(target, default, to, seconds, set, Color.Lerp) { Start = get };

    public static Tween Move(Transform transform, Vector2 to, float seconds, bool world = false) =>
        new PlaceTween(transform, to.X, to.Y, seconds, world);

    public static Tween MoveX(Transform transform, float to, float seconds, bool world = false) =>
        new PlaceTween(transform, to, null, seconds, world);

    public static Tween MoveY(Transform transform, float to, float seconds, bool world = false) =>
        new PlaceTween(transform, null, to, seconds, world);

    public static Tween MoveXBy(Transform transform, float by, float seconds, bool world = false) =>
        new PlaceTween(transform, by, null, seconds, world) { IsRelative = true };

    public static Tween MoveYBy(Transform transform, float by, float seconds, bool world = false) =>
        new PlaceTween(transform, null, by, seconds, world) { IsRelative = true };

    /// <summary>Hops in arcs of a height, so many in the whole time. Linear unless an ease is given: the arc has its own.</summary>
    public static Tween Jump(Transform transform, Vector2 to, float height, float seconds, int jumps = 1, bool world = false) =>
        new PlaceTween(transform, to.X, to.Y, seconds, world) { Height = height, Jumps = jumps }.Ease(Ease.Linear);

    public static Tween JumpBy(Transform transform, Vector2 by, float height, float seconds, int jumps = 1, bool world = false) =>
        new PlaceTween(transform, by.X, by.Y, seconds, world) { Height = height, Jumps = jumps, IsRelative = true }.Ease(Ease.Linear);

    /// <summary>Flies along a smooth curve through all points; <paramref name="reached"/> is told the index of each.</summary>
    public static Tween Path(Transform transform, IReadOnlyList<Vector2> points, float seconds, Action<int>? reached = null) =>
        new PathTween(transform, points, seconds, reached).Ease(Ease.Linear);

    public static Tween Scale(Transform transform, float to, float seconds) => Scale(transform, new Vector2(to), seconds);

    public static Tween Scale(Transform transform, Vector2 to, float seconds) =>
        To(transform, static t => t.LocalScale, to, seconds, static (t, v) => t.LocalScale = v);

    public static Tween ScaleX(Transform transform, float to, float seconds) =>
        To(transform, static t => t.LocalScale.X, to, seconds, static (t, v) => t.LocalScale = t.LocalScale with { X = v });

    public static Tween ScaleY(Transform transform, float to, float seconds) =>
        To(transform, static t => t.LocalScale.Y, to, seconds, static (t, v) => t.LocalScale = t.LocalScale with { Y = v });

    /// <summary>Turns to an angle the short way.</summary>
    public static Tween Rotate(Transform transform, float degrees, float seconds) =>
        Turn(transform, degrees, seconds, static (from, to) => from + MathF.IEEERemainder(to - from, 360));

    /// <summary>Turns to an angle through every degree: 360 is one whole turn, 1080 three.</summary>
    public static Tween Spin(Transform transform, float degrees, float seconds) => Turn(transform, degrees, seconds, null);

    /// <summary>Turns on from the angle that it has when the movement begins.</summary>
    public static Tween SpinBy(Transform transform, float degrees, float seconds) =>
        Turn(transform, degrees, seconds, static (from, by) => from + by);

    /// <summary>
    /// Swings out by a vector and back, so many times in the whole time, each time to the other side and weaker by
    /// <paramref name="elasticity"/>. It ends where it began.
    /// </summary>
    public static Tween Punch<T>(
        T target, Func<T, Vector2> get, Vector2 by, float seconds, int vibrato, float elasticity, Action<T, Vector2> set) where T : class =>
        new SwingTween<T>(target, get, Swings.Punch(by, seconds, vibrato, elasticity), seconds, set);

    public static Tween PunchScale(Transform transform, Vector2 by, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(transform, static t => t.LocalScale, by, seconds, vibrato, elasticity, static (t, v) => t.LocalScale = v);

    public static Tween PunchPosition(Transform transform, Vector2 by, float seconds, int vibrato = 5, float elasticity = 0.3f) =>
        Punch(transform, static t => t.LocalPosition, by, seconds, vibrato, elasticity, static (t, v) => t.LocalPosition = v);

    public static Tween PunchRotation(Transform transform, float degrees, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(transform, static t => new Vector2(t.LocalRotation, 0), new Vector2(degrees, 0), seconds, vibrato, elasticity,
            static (t, v) => t.LocalRotation = v.X);

    /// <summary>
    /// Shakes with a strength for each axis, fading out; it ends where it began. <paramref name="randomness"/> 0 swings straight to and
    /// fro, 90 makes every swing a surprise.
    /// </summary>
    public static Tween Shake<T>(
        T target, Func<T, Vector2> get, Vector2 strength, float seconds, int vibrato, float randomness, Action<T, Vector2> set)
        where T : class =>
        new SwingTween<T>(target, get, Swings.Shake(strength, seconds, vibrato, randomness), seconds, set);

    public static Tween ShakePosition(Transform transform, Vector2 strength, float seconds, int vibrato = 10, float randomness = 90) =>
        Shake(transform, static t => t.LocalPosition, strength, seconds, vibrato, randomness, static (t, v) => t.LocalPosition = v);

    static Tween Turn(Transform transform, float degrees, float seconds, Func<float, float, float>? goal) =>
        new ValueTween<Transform, float>(transform, 0, degrees, seconds, static (t, v) => t.LocalRotation = v, float.Lerp)
        {
            Start = static t => t.LocalRotation,
            Goal = goal,
        };
}
