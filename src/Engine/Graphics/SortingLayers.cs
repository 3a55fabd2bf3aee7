namespace SlimeFarm.Engine;

/// <summary>The named layers of the stage, from back to front. The game hands them in once, before it creates anything.</summary>
public static class SortingLayers
{
    const string Usual = "Default";
    static string[] _names = [Usual];

    /// <summary>Where things are drawn that name no layer.</summary>
    internal static int Default => Math.Max(0, Array.IndexOf(_names, Usual));

    /// <summary>The layers before this one are scenery.</summary>
    internal static int FirstOnGround { get; private set; }

    internal static int FirstInFront { get; private set; }

    internal static int FirstUnlit { get; private set; } = int.MaxValue;

    /// <summary>Layers that all share one light and know no depth.</summary>
    public static void Define(params string[] backToFront) => Define([], [], backToFront, []);

    /// <param name="scenery">Takes the full darkness of the night.</param>
    /// <param name="onGround">What is nearer lies in front, whatever its layer; the layers count among what is equally near.</param>
    /// <param name="inFront">Before all that stands on the ground.</param>
    /// <param name="unlit">As bright by night as by day.</param>
    public static void Define(string[] scenery, string[] onGround, string[] inFront, string[] unlit)
    {
        _names = [.. scenery, .. onGround, .. inFront, .. unlit];
        FirstOnGround = scenery.Length;
        FirstInFront = FirstOnGround + onGround.Length;
        FirstUnlit = FirstInFront + inFront.Length;
    }

    internal static bool IsOnGround(int layer) => layer >= FirstOnGround && layer < FirstInFront;

    internal static string NameOf(int layer) => _names[layer];

    internal static int IndexOf(string name)
    {
        var layer = Array.IndexOf(_names, name);
        return layer >= 0 ? layer : throw new ArgumentException($"There is no sorting layer '{name}'.", nameof(name));
    }
}
