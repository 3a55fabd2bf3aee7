namespace SlimeFarm;

/// <summary>A decoration as it travels between players.</summary>
public sealed class DecorationDataUGC
{
    /// <summary>The files of its frames, in their order.</summary>
    public List<string> CustomSpritesName { get; set; } = [];

    public int FrameRate { get; set; } = 1;
}
