namespace SlimeFarm.Engine;

/// <summary>Waits that end on the main loop: frames and conditions. Delays belong to a clock: <see cref="Clock.Delay"/>.</summary>
public static class Wait
{
    static readonly List<Waiter> Waiting = [];
    static readonly List<Waiter> Testing = [];

    public static Task NextFrame(CancellationToken token = default) => Frames(1, token);

    public static Task Frames(int count, CancellationToken token = default) =>
        Start(new Waiter(null, FrameLoop.Frame + Math.Max(1, count), token));

    internal static int Count => Waiting.Count;

    /// <summary>Completes when the condition holds; it is tested at once and then once a frame.</summary>
    public static Task Until(Func<bool> condition, CancellationToken token = default)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);
        return condition() ? Task.CompletedTask : Start(new Waiter(condition, 0, token));
    }

    /// <summary>Starts work that nobody awaits; what it throws is logged, cancellation is silent.</summary>
    public static async void Forget(this Task task, string doing)
    {
        try
        {
            await task;
        }
        catch (Exception e)
        {
            Log.Exception(e, doing);
        }
    }

    internal static void Run()
    {
        if (Waiting.Count == 0)
            return;
        Testing.AddRange(Waiting);
        Waiting.Clear();
        foreach (var waiter in Testing)
        {
            if (!waiter.TryFinish())
                Waiting.Add(waiter);
        }
        Testing.Clear();
    }

    internal static void Reset()
    {
        Waiting.Clear();
        Testing.Clear();
    }

    static Task Start(Waiter waiter)
    {
        FrameLoop.EnsureInside();
        Waiting.Add(waiter);
        return waiter.Task;
    }

    sealed class Waiter(Func<bool>? condition, long frame, CancellationToken token) : TaskCompletionSource
    {
        public bool TryFinish()
        {
            if (token.IsCancellationRequested)
                return TrySetCanceled(token);
            try
            {
                return (condition?.Invoke() ?? FrameLoop.Frame >= frame) && TrySetResult();
            }
            catch (Exception e)
            {
                return TrySetException(e);
            }
        }
    }
}
