using SkiaSharp;

namespace SlimeFarm;

/// <summary>What a pack may hold. Whoever reads one trusts nothing else, and the editors hold to the same.</summary>
public static class PackLimits
{
    public const int Packs = 500, Files = 128, Frames = 60, Decorations = 300;
    public const int JsonBytes = 256 << 10, ImageBytes = 4 << 20, PackBytes = 16 << 20;
    public const int ImportSide = 4096, Side = 512;
    public const int ShortestTitle = 3, LongestTitle = 64, ShortestDescription = 10, LongestDescription = 1000, LongestOwner = 32;
    public const int FrameRate = 60;

    /// <summary>Picture widths a second, either way.</summary>
    public const float Speed = 10;

    /// <summary>How far from the middle a decoration may stand: a little beyond the widest ground.</summary>
    public const float Reach = 12;

    public const float SmallestScale = 0.5f, LargestScale = 3;
    public const int SortingOrder = 20;

    /// <summary>Prices come from the kind, never from a file.</summary>
    public const int DecorationPrice = 1000, BackgroundPrice = 5000;

    public static bool FitsDecoration(SKSizeI size) => size is { Width: >= 16 and <= 256, Height: >= 16 and <= 64 };

    public static bool FitsSlot(int slot, SKSizeI size) =>
        size is { Width: >= 16 and <= Side, Height: <= Side }
        && (slot == PackSlots.Ground ? size.Height is >= 4 and <= 16 : size.Height >= 16);
}
