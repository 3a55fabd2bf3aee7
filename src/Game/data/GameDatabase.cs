using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>All records, found by kind, name and guid. What players share is added while the game runs and comes last.</summary>
public sealed class GameDatabase
{
    readonly List<Record> _records;
    readonly Dictionary<string, Record> _byGuid;
    readonly Dictionary<Type, object> _lists = [];

    public GameDatabase(IReadOnlyList<Record> records)
    {
        _records = [.. records];
        _byGuid = new Dictionary<string, Record>(records.Count);
        foreach (var record in records)
            _byGuid[record.guid] = record;
    }

    /// <summary>Reads the records that the content builder baked; their pictures are known from <see cref="Assets"/>.</summary>
    public static GameDatabase Load(string file)
    {
        using var stream = new MemoryStream(File.ReadAllBytes(file));
        return new GameDatabase(RecordFile.Read(stream));
    }

    /// <summary>All records of a kind, in the order of the content files.</summary>
    public IReadOnlyList<T> GetDataList<T>() where T : Record
    {
        if (!_lists.TryGetValue(typeof(T), out var list))
            _lists[typeof(T)] = list = _records.OfType<T>().ToArray();
        return (T[])list;
    }

    /// <summary>The same; false when there is none.</summary>
    public bool TryGetDataList<T>(out IReadOnlyList<T> list) where T : Record => (list = GetDataList<T>()).Count > 0;

    public bool TryGetData<T>(string dataName, [NotNullWhen(true)] out T? data) where T : Record
    {
        data = GetDataList<T>().FirstOrDefault(record => record.name == dataName);
        return data != null;
    }

    /// <summary>The record named "Default", which the content must have.</summary>
    public T GetDefault<T>() where T : Record =>
        TryGetData<T>("Default", out var data) ? data : throw new InvalidDataException($"The content has no {typeof(T).Name} 'Default'.");

    public bool TryGetDataByGuid<T>(string? guid, [NotNullWhen(true)] out T? data) where T : Record
    {
        data = string.IsNullOrEmpty(guid) ? null : _byGuid.GetValueOrDefault(guid) as T;
        return data != null;
    }

    /// <summary>Adds a record that came while the game runs; a guid that is taken keeps its record.</summary>
    public void Add(Record record)
    {
        if (!_byGuid.TryAdd(record.guid, record))
            return;
        _records.Add(record);
        _lists.Clear();
    }

    /// <summary>Takes away a record that came while the game runs.</summary>
    public void Remove(string guid)
    {
        if (!_byGuid.Remove(guid, out var record))
            return;
        _records.Remove(record);
        _lists.Clear();
    }
}
