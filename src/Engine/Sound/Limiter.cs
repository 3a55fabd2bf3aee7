namespace SlimeFarm.Engine;

/// <summary>Turns a mix down while it is too loud, quickly down and slowly up again, and rounds off what still gets through.</summary>
sealed class Limiter
{
    /// <summary>Below this level nothing is changed; above it the wave bends towards the ceiling, which it never reaches.</summary>
    const float Knee = 0.7f, Ceiling = 0.98f;

    const float Attack = 1 / (0.0002f * Mixer.SampleRate), Release = 1 / (0.2f * Mixer.SampleRate);

    float _gain = 1;

    public void Apply(Span<float> stereo)
    {
        for (var i = 0; i < stereo.Length; i += 2)
        {
            var peak = Math.Max(Math.Abs(stereo[i]), Math.Abs(stereo[i + 1]));
            var wanted = peak > Knee ? Knee / peak : 1;
            _gain += (wanted - _gain) * (wanted < _gain ? Attack : Release);
            (stereo[i], stereo[i + 1]) = (Round(stereo[i] * _gain), Round(stereo[i + 1] * _gain));
        }
    }

    static float Round(float sample) => Math.Abs(sample) <= Knee
        ? sample
        : MathF.CopySign(Knee + (Ceiling - Knee) * MathF.Tanh((Math.Abs(sample) - Knee) / (Ceiling - Knee)), sample);
}
