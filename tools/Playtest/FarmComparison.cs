/*
 * Walks two saves' JSON trees together from the save's root key, collecting differences in one
 * shared list. Objects and arrays both become dictionaries by name, so one recursion serves both,
 * and the names along the way form the path in each report.
 */
using System.Text.Json;

namespace SlimeFarm.Playtest;

/// <summary>Finds what differs between two saved farms, member by member.</summary>
public static class FarmComparison
{
    /// <summary>One line for each difference: its place, what was expected, what is there.</summary>
    public static List<string> Compare(SaveFile expected, SaveFile actual)
    {
        var differences = new List<string>();
        Compare("", Root(expected), Root(actual), differences);
        return differences;

        static JsonElement Root(SaveFile farm) => farm.Get<JsonElement>(StageSaveLoadManager.SaveRootKey);
    }

    /// <summary>
    /// Null means that this side lacks the place, which differs from a JSON null: that would read
    /// "null became nothing".
    /// </summary>
    static void Compare(string place, JsonElement? expected, JsonElement? actual, List<string> differences)
    {
        if (expected?.ValueKind == JsonValueKind.Object && actual?.ValueKind == JsonValueKind.Object)
            CompareAll(place, Members(expected.Value), Members(actual.Value), differences);
        else if (expected?.ValueKind == JsonValueKind.Array && actual?.ValueKind == JsonValueKind.Array)
            CompareAll(place, Items(expected.Value), Items(actual.Value), differences);
        else if (expected?.GetRawText() != actual?.GetRawText())
            differences.Add($"{place}: {Shorten(expected)} became {Shorten(actual)}");
    }

    static void CompareAll(
        string place, Dictionary<string, JsonElement> expected, Dictionary<string, JsonElement> actual, List<string> differences)
    {
        // The union also visits names that only one side has.
        foreach (var name in expected.Keys.Union(actual.Keys))
            Compare($"{place}/{name}", Find(expected, name), Find(actual, name), differences);

        static JsonElement? Find(Dictionary<string, JsonElement> all, string name) => all.TryGetValue(name, out var found) ? found : null;
    }

    static Dictionary<string, JsonElement> Members(JsonElement element) =>
        element.EnumerateObject().ToDictionary(static member => member.Name, static member => member.Value);

    /// <summary>Objects of the farm are found by their ids, everything else by its place in the list.</summary>
    static Dictionary<string, JsonElement> Items(JsonElement element) =>
        element.EnumerateArray().Select(static (item, at) => (Name: NameOf(item) ?? $"{at}", item))
            .ToDictionary(static i => i.Name, static i => i.item);

    static string? NameOf(JsonElement item) =>
        item.ValueKind == JsonValueKind.Object && item.TryGetProperty(nameof(StageObjectRestoreDataBase.InstanceId), out var id)
            ? $"{item.GetProperty(nameof(StageObjectRestoreDataBase.ObjectName))}#{id}"
            : null;

    static string Shorten(JsonElement? element)
    {
        // Only the report is cut; the comparison has already used the full text.
        var text = element?.GetRawText() ?? "nothing";
        return text.Length > 80 ? text[..80] + "…" : text;
    }
}
