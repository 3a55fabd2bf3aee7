namespace SlimeFarm;

/// <summary>All texts of one language, by table and key, as the content builder bakes them into one file.</summary>
public sealed class TextTables
{
    readonly Dictionary<string, Dictionary<string, string>> _tables = [];

    public string? Find(string table, string key) => _tables.GetValueOrDefault(table)?.GetValueOrDefault(key);

    public IEnumerable<string> GetKeys(string table) => _tables.TryGetValue(table, out var texts) ? texts.Keys : [];

    public void Add(string table, string key, string text)
    {
        if (!_tables.TryGetValue(table, out var texts))
            _tables[table] = texts = [];
        texts[key] = text;
    }

    public void Write(Stream stream)
    {
        using var to = new BinaryWriter(stream);
        to.Write(_tables.Count);
        foreach (var (table, texts) in _tables)
        {
            to.Write(table);
            to.Write(texts.Count);
            foreach (var (key, text) in texts)
            {
                to.Write(key);
                to.Write(text);
            }
        }
    }

    public static TextTables Read(Stream stream)
    {
        using var from = new BinaryReader(stream);
        var read = new TextTables();
        for (var tables = from.ReadInt32(); tables > 0; tables--)
        {
            var table = from.ReadString();
            var count = from.ReadInt32();
            var texts = read._tables[table] = new Dictionary<string, string>(count);
            for (; count > 0; count--)
                texts[from.ReadString()] = from.ReadString();
        }
        return read;
    }
}
