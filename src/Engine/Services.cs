using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm.Engine;

/// <summary>Finds the services that live as long as the program, by their type.</summary>
public static class Services
{
    static readonly Dictionary<Type, object> All = [];

    public static T Add<T>(T service) where T : class
    {
        All[typeof(T)] = service;
        return service;
    }

    public static T Get<T>() where T : class =>
        TryGet<T>(out var service) ? service : throw new InvalidOperationException($"No service {typeof(T).Name} is running.");

    /// <summary>Only for what may be absent: what comes and goes, and the managers while the game starts.</summary>
    public static bool TryGet<T>([NotNullWhen(true)] out T? service) where T : class
    {
        service = All.GetValueOrDefault(typeof(T)) as T;
        return service != null;
    }

    public static void Clear()
    {
        var services = All.Values.OfType<IDisposable>().Distinct().ToArray();
        All.Clear(); // first, since a service may call this when it ends
        foreach (var service in services)
            service.Dispose();
    }
}
