namespace SlimeFarm;

/// <summary>Waits for objects that have just been ordered.</summary>
public static class StageObjectRootExtensions
{
    /// <summary>Completes when the object is ready, or when it is clear that it never will be.</summary>
    public static Task WaitForObject(this StageObjectRoot root, CancellationToken token) =>
        Wait.Until(() => !root.IsAlive() || root.IsCreationFailed || root.ObjectBase is { IsInstanceReady: true }, token);

    /// <summary>The first one's object of a kind, as soon as it is ready; none when it can't be made or is something else.</summary>
    public static async Task<T?> WaitForFirst<T>(this List<StageObjectRoot> roots, CancellationToken token) where T : StageObjectBase
    {
        if (roots.Count == 0)
            return null;
        await roots[0].WaitForObject(token);
        return roots[0].IsCreationFailed ? null : roots[0].ObjectBase as T;
    }
}
