namespace SlimeFarm.Engine;

/// <summary>Runs the components of all objects: first frames, updates and late updates, in the order in which they were enabled.</summary>
public static class Scene
{
    static readonly List<(Component Component, long Frame)> Newcomers = [];
    static readonly RunList<IUpdate> Updates = new();
    static readonly RunList<IAnimated> Animated = new();
    static readonly RunList<ILateUpdate> LateUpdates = new();
    static long _age;

    /// <summary>Objects that live, models of templates included.</summary>
    internal static int ObjectCount { get; private set; }

    internal static long Born()
    {
        ObjectCount++;
        return ++_age;
    }

    internal static void Died() => ObjectCount--;

    internal static void Started(Component component)
    {
        if (component.HasStarted)
            Register(component);
        else
            Newcomers.Add((component, FrameLoop.Frame));
    }

    internal static void Stopped(Component component)
    {
        if (component is IUpdate update)
            Updates.Remove(update);
        if (component is IAnimated animated)
            Animated.Remove(animated);
        if (component is ILateUpdate lateUpdate)
            LateUpdates.Remove(lateUpdate);
    }

    internal static void RunFirstFrames()
    {
        if (Newcomers.Count == 0)
            return;
        var due = 0;
        for (; due < Newcomers.Count && Newcomers[due].Frame < FrameLoop.Frame; due++)
        {
            var component = Newcomers[due].Component;
            if (!component.IsRunning || component.HasStarted)
                continue;
            component.RunFirstFrame();
            if (component.IsRunning)
                Register(component);
        }
        Newcomers.RemoveRange(0, due);
    }

    internal static void RunUpdates() => Updates.Run(static u => u.Update());

    internal static void RunAnimations() => Animated.Run(static a => a.Animate());

    internal static void RunLateUpdates() => LateUpdates.Run(static u => u.LateUpdate());

    internal static void Reset()
    {
        Newcomers.Clear();
        Updates.Clear();
        Animated.Clear();
        LateUpdates.Clear();
    }

    static void Register(Component component)
    {
        if (component is IUpdate update)
            Updates.Add(update);
        if (component is IAnimated animated)
            Animated.Add(animated);
        if (component is ILateUpdate lateUpdate)
            LateUpdates.Add(lateUpdate);
    }
}
