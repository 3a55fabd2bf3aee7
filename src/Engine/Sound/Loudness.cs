namespace SlimeFarm.Engine;

/// <summary>
/// How loud a sound is to the ear, in decibels below full level. The ear hardly hears deep tones, for which sounds are weighted as ITU-R
/// BS.1770 says, and takes a fifth of a second to hear a short one in full.
/// </summary>
public sealed class Loudness
{
    public const float Silence = -99;

    const int StepsPerSecond = 100, StepsPerMoment = 20;
    const float Rest = -10, Onset = -20;

    /// <summary>So much a tone of 1 kHz gains by the weighting.</summary>
    const float Weight = 0.691f;

    /// <summary>The energy until the end of each step, so that a difference tells that of any time.</summary>
    readonly double[] _energy;

    public Loudness(SoundClip clip) : this(Array.ConvertAll(clip.Samples, static sample => sample / 32768f), clip.Channels, clip.SampleRate)
    {
    }

    internal Loudness(ReadOnlySpan<float> samples, int channels, int rate)
    {
        var step = rate / StepsPerSecond;
        _energy = new double[samples.Length / channels / step + 1 + StepsPerMoment];
        for (var channel = 0; channel < channels; channel++)
        {
            var ear = new Ear(rate);
            for (var i = channel; i < samples.Length; i += channels)
                _energy[i / channels / step + 1] += Math.Pow(ear.Hear(samples[i]), 2);
        }
        for (var i = 1; i < _energy.Length; i++)
            _energy[i] = _energy[i - 1] + _energy[i] * 2 / channels / step; // two speakers play a single channel
    }

    /// <summary>That of the loudest moment.</summary>
    public float Loudest => ToDecibel(Moments(0, _energy.Length).Max());

    /// <summary>Seconds until the sound begins to be heard.</summary>
    public float Attack
    {
        get
        {
            var steps = _energy.Zip(_energy.Skip(1), static (before, after) => after - before).ToList();
            var heard = steps.Max() * Decibel.ToPower(Onset);
            return steps.FindIndex(power => power >= heard) / (float)StepsPerSecond;
        }
    }

    /// <summary>The mean between two times in seconds, at least a moment apart, without the rests.</summary>
    public float Between(float from, float to)
    {
        var moments = Moments((int)(from * StepsPerSecond), (int)(to * StepsPerSecond) - StepsPerMoment).ToList();
        var soft = moments.Max() * Decibel.ToPower(Rest);
        return ToDecibel(moments.Where(power => power >= soft).Average());
    }

    IEnumerable<double> Moments(int from, int to)
    {
        for (var i = from; i < Math.Min(to, _energy.Length - StepsPerMoment); i++)
            yield return (_energy[i + StepsPerMoment] - _energy[i]) / StepsPerMoment;
    }

    static float ToDecibel(double power) => (float)Math.Max(Silence, 10 * Math.Log10(power) - Weight);

    /// <summary>High tones sound 4 dB louder because of the head, and the deepest are not heard.</summary>
    struct Ear
    {
        SweepFilter _high = new(FilterKind.HighPass), _middle = new(FilterKind.BandPass, 0.7071f), _deep = new(FilterKind.HighPass, 0.5f);

        public Ear(int rate)
        {
            _high.Tune(1682, rate);
            _middle.Tune(1682, rate);
            _deep.Tune(38, rate);
        }

        public double Hear(double sample) => _deep.Next(sample + 0.585 * _high.Next(sample) + 0.259 * _middle.Next(sample));
    }
}
