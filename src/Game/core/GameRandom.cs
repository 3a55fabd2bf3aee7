namespace SlimeFarm;

/// <summary>Chance as the stage's objects need it.</summary>
public static class GameRandom
{
    /// <summary>The length to the right or to the left.</summary>
    public static float Direction1D(float length) => Rng.Shared.Value < 0.5f ? -length : length;

    /// <summary>The length in any direction.</summary>
    public static Vector2 Direction2D(float length)
    {
        var angle = Rng.Shared.Range(0f, MathF.Tau);
        return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * length;
    }
}
