namespace SlimeFarm.ContentBuilder;

/// <summary>The echo of a small room: four combs, whose echoes together are as loud as the asked level.</summary>
sealed class SmallRoom(int rate, float decibel)
{
    /// <summary>Seconds until the echoes of a sound have died away.</summary>
    public const float Tail = 0.5f;

    const float Feedback = 0.6f;

    static readonly int[] Milliseconds = [29, 37, 41, 43];

    readonly float _gain = Decibel.ToFactor(decibel) / 2;
    readonly float[][] _combs = Array.ConvertAll(Milliseconds, length => new float[rate * length / 1000]);
    readonly int[] _positions = new int[Milliseconds.Length];

    /// <summary>Writes the echoes alone. The room remembers, so a loop can be played into it twice.</summary>
    public void Answer(ReadOnlySpan<float> sound, Span<float> echoes)
    {
        echoes.Clear();
        for (var comb = 0; comb < _combs.Length; comb++)
            _positions[comb] = Answer(_combs[comb], _positions[comb], sound, echoes);
    }

    int Answer(float[] comb, int position, ReadOnlySpan<float> sound, Span<float> echoes)
    {
        for (var i = 0; i < sound.Length; i++)
        {
            var echo = comb[position];
            echoes[i] += echo * _gain;
            comb[position] = sound[i] + echo * Feedback;
            if (++position == comb.Length)
                position = 0;
        }
        return position;
    }
}
