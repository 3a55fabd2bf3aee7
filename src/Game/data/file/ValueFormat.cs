using System.Collections;

namespace SlimeFarm;

/// <summary>How values of one type lie in the file of records.</summary>
abstract class ValueFormat
{
    static readonly Dictionary<Type, ValueFormat> Known = new()
    {
        [typeof(string)] = new Plain<string>((to, value) => to.WriteName(value), from => from.ReadName()),
        [typeof(int)] = new Plain<int>((to, value) => to.Write7BitEncodedInt(value), from => from.Read7BitEncodedInt()),
        [typeof(long)] = new Plain<long>((to, value) => to.Write(value), from => from.ReadInt64()),
        [typeof(float)] = new Plain<float>((to, value) => to.Write(value), from => from.ReadSingle()),
        [typeof(bool)] = new Plain<bool>((to, value) => to.Write(value), from => from.ReadBoolean()),
        [typeof(Vector2)] = new Plain<Vector2>(
            (to, value) => { to.Write(value.X); to.Write(value.Y); }, from => new Vector2(from.ReadSingle(), from.ReadSingle())),
        [typeof(Vector3)] = new Plain<Vector3>(
            (to, value) => { to.Write(value.X); to.Write(value.Y); to.Write(value.Z); },
            from => new Vector3(from.ReadSingle(), from.ReadSingle(), from.ReadSingle())),
        [typeof(LocalizedString)] = new Plain<LocalizedString>(
            (to, value) => to.WriteName(value.ToString()), from => LocalizedString.Parse(from.ReadName())),
        [typeof(Sprite)] = new Pictures(),
    };

    public static ValueFormat Of(Type type)
    {
        if (!Known.TryGetValue(type, out var format))
            Known[type] = format = Make(type);
        return format;
    }

    public abstract void Write(RecordWriter to, object? value);

    public abstract object? Read(RecordReader from);

    static ValueFormat Make(Type type)
    {
        if (type.IsEnum)
            return new Numbers(type);
        if (typeof(Record).IsAssignableFrom(type))
            return new References();
        if (typeof(IDictionary).IsAssignableFrom(type))
            return new Maps(type);
        return typeof(IList).IsAssignableFrom(type) ? new Lists(type) : new Parts(type);
    }

    sealed class Plain<T>(Action<RecordWriter, T> write, Func<RecordReader, T> read) : ValueFormat
    {
        public override void Write(RecordWriter to, object? value) => write(to, (T)value!);

        public override object? Read(RecordReader from) => read(from);
    }

    sealed class Numbers(Type type) : ValueFormat
    {
        public override void Write(RecordWriter to, object? value) => to.Write7BitEncodedInt((int)value!);

        public override object Read(RecordReader from) => Enum.ToObject(type, from.Read7BitEncodedInt());
    }

    /// <summary>Pictures by key. Without pictures, as in most tests, they are missing.</summary>
    sealed class Pictures : ValueFormat
    {
        public override void Write(RecordWriter to, object? value) => to.WriteName((value as Sprite)?.Key ?? "");

        public override object? Read(RecordReader from) => Assets.TryGetSprite(from.ReadName(), out var sprite) ? sprite : null;
    }

    /// <summary>Records of the file by their place; records that belong to their owner stand where they are used.</summary>
    sealed class References : ValueFormat
    {
        const int Nothing = 0;
        const int Owned = 1;
        const int First = 2;

        public override void Write(RecordWriter to, object? value)
        {
            var record = value as Record;
            to.Write7BitEncodedInt(record == null ? Nothing : to.PlaceOf(record) + First ?? Owned);
            if (record == null || to.PlaceOf(record) != null)
                return;
            to.WriteKind(record.GetType());
            to.WriteMembers(record);
        }

        public override object? Read(RecordReader from)
        {
            var place = from.Read7BitEncodedInt();
            if (place != Owned)
                return place == Nothing ? null : from.Records[place - First];
            var owned = Activator.CreateInstance(from.ReadKind())!;
            from.ReadMembers(owned);
            return owned;
        }
    }

    sealed class Lists(Type type) : ValueFormat
    {
        readonly ValueFormat _element = Of(type.GetGenericArguments()[0]);

        public override void Write(RecordWriter to, object? value)
        {
            var list = (IList)value!;
            to.Write7BitEncodedInt(list.Count);
            foreach (var element in list)
                _element.Write(to, element);
        }

        public override object Read(RecordReader from)
        {
            var list = (IList)Activator.CreateInstance(type)!;
            for (var left = from.Read7BitEncodedInt(); left > 0; left--)
                list.Add(_element.Read(from));
            return list;
        }
    }

    sealed class Maps(Type type) : ValueFormat
    {
        readonly ValueFormat[] _parts = Array.ConvertAll(RecordMembers.MapParts(type), Of);

        public override void Write(RecordWriter to, object? value)
        {
            var map = (IDictionary)value!;
            to.Write7BitEncodedInt(map.Count);
            foreach (DictionaryEntry entry in map)
            {
                _parts[0].Write(to, entry.Key);
                _parts[1].Write(to, entry.Value);
            }
        }

        public override object Read(RecordReader from)
        {
            var map = (IDictionary)Activator.CreateInstance(type)!;
            for (var left = from.Read7BitEncodedInt(); left > 0; left--)
                map.Add(_parts[0].Read(from)!, _parts[1].Read(from));
            return map;
        }
    }

    /// <summary>Small values that consist of members.</summary>
    sealed class Parts(Type type) : ValueFormat
    {
        public override void Write(RecordWriter to, object? value)
        {
            to.Write(value != null);
            if (value != null)
                to.WriteMembers(value);
        }

        public override object? Read(RecordReader from)
        {
            if (!from.ReadBoolean())
                return null;
            var value = Activator.CreateInstance(type)!;
            from.ReadMembers(value);
            return value;
        }
    }
}
