using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm.Engine;

/// <summary>Finds the services that live as long as the program, by their type.</summary>
public static class Services
{
    static readonly Dictionary<Type, (object Service, Action Forget)> All = [];

    public static T Add<T>(T service) where T : class
    {
        All[typeof(T)] = (service, static () => Running<T>.Service = null);
        Running<T>.Service = service;
        return service;
    }

    public static T Get<T>() where T : class =>
        TryGet<T>(out var service) ? service : throw new InvalidOperationException($"No service {typeof(T).Name} is running.");

    /// <summary>Only for what may be absent: what comes and goes, and the managers while the game starts.</summary>
    public static bool TryGet<T>([NotNullWhen(true)] out T? service) where T : class
    {
        service = Running<T>.Service;
        return service != null;
    }

    public static void Clear()
    {
        var all = All.Values.ToArray();
        All.Clear(); // first, since a service may call this when it ends
        foreach (var (_, forget) in all)
            forget();
        foreach (var service in all.Select(static one => one.Service).OfType<IDisposable>().Distinct())
            service.Dispose();
    }

    /// <summary>They are asked for hundreds of times a frame: looking each up by its type took a while.</summary>
    static class Running<T> where T : class
    {
        public static T? Service;
    }
}
