using System.Buffers;

namespace SlimeFarm;

/// <summary>One walk with <c>foreach</c> through a collection as it is now, whatever changes meanwhile. It leaves no garbage.</summary>
public ref struct Snapshot<T>
{
    readonly T[] _copy;
    readonly int _count;
    int _at = -1;

    public Snapshot(ICollection<T> all)
    {
        (_copy, _count) = (ArrayPool<T>.Shared.Rent(all.Count), all.Count);
        all.CopyTo(_copy, 0);
    }

    public readonly T Current => _copy[_at];

    public readonly Snapshot<T> GetEnumerator() => this;

    public bool MoveNext() => ++_at < _count;

    public readonly void Dispose() => ArrayPool<T>.Shared.Return(_copy, clearArray: true);
}

public static class SnapshotExtensions
{
    /// <inheritdoc cref="Snapshot{T}"/>
    public static Snapshot<T> Snapshot<T>(this ICollection<T> all) => new(all);
}
