using R3;

namespace SlimeFarm.Engine;

/// <summary>
/// An event: handlers run at once and in order of subscription, and whoever was subscribed when a call began is reached, even if a
/// handler unsubscribes itself or others. As an <see cref="Observable{T}"/> it can be filtered and cut with R3's operators.
/// </summary>
public sealed class Signal<T> : Observable<T>, ISignal
{
    Handler[] _handlers = [];

    public int SubscriptionCount => _handlers.Length;

    /// <summary>What a handler throws goes back to the publisher.</summary>
    public void Publish(T value)
    {
        foreach (var handler in _handlers)
            handler.Call(value);
    }

    public IDisposable Subscribe(Action<T> handler) => Add(handler);

    public void Clear() => _handlers = [];

    protected override IDisposable SubscribeCore(Observer<T> observer) => Add(observer.OnNext);

    Handler Add(Action<T> call)
    {
        var handler = new Handler(this, call);
        _handlers = [.. _handlers, handler];
        return handler;
    }

    sealed class Handler(Signal<T> signal, Action<T> call) : IDisposable
    {
        public Action<T> Call => call;

        public void Dispose() => signal._handlers = Array.FindAll(signal._handlers, h => h != this);
    }
}

/// <summary>A signal whose messages don't matter.</summary>
interface ISignal
{
    int SubscriptionCount { get; }
}
