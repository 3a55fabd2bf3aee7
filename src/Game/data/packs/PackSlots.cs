namespace SlimeFarm;

/// <summary>The places of a scenery's pictures: the base, ten layers in front of it, the ground and the frame.</summary>
public static class PackSlots
{
    public const int Base = 0, LastLayer = 10, Ground = 11, Frame = 12, Count = 13;

    /// <summary>The height in pixels of the tallest base; a layer that comes without one is drawn as if on that.</summary>
    public const int TallestBase = 256;

    /// <summary>Base and frame stand still on a farm, whatever speed they have.</summary>
    public static bool Drifts(int slot) => slot is not (Base or Frame);

    public static bool IsBackground(int slot) => slot is not (Ground or Frame);
}
