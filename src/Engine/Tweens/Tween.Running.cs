namespace SlimeFarm.Engine;

public abstract partial class Tween
{
    static readonly List<Tween> Running = [];

    internal static int RunningCount => Running.Count;

    /// <summary>True for a step of a sequence: the sequence moves it.</summary>
    internal bool IsStep { get; set; }

    /// <summary>Ends all movements of the target where they are; steps of a sequence that have not begun yet stay.</summary>
    public static void Kill(object? target) => EndAll(target, complete: false);

    /// <summary>Jumps to the end of all movements of the target.</summary>
    public static void Complete(object? target) => EndAll(target, complete: true);

    public static bool IsRunning(object? target)
    {
        foreach (var tween in Running)
        {
            if (!tween.IsStep && tween.IsActive && tween.Moves(target))
                return true;
        }
        return false;
    }

    /// <summary>One tween pass. What is started in it runs from the next one on.</summary>
    internal static void RunAll()
    {
        for (int i = 0, count = Running.Count; i < count; i++)
            Running[i].Advance();
        Running.RemoveAll(static t => !t.IsActive || t.IsStep);
    }

    internal static void Reset() => Running.Clear();

    /// <summary>Whether the tween, or a step of it that is under way, moves the target.</summary>
    internal virtual bool Moves(object? target) => Target == target;

    internal virtual void EndOn(object target, bool complete)
    {
        if (Target != target && this != target)
            return;
        if (complete)
            Complete();
        else
            Kill();
    }

    static void EndAll(object? target, bool complete)
    {
        if (target == null)
            return;
        for (int i = 0, count = Running.Count; i < count; i++)
        {
            if (!Running[i].IsStep)
                Running[i].EndOn(target, complete);
        }
    }

    static bool IsDead(object target) => target switch
    {
        SceneObject thing => thing.IsDestroyed,
        Transform transform => transform.Object.IsDestroyed,
        Component component => component.IsDestroyed,
        _ => false,
    };

    void Advance()
    {
        if (!IsActive || IsStep)
            return;
        if (_born != FrameLoop.Frame)
            _time += Clock.Delta;
        SeekSafely(_time);
    }
}
