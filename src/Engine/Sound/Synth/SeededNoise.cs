namespace SlimeFarm.Engine;

/// <summary>Chance that is the same in every build, because it grows from a name.</summary>
sealed class SeededNoise
{
    ulong _state = 14695981039346656037;

    public SeededNoise(string name)
    {
        foreach (var letter in name)
            _state = (_state ^ letter) * 1099511628211;
    }

    /// <summary>White noise between -1 and 1.</summary>
    public float Next() => (int)(Advance() >> 32) / 2147483648f;

    public int Pick(int count) => (int)((Advance() >> 32) * (ulong)count >> 32);

    ulong Advance()
    {
        _state ^= _state << 13;
        _state ^= _state >> 7;
        _state ^= _state << 17;
        return _state * 2685821657736338717;
    }
}
