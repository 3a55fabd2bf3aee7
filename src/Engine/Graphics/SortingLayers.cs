namespace SlimeFarm.Engine;

/// <summary>The named layers of the stage, from back to front. The game hands them in once, before it creates anything.</summary>
public static class SortingLayers
{
    const string Usual = "Default";
    static string[] _names = [Usual];

    /// <summary>Where things are drawn that name no layer.</summary>
    internal static int Default => Math.Max(0, Array.IndexOf(_names, Usual));

    public static void Define(params string[] backToFront) => _names = backToFront;

    internal static string NameOf(int layer) => _names[layer];

    internal static int IndexOf(string name)
    {
        var layer = Array.IndexOf(_names, name);
        return layer >= 0 ? layer : throw new ArgumentException($"There is no sorting layer '{name}'.", nameof(name));
    }
}
