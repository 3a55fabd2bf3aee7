using System.Text;

namespace SlimeFarm;

/// <summary>Writes records: names once, references as numbers, and only what differs from a new record.</summary>
sealed class RecordWriter(Stream stream, Dictionary<Record, int> places) : BinaryWriter(stream, Encoding.UTF8, leaveOpen: true)
{
    readonly Dictionary<string, int> _names = [];

    /// <summary>The place of a record of the file, or null for one that is written where it is used.</summary>
    public int? PlaceOf(Record record) => places.TryGetValue(record, out var place) ? place : null;

    public void WriteKind(Type kind) => WriteName(kind.Name);

    /// <summary>Kinds, members and keys come again and again: the second time they are a number.</summary>
    public void WriteName(string name)
    {
        if (_names.TryGetValue(name, out var known))
        {
            Write7BitEncodedInt(known + 1);
            return;
        }
        _names[name] = _names.Count;
        Write7BitEncodedInt(0);
        Write(name);
    }

    public void WriteMembers(object owner)
    {
        var fresh = Activator.CreateInstance(owner.GetType())!;
        var changed = RecordMembers.Of(owner.GetType()).Values.Where(m => !IsSame(m.Type, m.Get(owner), m.Get(fresh))).ToArray();
        Write7BitEncodedInt(changed.Length);
        foreach (var member in changed)
        {
            WriteName(member.Name);
            ValueFormat.Of(member.Type).Write(this, member.Get(owner));
        }
    }

    bool IsSame(Type type, object? value, object? other) => Bytes(type, value).AsSpan().SequenceEqual(Bytes(type, other));

    byte[] Bytes(Type type, object? value)
    {
        var bytes = new MemoryStream();
        using (var to = new RecordWriter(bytes, places))
            ValueFormat.Of(type).Write(to, value);
        return bytes.ToArray();
    }
}
