namespace SlimeFarm.ContentBuilder;

/// <summary>Lays the game's fonts and their licence beside the other baked content.</summary>
static class FontBaker
{
    static readonly string[] Fonts = ["NanumSquareRoundR.ttf", "NanumSquareRoundB.ttf", "NanumSquareRoundEB.ttf"];

    /// <summary>Answers what is missing; the game runs with the system's font then.</summary>
    public static IEnumerable<string> Bake(string source, string output)
    {
        Directory.CreateDirectory(output);
        foreach (var name in Fonts.Append("LICENSE.txt"))
        {
            var from = Path.Combine(source, name);
            var to = Path.Combine(output, name);
            if (File.Exists(from))
                File.Copy(from, to, overwrite: true);
            else if (!File.Exists(to))
                yield return $"{from} is missing; the game will use the system's font";
        }
    }
}
