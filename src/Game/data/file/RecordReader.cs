using System.Text;

namespace SlimeFarm;

/// <summary>Reads what <see cref="RecordWriter"/> wrote.</summary>
sealed class RecordReader(Stream stream) : BinaryReader(stream, Encoding.UTF8, leaveOpen: true)
{
    readonly List<string> _names = [];

    /// <summary>Created before any of them is filled, so that they can refer to each other.</summary>
    public Record[] Records { get; set; } = [];

    public Type ReadKind()
    {
        var name = ReadName();
        return RecordMembers.FindKind(name)
            ?? throw new InvalidDataException($"The game knows no records of kind '{name}'; bake the content again.");
    }

    public string ReadName()
    {
        var known = Read7BitEncodedInt();
        if (known > 0)
            return _names[known - 1];
        _names.Add(ReadString());
        return _names[^1];
    }

    public void ReadMembers(object owner)
    {
        var members = RecordMembers.Of(owner.GetType());
        for (var left = Read7BitEncodedInt(); left > 0; left--)
        {
            var name = ReadName();
            if (!members.TryGetValue(name, out var member))
                throw new InvalidDataException($"{owner.GetType().Name} has no member '{name}'; bake the content again.");
            member.Set(owner, ValueFormat.Of(member.Type).Read(this));
        }
    }
}
