using System.Text.Json;

namespace SlimeFarm.ContentBuilder;

/// <summary>
/// Reads the records of a content folder. Each file is named after its kind and holds an object of name → record; an entry "$defaults"
/// is laid under all records of the file. First all records are created, then they are filled, so that they can refer to each other.
/// </summary>
sealed class RecordLibrary
{
    const string Defaults = "$defaults";

    static readonly JsonDocumentOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    readonly Problems _problems;
    readonly Dictionary<string, Record> _byGuid = [];
    readonly Dictionary<string, List<Record>> _byTitle = [];
    readonly List<Source> _sources = [];

    public RecordLibrary(string folder, ContentParts parts, Problems problems)
    {
        _problems = problems;
        foreach (var file in Directory.GetFiles(folder, "*.json").Where(IsNamedAfterKind).Order(StringComparer.Ordinal))
            Create(file);
        var values = new JsonValues(this, parts, problems);
        foreach (var source in _sources)
        {
            if (source.Defaults is { } defaults)
                values.Fill(source.Record, defaults, source.File, source.Record.name);
            values.Fill(source.Record, source.Json, source.File, source.Record.name);
        }
    }

    public IReadOnlyList<Record> Records => [.. _sources.Select(source => source.Record)];

    /// <summary>Calls back for every record with the file it stands in.</summary>
    public void ForEach(Action<Record, string> action) => _sources.ForEach(source => action(source.Record, source.File));

    /// <summary>The record that a text names: by guid, by title, or by "Kind:title" where several kinds have the title.</summary>
    public Record? Find(Type kind, string text, out string problem)
    {
        problem = "";
        if (_byGuid.TryGetValue(text, out var byGuid) && kind.IsInstanceOfType(byGuid))
            return byGuid;
        var colon = text.IndexOf(':');
        var found = _byTitle.GetValueOrDefault(text[(colon + 1)..], [])
            .Where(record => kind.IsInstanceOfType(record) && (colon < 0 || record.GetType().Name == text[..colon]))
            .ToArray();
        if (found.Length == 1)
            return found[0];
        problem = found.Length == 0
            ? $"there is no {kind.Name} '{text}'"
            : $"'{text}' may be {string.Join(" or ", found.Select(record => $"'{record.GetType().Name}:{text}'"))}";
        return null;
    }

    /// <summary>Files in small letters hold other data and are read by whom they concern.</summary>
    static bool IsNamedAfterKind(string file) => char.IsUpper(Path.GetFileName(file)[0]);

    void Create(string file)
    {
        var fileName = Path.GetFileName(file);
        if (RecordMembers.FindKind(Path.GetFileNameWithoutExtension(file)) is not { } kind)
        {
            _problems.Add(fileName, "", "the game knows no records of this kind");
            return;
        }
        try
        {
            var json = JsonDocument.Parse(File.ReadAllText(file), Lenient).RootElement;
            var defaults = json.TryGetProperty(Defaults, out var found) ? found : (JsonElement?)null;
            foreach (var entry in json.EnumerateObject().Where(entry => entry.Name != Defaults))
                Create(kind, entry, fileName, defaults);
        }
        catch (JsonException e)
        {
            _problems.Add(fileName, $"line {e.LineNumber + 1}", "this is no valid JSON");
        }
    }

    void Create(Type kind, JsonProperty entry, string file, JsonElement? defaults)
    {
        var record = (Record)Activator.CreateInstance(kind)!;
        record.name = entry.Name;
        record.title = Text(entry.Value, nameof(Record.title)) ?? entry.Name;
        record.guid = Text(entry.Value, nameof(Record.guid)) ?? "";
        if (!Guid.TryParseExact(record.guid, "D", out _))
            _problems.Add(file, entry.Name, $"it needs a guid; this one is free: \"guid\": \"{Guid.NewGuid()}\"");
        else if (!_byGuid.TryAdd(record.guid, record))
            _problems.Add(file, entry.Name, $"its guid already belongs to {_byGuid[record.guid]}");
        if (!_byTitle.TryGetValue(record.title, out var namesakes))
            _byTitle[record.title] = namesakes = [];
        if (namesakes.Any(other => other.GetType() == kind))
            _problems.Add(file, entry.Name, $"another {kind.Name} has the title '{record.title}'");
        namesakes.Add(record);
        _sources.Add(new Source(record, entry.Value, defaults, file));
    }

    static string? Text(JsonElement json, string member) =>
        json.ValueKind == JsonValueKind.Object && json.TryGetProperty(member, out var value) && value.ValueKind == JsonValueKind.String
            ? value.GetString()
            : null;

    sealed record Source(Record Record, JsonElement Json, JsonElement? Defaults, string File);
}
