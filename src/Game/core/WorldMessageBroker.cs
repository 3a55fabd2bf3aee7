namespace SlimeFarm;

/// <summary>The bus on which the stage and its objects tell each other what happens.</summary>
public static class WorldMessageBroker
{
    static readonly MessageBus Bus = new();

    public static int SubscriptionCount => Bus.SubscriptionCount;

    public static void Publish<T>(T message) => Bus.Publish(message);

    public static Signal<T> Receive<T>() => Bus.Receive<T>();

    internal static void Reset() => Bus.Clear();
}
