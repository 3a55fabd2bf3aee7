namespace SlimeFarm.Engine;

/// <summary>One number that changes during a clip: the values that it reaches, and when.</summary>
sealed class AnimationTrack
{
    readonly List<(float Time, float Value, Ease Ease)> _keys = [];

    /// <summary>Keys must come in their order.</summary>
    public void Add(float time, float value, Ease ease) => _keys.Add((time, value, ease));

    /// <summary>The value at a time; before the first key it comes from <paramref name="rest"/>.</summary>
    public float At(float time, float rest)
    {
        var (start, from) = (0f, rest);
        foreach (var (end, to, ease) in _keys)
        {
            if (time < end)
                return from + (to - from) * ease.At((time - start) / (end - start));
            (start, from) = (end, to);
        }
        return from;
    }
}
