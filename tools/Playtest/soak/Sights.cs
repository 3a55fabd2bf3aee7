using System.Globalization;

namespace SlimeFarm.Playtest;

/// <summary>In how many hours each thing of a kind was seen, with all that there are: what a crowd does at once counts once.</summary>
public sealed class Sights
{
    /// <summary>Chance can't keep away what came in at least so many hours of each of many runs.</summary>
    const double Certain = 3.5;

    readonly Dictionary<string, Dictionary<string, int>> _counts = [];
    readonly HashSet<(string Kind, string Name)> _thisHour = [];

    /// <summary>Begins a kind with everything that belongs to it.</summary>
    public void Expect(string kind, IEnumerable<string> names) =>
        _counts[kind] = names.Distinct().ToDictionary(static name => name, static _ => 0);

    public void BeginHour() => _thisHour.Clear();

    /// <summary>What was not expected does not count.</summary>
    public void See(string kind, string name)
    {
        if (_counts[kind].TryGetValue(name, out var hours) && _thisHour.Add((kind, name)))
            _counts[kind][name] = hours + 1;
    }

    /// <summary>
    /// What should have been seen in so many days: everything that nobody has ever noted, and what was noted often enough to come by now.
    /// </summary>
    public IEnumerable<(string Kind, string Name)> FindMissing(double days, Dictionary<string, Dictionary<string, double>> noted) =>
        from kind in _counts
        from name in kind.Value
        where name.Value == 0 && days * noted.GetValueOrDefault(kind.Key, []).GetValueOrDefault(name.Key, double.MaxValue) > Certain
        select (kind.Key, name.Key);

    /// <summary>Notes in how many hours a day each thing was seen at least, in this run and all that were noted before.</summary>
    public void Note(double days, Dictionary<string, Dictionary<string, double>> noted)
    {
        foreach (var (kind, names) in _counts)
        {
            var rates = noted.GetValueOrDefault(kind, []);
            noted[kind] = names.Keys.Where(name => names[name] > 0 || rates.ContainsKey(name)).Order(StringComparer.Ordinal)
                .ToDictionary(static name => name, FindLeast);

            double FindLeast(string name) => Math.Min(Math.Round(names[name] / days, 2), rates.GetValueOrDefault(name, double.MaxValue));
        }
    }

    /// <summary>Kind by kind: what nobody has ever noted, what stayed away this time, what was rare, and what came every day.</summary>
    public void Print(double days, Dictionary<string, Dictionary<string, double>>? noted = null)
    {
        foreach (var (kind, names) in _counts)
        {
            Console.WriteLine(kind);
            var known = noted?.GetValueOrDefault(kind) ?? [];
            var missed = names.Where(static name => name.Value == 0).Select(static name => name.Key).ToLookup(known.ContainsKey);
            Print("never", missed[false]);
            Print("missed", missed[true]);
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
