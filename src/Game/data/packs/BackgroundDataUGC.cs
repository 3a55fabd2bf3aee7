namespace SlimeFarm;

/// <summary>One piece of scenery as it travels between players.</summary>
public sealed class BackgroundDataUGC
{
    /// <summary>One of the <see cref="PackSlots"/>.</summary>
    public int Layer { get; set; }

    /// <summary>Its files; the first one is drawn.</summary>
    public List<string> CustomSpritesName { get; set; } = [];

    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 CustomSpriteBorder { get; set; }

    /// <summary>Picture widths a second.</summary>
    public float ScrollSpeed { get; set; }
}
