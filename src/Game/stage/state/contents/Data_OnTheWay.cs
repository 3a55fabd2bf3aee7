namespace SlimeFarm;

/// <summary>
/// What the player has earned or paid for and is not on the farm yet. Whoever waits between taking and giving calls <c>Send</c> in the
/// step that takes and <c>Arrive</c> in the step that gives, or <c>Carry</c> where one method does both; what a save finds in between is
/// handed over when the farm is entered again. An object that has been ordered needs no entry: a save makes it first.
/// </summary>
public sealed class Data_OnTheWay
{
    public Dictionary<EItemType, int> Items { get; set; } = [];

    public List<Newcomer> Slimes { get; set; } = [];

    /// <summary>The ids of slimes in the middle of their evolution.</summary>
    public HashSet<int> Evolving { get; set; } = [];

    /// <summary>The days for which helpers are expected, by their titles.</summary>
    public Dictionary<string, int> Visits { get; set; } = [];

    public void Send(EItemType type, int count)
    {
        if (count > 0)
            Items.Increment(type, count);
    }

    public void Arrive(EItemType type, int count)
    {
        if (Items.Remove(type, out var sent))
            Send(type, sent - count);
    }

    /// <summary>Sends items that arrive when the result is disposed.</summary>
    public Load Carry(EItemType type, int count)
    {
        Send(type, count);
        return new Load(this, type, count);
    }

    public void Send(SlimeData kind, ERarity rarity) => Slimes.Add(new Newcomer { Guid = kind.guid, Rarity = rarity });

    public void Arrive(SlimeData kind, ERarity rarity) => Slimes.Remove(new Newcomer { Guid = kind.guid, Rarity = rarity });

    /// <summary>Items that are on their way as long as somebody waits.</summary>
    public readonly struct Load(Data_OnTheWay way, EItemType type, int count) : IDisposable
    {
        public void Dispose() => way.Arrive(type, count);
    }

    /// <summary>A slime that is still to come.</summary>
    public sealed record Newcomer
    {
        public string Guid { get; set; } = "";

        public ERarity Rarity { get; set; }
    }
}
