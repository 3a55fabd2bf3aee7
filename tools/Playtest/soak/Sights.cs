using System.Globalization;

namespace SlimeFarm.Playtest;

/// <summary>How often each thing of a kind was seen, with all that there are.</summary>
public sealed class Sights
{
    readonly Dictionary<string, Dictionary<string, int>> _counts = [];

    /// <summary>Begins a kind with everything that belongs to it.</summary>
    public void Expect(string kind, IEnumerable<string> names) => _counts[kind] = names.Distinct().ToDictionary(static name => name, static _ => 0);

    /// <summary>What was not expected does not count.</summary>
    public void See(string kind, string name)
    {
        if (_counts[kind].TryGetValue(name, out var times))
            _counts[kind][name] = times + 1;
    }

    /// <summary>What nobody has seen yet.</summary>
    public IEnumerable<(string Kind, string Name)> FindUnseen() =>
        from kind in _counts
        from name in kind.Value
        where name.Value == 0
        select (kind.Key, name.Key);

    /// <summary>Kind by kind: what never happens, what less than once a day, and what more often.</summary>
    public void Print(double days)
    {
        foreach (var (kind, names) in _counts)
        {
            Console.WriteLine(kind);
            Print("never", names.Where(static name => name.Value == 0).Select(static name => name.Key));
            Print("rare", names.Where(name => name.Value > 0 && name.Value < days).Select(static name => name.Key));
            Print("often", names.Where(name => name.Value >= days).OrderByDescending(static name => name.Value)
                .Select(name => string.Create(CultureInfo.InvariantCulture, $"{name.Key} {name.Value / days:0.#}")));
        }
    }

    static void Print(string howOften, IEnumerable<string> names)
    {
        if (names.Any())
            Console.WriteLine($"  {howOften,-6} {string.Join(", ", names)}");
    }
}
