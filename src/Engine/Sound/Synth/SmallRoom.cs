namespace SlimeFarm.Engine;

/// <summary>The echo of a small room: four combs, whose echoes together are as loud as the asked level.</summary>
sealed class SmallRoom(int rate, float decibel)
{
    /// <summary>Seconds until the echoes of a sound have died away.</summary>
    public const float Tail = 0.5f;

    const float Feedback = 0.6f;

    static readonly int[] Milliseconds = [29, 37, 41, 43];

    readonly float _gain = Decibel.ToFactor(decibel) / 2;

    public void AddEchoes(Span<float> sound)
    {
        var combs = Array.ConvertAll(Milliseconds, milliseconds => new float[rate * milliseconds / 1000]);
        for (var i = 0; i < sound.Length; i++)
        {
            var dry = sound[i];
            foreach (var comb in combs)
            {
                ref var echo = ref comb[i % comb.Length];
                sound[i] += echo * _gain;
                echo = dry + echo * Feedback;
            }
        }
    }
}
