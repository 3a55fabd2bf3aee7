namespace SlimeFarm.Engine;

/// <summary>A seedable source of chance. All chance of the game comes from <see cref="Shared"/> unless a rule names its own.</summary>
public sealed class Rng(int seed)
{
    readonly Random _random = new(seed);

    public static Rng Shared { get; private set; } = new(Environment.TickCount);

    public static void Seed(int seed) => Shared = new Rng(seed);

    /// <summary>A source of its own, the same for the same seed: what is drawn from it does not change what is drawn here.</summary>
    public Rng Fork() => new(~seed);

    /// <summary>A number from 0 to 1, both ends possible.</summary>
    public float Value => _random.Next(1 << 24) / (float)((1 << 24) - 1);

    /// <summary>A double from 0 up to, but never, 1.</summary>
    public double NextDouble() => _random.NextDouble();

    /// <summary>A whole number from <paramref name="min"/> up to, but never, <paramref name="max"/>.</summary>
    public int Range(int min, int max) => max <= min ? min : _random.Next(min, max);

    public float Range(float min, float max) => min + (max - min) * Value;

    public bool Chance(float probability) => Value < probability;

    public Vector2 InsideUnitCircle
    {
        get
        {
            while (true)
            {
                var point = new Vector2(Range(-1f, 1f), Range(-1f, 1f));
                if (point.LengthSquared() <= 1)
                    return point;
            }
        }
    }
}
