namespace SlimeFarm.Engine;

/// <summary>Finds what lies under a point of the stage, in the order in which it is drawn.</summary>
public static class StageHits
{
    /// <summary>More things than this under one point are not looked at.</summary>
    public const int Most = 32;

    static readonly List<BoxCollider> Colliders = [];
    static readonly Hit[] Found = new Hit[Most];

    /// <summary>Fills <paramref name="hits"/> back to front and answers how many there are; the last one lies on top.</summary>
    public static int At(Vector2 world, Span<BoxCollider> hits)
    {
        var count = 0;
        foreach (var collider in Colliders)
        {
            if (count < Math.Min(Most, hits.Length) && collider.Contains(world))
                Insert(new Hit(collider, collider.Object.GetInParent<Sorted>(), collider.IsBeside(world)), count++);
        }
        LookPastDomes(count);
        for (var i = 0; i < count; i++)
            hits[i] = Found[i].Collider.Whole ?? Found[i].Collider;
        Array.Clear(Found); // a farm that has been left would live on in it
        return count;
    }

    internal static void Add(BoxCollider collider) => Colliders.Add(collider);

    internal static void Remove(BoxCollider collider) => Colliders.Remove(collider);

    internal static void Reset() => Colliders.Clear();

    static void Insert(Hit hit, int count)
    {
        var at = count;
        for (; at > 0 && hit.IsBehind(Found[at - 1]); at--)
            Found[at] = Found[at - 1];
        Found[at] = hit;
    }

    /// <summary>Beside a dome the next one behind it is seen, unless something else lies between them.</summary>
    static void LookPastDomes(int count)
    {
        for (var i = 1; i < count; i++)
        {
            if (Found[i].IsBeside && Found[i - 1] is { Collider.IsDome: true, IsBeside: false })
                (Found[i - 1], Found[i]) = (Found[i], Found[i - 1]);
        }
    }

    readonly record struct Hit(BoxCollider Collider, Sorted? Place, bool IsBeside)
    {
        public bool IsBehind(in Hit other)
        {
            if (Collider.Priority != other.Collider.Priority)
                return Collider.Priority < other.Collider.Priority;
            if (Place == null || other.Place == null)
                return Place == null && other.Place != null;
            return Sorted.Compare(Place, other.Place) < 0;
        }
    }
}
