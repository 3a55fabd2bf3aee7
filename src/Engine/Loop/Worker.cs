namespace SlimeFarm.Engine;

/// <summary>Does on another thread what would hold up a frame. Whoever awaits it goes on in the main loop.</summary>
public static class Worker
{
    /// <summary>The work is done at once, so that every run of a test or a long play is the same.</summary>
    public static bool IsInline { get; set; }

    public static Task Run(Action work)
    {
        FrameLoop.EnsureInside();
        if (!IsInline)
            return Task.Run(work);
        try
        {
            work();
            return Task.CompletedTask;
        }
        catch (Exception e)
        {
            return Task.FromException(e);
        }
    }

    public static async Task<T> Run<T>(Func<T> work)
    {
        var result = default(T)!;
        await Run(() => { result = work(); });
        return result;
    }
}
