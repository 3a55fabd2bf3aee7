using System.Text.Json;
using System.Text.RegularExpressions;

namespace SlimeFarm.ContentBuilder;

/// <summary>Reads the text tables: one file each, with English and Korean side by side under every key.</summary>
sealed partial class TextLibrary
{
    static readonly string[] Languages = ["en", "ko"];

    readonly Problems _problems;
    readonly Dictionary<string, TextTables> _texts = Languages.ToDictionary(language => language, _ => new TextTables());

    public TextLibrary(string folder, Problems problems)
    {
        _problems = problems;
        foreach (var file in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
            Read(file);
    }

    public bool Has(string table, string key) => _texts[Languages[0]].Find(table, key) != null;

    /// <summary>Writes one file for each language.</summary>
    public void Write(string folder)
    {
        foreach (var (language, texts) in _texts)
            BakedFile.Write(Path.Combine(folder, language + ".bin"), texts.Write);
    }

    void Read(string file)
    {
        var (name, table) = (Path.GetFileName(file), Path.GetFileNameWithoutExtension(file));
        try
        {
            foreach (var entry in JsonDocument.Parse(File.ReadAllText(file)).RootElement.EnumerateObject())
                Read(name, table, entry);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            _problems.Add(name, "", "this is no table of texts: " + e.Message);
        }
    }

    void Read(string file, string table, JsonProperty entry)
    {
        if (Has(table, entry.Name))
            _problems.Add(file, entry.Name, "the key stands here twice");
        var arguments = "";
        foreach (var language in Languages)
        {
            var text = entry.Value.TryGetProperty(language, out var value) ? value.GetString() ?? "" : "";
            if (text.Length == 0)
                _problems.Add(file, entry.Name, $"the text in '{language}' is missing");
            var found = string.Join(' ', Arguments().Matches(text).Select(match => match.Value).Distinct().Order(StringComparer.Ordinal));
            if (language != Languages[0] && found != arguments)
                _problems.Add(file, entry.Name, $"the languages have different arguments: '{arguments}' and '{found}'");
            arguments = found;
            _texts[language].Add(table, entry.Name, text);
        }
    }

    [GeneratedRegex(@"\{[^}]*\}")]
    private static partial Regex Arguments();
}
