namespace SlimeFarm;

/// <summary>A whole scenery as it travels between players, by the slots of <see cref="PackSlots"/>.</summary>
public sealed class BackgroundSetDataUGC
{
    public Dictionary<int, List<string>> CustomSpritesName { get; set; } = [];

    public Dictionary<int, Vector4> CustomSpriteBorders { get; set; } = [];

    public Dictionary<int, float> ScrollSpeeds { get; set; } = [];

    public static BackgroundSetDataUGC Of(IReadOnlyList<BackgroundDataUGC> layers) => new()
    {
        CustomSpritesName = layers.ToDictionary(static layer => layer.Layer, static layer => layer.CustomSpritesName),
        CustomSpriteBorders = layers.ToDictionary(static layer => layer.Layer, static layer => layer.CustomSpriteBorder),
        ScrollSpeeds = layers.ToDictionary(static layer => layer.Layer, static layer => layer.ScrollSpeed),
    };

    /// <summary>Slot by slot, from the back.</summary>
    public List<BackgroundDataUGC> GetLayers() =>
    [
        .. CustomSpritesName.Keys.Order().Select(slot => new BackgroundDataUGC
        {
            Layer = slot,
            CustomSpritesName = CustomSpritesName[slot],
            CustomSpriteBorder = CustomSpriteBorders.GetValueOrDefault(slot),
            ScrollSpeed = ScrollSpeeds.GetValueOrDefault(slot),
        }),
    ];
}
