namespace SlimeFarm.Engine;

/// <summary>
/// Hands a message to the subscribers of exactly its declared type before <see cref="Publish"/> returns; nothing is kept.
/// </summary>
public sealed class MessageBus
{
    readonly Dictionary<Type, ISignal> _channels = [];

    public int SubscriptionCount => _channels.Values.Sum(static channel => channel.SubscriptionCount);

    public void Publish<T>(T message)
    {
        if (message != null && _channels.TryGetValue(typeof(T), out var channel))
            ((Signal<T>)channel).Publish(message);
    }

    /// <summary>The stream of messages of one type.</summary>
    public Signal<T> Receive<T>()
    {
        if (!_channels.TryGetValue(typeof(T), out var channel))
            _channels[typeof(T)] = channel = new Signal<T>();
        return (Signal<T>)channel;
    }

    public void Clear() => _channels.Clear();
}
