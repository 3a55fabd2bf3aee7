namespace SlimeFarm;

/// <summary>
/// All records in one file, as the content builder bakes them: first how many there are of each kind, then what each of them sets.
/// </summary>
public static class RecordFile
{
    const int Version = 1;

    public static void Write(Stream stream, IReadOnlyList<Record> records)
    {
        using var to = new RecordWriter(stream, records.Index().ToDictionary(entry => entry.Item, entry => entry.Index));
        to.Write(Version);
        to.Write(records.Count);
        foreach (var record in records)
            to.WriteKind(record.GetType());
        foreach (var record in records)
            to.WriteMembers(record);
    }

    public static IReadOnlyList<Record> Read(Stream stream)
    {
        using var from = new RecordReader(stream);
        if (from.ReadInt32() != Version)
            throw new InvalidDataException("The records were baked by another version of the game; bake the content again.");
        from.Records = new Record[from.ReadInt32()];
        for (var i = 0; i < from.Records.Length; i++)
            from.Records[i] = (Record)Activator.CreateInstance(from.ReadKind())!;
        foreach (var record in from.Records)
            from.ReadMembers(record);
        return from.Records;
    }
}
