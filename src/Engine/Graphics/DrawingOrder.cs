using System.Runtime.InteropServices;

namespace SlimeFarm.Engine;

/// <summary>Everything that is drawn on the stage, back to front. It is sorted only when something changed.</summary>
static class DrawingOrder
{
    static readonly List<StageRenderer> Renderers = [];
    static readonly Comparer<StageRenderer> BackToFront = Comparer<StageRenderer>.Create(Sorted.Compare);
    static bool _isSorted = true;

    /// <summary>Changes whenever a part may stand in another group than before.</summary>
    public static int Version { get; private set; }

    /// <summary>All that is switched on, in drawing order.</summary>
    public static List<StageRenderer> Current
    {
        get
        {
            if (!_isSorted)
                Sort();
            _isSorted = true;
            return Renderers;
        }
    }

    public static void Add(StageRenderer renderer)
    {
        Renderers.Add(renderer);
        _isSorted = false;
    }

    /// <summary>Gems and effects go all the time, and the list's own search is slower: it asks each one whether it is equal.</summary>
    public static void Remove(StageRenderer renderer)
    {
        var at = Renderers.Count - 1;
        while (at >= 0 && Renderers[at] != renderer)
            at--;
        if (at >= 0)
            Renderers.RemoveAt(at);
    }

    public static void Resort() => _isSorted = false;

    public static void Regroup()
    {
        Version++;
        _isSorted = false;
    }

    public static void Reset()
    {
        Renderers.Clear();
        Regroup();
    }

    /// <summary>By insertion: somebody walks past somebody else in most frames, and all the rest is in order already.</summary>
    static void Sort()
    {
        var all = CollectionsMarshal.AsSpan(Renderers);
        for (var i = 1; i < all.Length; i++)
        {
            var moved = all[i];
            if (Sorted.Compare(all[i - 1], moved) <= 0)
                continue;
            var place = ~all[..i].BinarySearch(moved, BackToFront);
            all[place..i].CopyTo(all[(place + 1)..]);
            all[place] = moved;
        }
    }
}
