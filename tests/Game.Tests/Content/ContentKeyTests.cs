using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace SlimeFarm.Game.Tests;

/// <summary>The texts, sounds and pictures that the code asks for, also on screens that no test opens.</summary>
public sealed class ContentKeyTests
{
    static readonly GameSource Source = new();

    static readonly string Baked = ContentFolder.Find();

    static readonly string[] Texts =
    [
        .. Directory.GetFiles(Repository.Find("content/text"), "*.json")
            .SelectMany(static file => JsonNode.Parse(File.ReadAllText(file))!.AsObject()
                .Select(text => $"{Path.GetFileNameWithoutExtension(file)}/{text.Key}")),
    ];

    [Fact]
    public void EveryTextIsThere()
    {
        var asked = (
            from call in Source.Calls("GameLocalization.Get").Concat(Source.Calls("LocalizedString..ctor"))
            let tables = string.Join('|', Source.Strings(call[0]).Select(static table => table.Pattern).Distinct())
            from key in Source.Strings(call[1])
            where tables != "" && key.Pattern != ""
            select (Pattern: $"({tables})/{key.Pattern}", key.Place)).ToArray();

        Assert.Contains(asked, static key => key.Place.StartsWith(nameof(UICommonSettingContainer))); // reached through two helpers
        AssertKnown("text", Texts, asked);
    }

    [Fact]
    public void TheGuideHasAllWordingsOfItsLines() => AssertKnown("text", Texts,
        from call in Source.Calls("GameStageUI_NpcNoti.Say")
        where call[1].ConstantValue.HasValue
        from line in Source.Strings(call[4])
        from wording in Enumerable.Range(0, (int)call[1].ConstantValue.Value!)
        select ($"NpcNoti/{line.Pattern}{wording}", line.Place));

    /// <summary>Of names that only the running game puts together, the end is unknown here.</summary>
    [Fact]
    public void EverySoundIsThere() => AssertKnown("sound",
        Directory.GetFiles(Path.Combine(Baked, "sound"), "*.wav", SearchOption.AllDirectories)
            .Select(static file => Path.ChangeExtension(Path.GetRelativePath(Path.Combine(Baked, "sound"), file), null)),
        from table in ((string Method, string Name)[])[("ManagerSound.PlaySFX", "effect"), ("ManagerSound.PlayUI", "ui")]
        from call in Source.Calls(table.Method)
        from key in Source.Strings(call[0])
        where !key.Pattern.EndsWith(".*")
        select ($"{table.Name}/{key.Pattern}", key.Place));

    [Fact]
    public void EveryPictureIsThere()
    {
        using var pictures = new SpriteFile(Path.Combine(Baked, "art", "sprites.bin"));
        AssertKnown("picture", pictures.Sprites.Select(static picture => picture.Key),
            from call in Source.Calls("Assets.Sprite").Concat(Source.Calls("Image..ctor"))
            from key in Source.Strings(call[0])
            where key.Pattern != ""
            select key);
    }

    /// <summary>Nobody would miss a seat with a mistyped name: slimes only never sit there.</summary>
    [Fact]
    public void EveryAnchorIsAskedFor()
    {
        using var pictures = new SpriteFile(Path.Combine(Baked, "art", "sprites.bin"));
        var words = Source.Constants.Append(SpriteRenderer.FaceAnchor).Select(KindOf).ToHashSet();
        var kinds = pictures.Sprites.SelectMany(static picture => picture.Anchors.Keys).Select(KindOf).Where(words.Contains).ToHashSet();
        Faults.AssertNone(
            from picture in pictures.Sprites
            from anchor in picture.Anchors.Keys
            where !kinds.Contains(KindOf(anchor))
            select $"{picture.Key}: the game knows no 'anchor-{anchor}', but {string.Join(", ", kinds.Order())}");

        static string KindOf(string anchor) => anchor.Split('-')[0];
    }

    static void AssertKnown(string kind, IEnumerable<string> known, IEnumerable<(string Pattern, string Place)> asked)
    {
        var keys = known.ToArray();
        Assert.NotEmpty(asked);
        Faults.AssertNone(
            from key in asked
            where !keys.Any(new Regex($"^{key.Pattern}$").IsMatch)
            select $"{key.Place}: there is no {kind} {key.Pattern}");
    }
}
