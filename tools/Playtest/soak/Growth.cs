namespace SlimeFarm.Playtest;

/// <summary>Watches how much lives on a farm. It rises and falls all day long, but the least of a day must not grow for ever.</summary>
public sealed class Growth
{
    static readonly (string Name, Func<long> Count, long Slack)[] Numbers =
    [
        ("objects", static () => Census.Take().Objects, 600),
        ("tweens", static () => Census.Take().Tweens, 50),
        ("waits", static () => Census.Take().Waits, 20),
        ("timers", static () => Census.Take().Timers, 20),
        ("handlers of every frame", static () => Census.Take().FrameHandlers, 5),
        ("subscriptions", static () => WorldMessageBroker.SubscriptionCount + UIMessageBroker.SubscriptionCount, 20),
        ("bytes", static () => GC.GetTotalMemory(forceFullCollection: true), 20_000_000),
    ];

    readonly long[] _least = new long[Numbers.Length];
    long[]? _leastOfFirstDay;

    public Growth() => Array.Fill(_least, long.MaxValue);

    public void Look()
    {
        for (var i = 0; i < Numbers.Length; i++)
            _least[i] = Math.Min(_least[i], Numbers[i].Count());
    }

    /// <summary>One line for everything of which there is far more than on the first day.</summary>
    public IReadOnlyList<string> EndDay()
    {
        var first = _leastOfFirstDay ??= [.. _least];
        var grown = new List<string>();
        for (var i = 0; i < Numbers.Length; i++)
        {
            if (_least[i] > first[i] * 3 / 2 + Numbers[i].Slack)
                grown.Add($"{Numbers[i].Name} grow: never below {_least[i]} today, {first[i]} on the first day");
        }
        Array.Fill(_least, long.MaxValue);
        return grown;
    }
}
