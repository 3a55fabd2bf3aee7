namespace SlimeFarm;

/// <summary>The bus from the interface to the game.</summary>
public static class UIMessageBroker
{
    static readonly MessageBus Bus = new();

    public static int SubscriptionCount => Bus.SubscriptionCount;

    public static void Publish<T>(T message) => Bus.Publish(message);

    public static Signal<T> Receive<T>() => Bus.Receive<T>();

    internal static void Reset() => Bus.Clear();
}
