using System.Reflection;
using R3;

namespace SlimeFarm;

/// <summary>Marks a method with one parameter as the handler of interface messages of that parameter's type.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MessageHandlerAttribute : Attribute;

/// <summary>Subscribes an object's marked methods to the interface's bus.</summary>
public static class UIMessageRouter
{
    static readonly MethodInfo SubscribeMethod = typeof(UIMessageRouter)
        .GetMethod(nameof(Subscribe), BindingFlags.NonPublic | BindingFlags.Static)!;

    /// <summary>The subscriptions end together when the returned group is disposed.</summary>
    public static IDisposable RegisterHandlers(object target)
    {
        var subscriptions = new CompositeDisposable();
        foreach (var method in target.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            var parameters = method.GetParameters();
            if (method.IsDefined(typeof(MessageHandlerAttribute)) && parameters.Length == 1)
                subscriptions.Add(
                    (IDisposable)SubscribeMethod.MakeGenericMethod(parameters[0].ParameterType).Invoke(null, [target, method])!);
        }
        return subscriptions;
    }

    static IDisposable Subscribe<T>(object target, MethodInfo method) =>
        UIMessageBroker.Receive<T>().Subscribe(method.ReturnType == typeof(void)
            ? method.CreateDelegate<Action<T>>(target)
            : message => method.Invoke(target, [message]));
}
