namespace SlimeFarm.Engine;

/// <summary>How a picture fills its place.</summary>
public enum SpriteMode
{
    /// <summary>Once, as it is.</summary>
    Simple,

    /// <summary>Again and again.</summary>
    Tiled,

    /// <summary>Stretched, except for its borders.</summary>
    Sliced,
}
