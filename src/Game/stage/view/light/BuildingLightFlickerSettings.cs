namespace SlimeFarm;

/// <summary>How a light flickers.</summary>
public sealed record BuildingLightFlickerSettings
{
    public bool enableFlicker { get; init; }

    /// <summary>Seconds of one step, more or less.</summary>
    public float flickerFrequency { get; init; } = 0.2f;

    /// <summary>Brightness of a step, as a share of the full one.</summary>
    public float intensityMin { get; init; } = 0.7f;

    public float intensityMax { get; init; } = 1;

    /// <summary>Added to or taken from that share, up to this much.</summary>
    public float noiseStrength { get; init; } = 0.3f;

    public Ease flickerEase { get; init; } = Ease.InOutSine;

    public static BuildingLightFlickerSettings Default => new();

    public static BuildingLightFlickerSettings Candle =>
        new() { enableFlicker = true, flickerFrequency = 0.1f, intensityMin = 0.6f, noiseStrength = 0.5f };

    public static BuildingLightFlickerSettings Fluorescent => new()
    {
        enableFlicker = true, flickerFrequency = 0.05f, intensityMin = 0.9f, noiseStrength = 0.7f, flickerEase = Ease.Linear,
    };

    public static BuildingLightFlickerSettings UnstableBulb => new()
    {
        enableFlicker = true, flickerFrequency = 0.3f, intensityMin = 0.5f, noiseStrength = 0.8f, flickerEase = Ease.InOutQuad,
    };
}
