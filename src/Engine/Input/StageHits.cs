using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// Finds what lies under a point of the stage. Whose picture is seen there wins; a box only counts where nobody's is.
/// </summary>
public static class StageHits
{
    /// <summary>More things than this under one point are not looked at.</summary>
    public const int Most = 32;

    /// <summary>Pixels in a unit, for the one pixel that is drawn to see whose it is.</summary>
    const float Scale = 100;

    static readonly List<BoxCollider> Colliders = [];
    static readonly Hit[] Found = new Hit[Most];
    static readonly List<SpriteRenderer> Pictures = [];
    static readonly SKBitmap Pixel = new(1, 1);
    static readonly SKCanvas Canvas = new(Pixel);

    /// <summary>Fills <paramref name="hits"/> back to front and answers how many there are; the last one lies on top.</summary>
    public static int At(Vector2 world, Span<BoxCollider> hits)
    {
        var count = 0;
        foreach (var collider in Colliders)
        {
            if (count == Math.Min(Most, hits.Length) || !collider.Contains(world))
                continue;
            if (!collider.NeedsToBeSeen || IsSeen(collider, world))
                Insert(new Hit(collider, collider.Object.GetInParent<Sorted>()), count++);
        }
        if (count > 1)
            PutSeenOnTop(world, count);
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

    /// <summary>The foremost of those who are seen.</summary>
    static void PutSeenOnTop(Vector2 world, int count)
    {
        for (var i = count - 1; i >= 0; i--)
        {
            if (!IsSeen(Found[i].Collider, world))
                continue;
            var seen = Found[i];
            Found.AsSpan((i + 1)..count).CopyTo(Found.AsSpan(i));
            Found[count - 1] = seen;
            return;
        }
    }

    /// <summary>Draws the picture beside the box, and all that hangs from it, onto one pixel.</summary>
    static bool IsSeen(BoxCollider collider, Vector2 world)
    {
        Pixel.Erase(SKColors.Empty);
        var toPixel = Matrix3x2.CreateTranslation(-world) * Matrix3x2.CreateScale(Scale, -Scale) * Matrix3x2.CreateTranslation(0.5f, 0.5f);
        foreach (var picture in collider.Object.GetAllInChildren(into: Pictures))
        {
            if (picture.IsRunning)
                picture.Draw(new StageCanvas(Canvas, toPixel, IsZooming: true));
        }
        Pictures.Clear(); // a farm that has been left would live on in it
        return Pixel.GetPixel(0, 0).Alpha > 127;
    }

    readonly record struct Hit(BoxCollider Collider, Sorted? Place)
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
