namespace SlimeFarm.ContentBuilder;

/// <summary>Lays the game's fonts and their licence beside the other baked content.</summary>
static class FontBaker
{
    const string Installed = "/usr/share/fonts/truetype/nanum/";

    /// <summary>Each with the place where Debian's packages put it.</summary>
    static readonly (string Name, string OfSystem)[] Files =
    [
        ("NanumSquareRoundR.ttf", Installed + "NanumSquareRoundR.ttf"),
        ("NanumSquareRoundB.ttf", Installed + "NanumSquareRoundB.ttf"),
        ("NanumSquareRoundEB.ttf", Installed + "NanumSquareRoundEB.ttf"),
        ("LICENSE.txt", "/usr/share/doc/fonts-nanum-extra/copyright"),
    ];

    /// <summary>Answers what is missing; the game runs with the system's font then.</summary>
    public static IEnumerable<string> Bake(string source, string output)
    {
        foreach (var (name, ofSystem) in Files)
        {
            var (own, to) = (Path.Combine(source, name), Path.Combine(output, name));
            if (Array.Find([own, ofSystem], File.Exists) is { } from)
                BakedFile.Copy(from, to);
            else if (!File.Exists(to))
                yield return $"{own} is missing; the README says where the font comes from";
        }
    }
}
