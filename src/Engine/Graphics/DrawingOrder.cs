namespace SlimeFarm.Engine;

/// <summary>Everything that is drawn on the stage, back to front. It is sorted only when something changed.</summary>
static class DrawingOrder
{
    static readonly List<StageRenderer> Renderers = [];
    static bool _isSorted = true;

    /// <summary>Changes whenever a part may stand in another group than before.</summary>
    public static int Version { get; private set; }

    /// <summary>All that is switched on, in drawing order.</summary>
    public static List<StageRenderer> Current
    {
        get
        {
            if (!_isSorted)
                Renderers.Sort(Sorted.Compare);
            _isSorted = true;
            return Renderers;
        }
    }

    public static void Add(StageRenderer renderer)
    {
        Renderers.Add(renderer);
        _isSorted = false;
    }

    public static void Remove(StageRenderer renderer) => Renderers.Remove(renderer);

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
}
