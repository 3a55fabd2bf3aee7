namespace SlimeFarm.Engine;

/// <summary>Swings a value around its place, one peak after another, and leaves it there.</summary>
sealed class SwingTween<T>(T target, Func<T, Vector2> get, Vector2[] peaks, float seconds, Action<T, Vector2> set)
    : Tween(target, seconds) where T : class
{
    Vector2 _home;
    bool _isAway;

    protected override void Apply(float part)
    {
        if (!_isAway)
            _home = get(target); // between two rounds it may have been moved
        var swings = part * peaks.Length;
        var at = Math.Clamp((int)swings, 0, peaks.Length - 1);
        _isAway = part is > 0 and < 1;
        set(target, _isAway ? _home + peaks[at] * MathF.Sin((swings - at) * MathF.PI) : _home);
    }
}

/// <summary>How far each swing of a punch or a shake goes.</summary>
static class Swings
{
    /// <summary>Three frames: anything faster only flickers.</summary>
    const float Shortest = 0.05f;

    public static Vector2[] Punch(Vector2 by, float seconds, int vibrato, float elasticity)
    {
        var peaks = Fade(seconds, vibrato);
        for (var i = 0; i < peaks.Length; i++)
            peaks[i] *= by * MathF.Pow(elasticity, i);
        return peaks;
    }

    public static Vector2[] Shake(Vector2 strength, float seconds, int vibrato, float randomness)
    {
        var peaks = Fade(seconds, vibrato);
        for (var i = 0; i < peaks.Length; i++)
            peaks[i] *= strength * new Vector2(Stray(randomness), Stray(randomness) * (randomness > 0 && Rng.Shared.Chance(0.5f) ? -1 : 1));
        return peaks;
    }

    /// <summary>To and fro, dying down to nothing.</summary>
    static Vector2[] Fade(float seconds, int vibrato)
    {
        var peaks = new Vector2[Math.Clamp(vibrato, 1, Math.Max(1, (int)(seconds / Shortest)))];
        for (var i = 0; i < peaks.Length; i++)
            peaks[i] = new Vector2((i % 2 == 0 ? 1 : -1) * (1 - i / (float)peaks.Length));
        return peaks;
    }

    static float Stray(float degrees) => MathF.Cos(Rng.Shared.Range(-degrees, degrees) * (MathF.PI / 180));
}
