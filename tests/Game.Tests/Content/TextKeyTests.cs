using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace SlimeFarm.Game.Tests;

/// <summary>The texts that the code asks for, also on screens that no test opens.</summary>
public sealed class TextKeyTests
{
    [Fact]
    public void EveryKeyInTheCodeHasItsText()
    {
        var known = Directory.GetFiles(Repository.Find("content/text"), "*.json")
            .SelectMany(static file => JsonNode.Parse(File.ReadAllText(file))!.AsObject()
                .Select(text => $"{Path.GetFileNameWithoutExtension(file)}/{text.Key}"))
            .ToArray();
        var source = new GameSource();

        var asked = (
            from call in source.Calls("GameLocalization.Get").Concat(source.Calls("LocalizedString..ctor"))
            let tables = string.Join('|', source.Strings(call[0]).Select(static table => table.Pattern).Distinct())
            from key in source.Strings(call[1])
            where tables != "" && key.Pattern != ""
            select (Pattern: $"({tables})/{key.Pattern}", key.Place)).ToArray();

        Assert.Contains(asked, static key => key.Place.StartsWith(nameof(UICommonSettingContainer))); // reached through two helpers
        var missing = asked.Where(key => !known.Any(new Regex($"^{key.Pattern}$").IsMatch))
            .Select(static key => $"{key.Place}: there is no text {key.Pattern}").Distinct().ToArray();
        Assert.True(missing.Length == 0, string.Join('\n', missing));
    }
}
