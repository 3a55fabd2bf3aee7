using System.Text.Json.Serialization;

namespace SlimeFarm;

/// <summary>A number that every change keeps between its bounds: a stat from 0 to 100, a mood from 0 to 1.</summary>
public sealed class StatUnitFloat(float status, float min, float max)
{
    /// <summary>Its value as it was set; content may begin outside the bounds.</summary>
    public float Status { get; private set; } = status;

    [JsonPropertyName("_min")]
    public float Min { get; private set; } = min;

    [JsonPropertyName("_max")]
    public float Max { get; private set; } = max;

    public float Current => Math.Clamp(Status, Min, Max);

    public bool IsFull => Current >= Max;

    public bool IsEmpty => Current <= Min;

    /// <summary>0 at the lower bound, 1 at the upper one.</summary>
    public float GetNormalized() => (Current - Min) / (Max - Min);

    public void SetStatus(float value) => Status = Math.Clamp(value, Min, Max);

    public void AdjustStatus(float change) => SetStatus(Status + change);

    public StatUnitFloat Copy() => new(Status, Min, Max);
}
