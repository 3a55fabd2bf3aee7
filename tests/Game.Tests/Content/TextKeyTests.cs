using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace SlimeFarm.Game.Tests;

/// <summary>The texts that the code asks for, also on screens that no test opens.</summary>
public sealed class TextKeyTests
{
    static readonly GameSource Source = new();

    static readonly string[] Known =
    [
        .. Directory.GetFiles(Repository.Find("content/text"), "*.json")
            .SelectMany(static file => JsonNode.Parse(File.ReadAllText(file))!.AsObject()
                .Select(text => $"{Path.GetFileNameWithoutExtension(file)}/{text.Key}")),
    ];

    [Fact]
    public void EveryKeyInTheCodeHasItsText()
    {
        var asked = (
            from call in Source.Calls("GameLocalization.Get").Concat(Source.Calls("LocalizedString..ctor"))
            let tables = string.Join('|', Source.Strings(call[0]).Select(static table => table.Pattern).Distinct())
            from key in Source.Strings(call[1])
            where tables != "" && key.Pattern != ""
            select (Pattern: $"({tables})/{key.Pattern}", key.Place)).ToArray();

        Assert.Contains(asked, static key => key.Place.StartsWith(nameof(UICommonSettingContainer))); // reached through two helpers
        AssertKnown(asked);
    }

    [Fact]
    public void TheGuideHasAllWordingsOfItsLines() => AssertKnown(
        from call in Source.Calls("GameStageUI_NpcNoti.Say")
        where call[1].ConstantValue.HasValue
        from line in Source.Strings(call[4])
        from wording in Enumerable.Range(0, (int)call[1].ConstantValue.Value!)
        select ($"NpcNoti/{line.Pattern}{wording}", line.Place));

    static void AssertKnown(IEnumerable<(string Pattern, string Place)> asked)
    {
        Assert.NotEmpty(asked);
        var missing = asked.Where(static key => !Known.Any(new Regex($"^{key.Pattern}$").IsMatch))
            .Select(static key => $"{key.Place}: there is no text {key.Pattern}").Distinct().ToArray();
        Assert.True(missing.Length == 0, string.Join('\n', missing));
    }
}
