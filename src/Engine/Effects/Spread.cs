namespace SlimeFarm.Engine;

/// <summary>A value that differs from one particle to the next.</summary>
public readonly record struct Spread(float Min, float Max)
{
    public float Pick() => Rng.Shared.Range(Min, Max);

    public static implicit operator Spread(float value) => new(value, value);

    public static implicit operator Spread((float Min, float Max) range) => new(range.Min, range.Max);
}
