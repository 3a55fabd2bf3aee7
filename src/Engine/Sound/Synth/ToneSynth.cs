namespace SlimeFarm.Engine;

/// <summary>Plays single tones of a layer. It keeps its buffers, so every thread needs its own.</summary>
sealed class ToneSynth(int rate, SeededNoise noise)
{
    const int SamplesPerTuning = 16;
    const float VowelResonance = 6;
    const float VoiceRawness = 0.2f;
    const double PulseWidth = 0.25;

    /// <summary>A note that is held sinks to this share within about a second: it would drown what is struck.</summary>
    const float Breath = 0.25f;

    const float SinkTime = 0.5f;

    float[] _tone = [];
    float[] _envelope = [];
    double[] _steps = [];

    /// <summary>The highest peak of a tone is 1, however much its filter takes away. The next call overwrites it.</summary>
    public Span<float> Play(SoundLayer layer, double transposition)
    {
        var count = (int)MathF.Round(layer.ToneLength * rate);
        if (_tone.Length < count)
        {
            _tone = new float[count];
            _envelope = new float[count];
            _steps = new double[count];
        }
        var tone = _tone.AsSpan(0, count);
        FillEnvelope(layer, _envelope.AsSpan(0, count));
        FillWave(layer, transposition, tone);
        if (layer.Filter != FilterKind.None)
            Filter(layer, layer.Wave == SoundWave.Noise ? transposition : 1, tone);
        Shape(layer, tone);
        return tone;
    }

    void FillEnvelope(SoundLayer layer, Span<float> envelope)
    {
        var rise = Math.Min((int)(layer.Rise * rate), envelope.Length);
        var fall = Math.Min((int)(layer.Fall * rate), envelope.Length - rise);
        for (var i = 0; i < rise; i++)
            envelope[i] = i / (float)rise;
        var level = 1f;
        var sinking = layer.HoldsNote ? 1 / (SinkTime * rate) : 0;
        foreach (ref var held in envelope[rise..^fall])
            held = level -= (level - Breath) * sinking;

        // The straight part takes away the last -60 dB, so that the tone ends in silence.
        var factor = Math.Pow(0.001, 1.0 / fall);
        var rest = 1.0;
        for (var i = 0; i < fall; i++)
        {
            envelope[envelope.Length - fall + i] = level * (float)(rest - 0.001 * i / fall);
            rest *= factor;
        }
    }

    void FillWave(SoundLayer layer, double transposition, Span<float> tone)
    {
        if (layer.Wave == SoundWave.Noise)
        {
            for (var i = 0; i < tone.Length; i++)
                tone[i] = noise.Next();
            return;
        }
        FillSteps(layer, transposition, _steps.AsSpan(0, tone.Length));
        switch (layer.Wave)
        {
            case SoundWave.Sine: FillSine(layer, tone); break;
            case SoundWave.Triangle: FillTriangle(tone); break;
            case SoundWave.Saw: FillSaw(tone); break;
            case SoundWave.Voice: FillVoice(layer, tone); break;
        }
    }

    /// <summary>A step is the part of a swing that passes in one sample.</summary>
    void FillSteps(SoundLayer layer, double transposition, Span<double> steps)
    {
        if (layer.Pitch.IsSteady && layer.VibratoRate == 0)
        {
            steps.Fill(layer.Pitch.Points[0] * transposition / rate);
            return;
        }
        for (var i = 0; i < steps.Length; i++)
        {
            var bend = layer.VibratoSemitones / 12 * Math.Sin(Math.Tau * layer.VibratoRate * i / rate);
            steps[i] = layer.Pitch.At(i / (double)steps.Length) * Math.Pow(2, bend) * transposition / rate;
        }
    }

    void FillSine(SoundLayer layer, Span<float> tone)
    {
        var angle = 0.0;
        for (var i = 0; i < tone.Length; i++)
        {
            var bell = layer.BellIndex == 0 ? 0 : layer.BellIndex * _envelope[i] * Math.Sin(layer.BellRatio * angle);
            tone[i] = (float)Math.Sin(angle + bell);
            angle += Math.Tau * _steps[i];
        }
    }

    void FillTriangle(Span<float> tone)
    {
        var phase = 0.25;
        for (var i = 0; i < tone.Length; i++)
        {
            tone[i] = (float)(1 - 4 * Math.Abs(phase - 0.5));
            phase = Wrap(phase + _steps[i]);
        }
    }

    void FillSaw(Span<float> tone)
    {
        var phase = 0.5;
        for (var i = 0; i < tone.Length; i++)
        {
            tone[i] = (float)(2 * phase - 1 - RoundEdge(phase, _steps[i]));
            phase = Wrap(phase + _steps[i]);
        }
    }

    void FillVoice(SoundLayer layer, Span<float> tone)
    {
        var lower = new SweepFilter(FilterKind.BandPass, VowelResonance);
        var upper = new SweepFilter(FilterKind.BandPass, VowelResonance);
        lower.Tune(layer.Vowel.Lower, rate);
        upper.Tune(layer.Vowel.Upper, rate);
        var phase = 0.0;
        for (var i = 0; i < tone.Length; i++)
        {
            var pulse = (phase < PulseWidth ? 1 : -1) + 1 - 2 * PulseWidth
                + RoundEdge(phase, _steps[i]) - RoundEdge(Wrap(phase + 1 - PulseWidth), _steps[i]);
            tone[i] = (float)(lower.Next(pulse) + upper.Next(pulse) + VoiceRawness * pulse);
            phase = Wrap(phase + _steps[i]);
        }
    }

    void Filter(SoundLayer layer, double transposition, Span<float> tone)
    {
        var filter = new SweepFilter(layer.Filter);
        for (var i = 0; i < tone.Length; i++)
        {
            if (i == 0 || (i % SamplesPerTuning == 0 && !layer.Cutoff.IsSteady))
                filter.Tune(layer.Cutoff.At(i / (double)tone.Length) * transposition, rate);
            tone[i] = (float)filter.Next(tone[i]);
        }
    }

    void Shape(SoundLayer layer, Span<float> tone)
    {
        var peak = 0f;
        for (var i = 0; i < tone.Length; i++)
        {
            tone[i] *= _envelope[i];
            if (layer.TremoloRate > 0)
                tone[i] *= (float)(0.5 - 0.5 * Math.Cos(Math.Tau * layer.TremoloRate * i / rate));
            peak = MathF.Max(peak, MathF.Abs(tone[i]));
        }
        var gain = peak > 0 ? 1 / peak : 0;
        foreach (ref var sample in tone)
            sample *= gain;
    }

    static double Wrap(double phase) => phase - Math.Floor(phase);

    /// <summary>Smooths a jump from -1 to 1 at phase 0; without it high tones whistle.</summary>
    static double RoundEdge(double phase, double step)
    {
        if (phase < step)
        {
            var after = phase / step - 1;
            return -after * after;
        }
        if (phase > 1 - step)
        {
            var before = (phase - 1) / step + 1;
            return before * before;
        }
        return 0;
    }
}
