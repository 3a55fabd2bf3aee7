namespace SlimeFarm.ContentBuilder;

/// <summary>Makes one sound of the game out of its recipe.</summary>
static class EffectRenderer
{
    const int Rate = 48000;
    const float PeakDecibel = -3, HighestPeakDecibel = -0.3f;
    const float RoomDecibel = -14, RoomSeconds = 0.5f;
    const float FadeLength = 0.005f;
    const float LoopBlendLength = 0.2f;

    public static SoundClip Render(SoundRecipe recipe, string key, float semitones)
    {
        var samples = new float[ToSamples(recipe.Length + (recipe.HasRoom ? RoomSeconds : 0))];
        var synth = new ToneSynth(Rate, new SeededNoise(key));
        foreach (var layer in recipe.Layers)
        {
            if (recipe.Loops && layer.Wave == SoundWave.Noise)
                AddLoopingNoise(layer, synth, semitones, samples);
            else
                AddLayer(layer, synth, semitones, samples);
        }
        if (recipe.HasRoom)
            new Room(Rate, RoomDecibel, RoomSeconds).AddEchoes(samples);
        SetLevel(samples, recipe.KeepsLevel);
        if (!recipe.Loops)
            FadeOut(samples);
        return new SoundClip(key, 1, Rate, samples.Length, () => Array.ConvertAll(samples, SoundClip.ToSample));
    }

    /// <summary>The same sound as loud as asked, or as loud as it can be.</summary>
    public static SoundClip SetLoudness(SoundClip clip, float decibel)
    {
        var samples = Array.ConvertAll(clip.Samples, static sample => sample / (float)short.MaxValue);
        var gain = MathF.Min(
            Decibel.ToFactor(decibel - new Loudness(clip).Loudest), Decibel.ToFactor(HighestPeakDecibel) / samples.Max(MathF.Abs));
        return new SoundClip(
            clip.Kind, clip.Channels, clip.SampleRate, clip.Length, () => Array.ConvertAll(samples, x => SoundClip.ToSample(x * gain)));
    }

    static void AddLayer(SoundLayer layer, ToneSynth synth, float semitones, Span<float> samples)
    {
        for (var i = 0; i < layer.Repeats; i++)
        {
            var shift = semitones + layer.RepeatSemitones[i % layer.RepeatSemitones.Length];
            var tone = synth.Play(layer, Math.Pow(2, shift / 12));
            var start = Math.Min(ToSamples(layer.Start + i * layer.RepeatGap), samples.Length - tone.Length);
            for (var j = 0; j < tone.Length; j++)
                samples[start + j] += tone[j] * layer.Level;
        }
    }

    /// <summary>Noise never comes back to its start by itself: what would follow the end is blended into it.</summary>
    static void AddLoopingNoise(SoundLayer layer, ToneSynth synth, float semitones, Span<float> samples)
    {
        var tone = synth.Play(layer with { Hold = layer.Hold + LoopBlendLength }, Math.Pow(2, semitones / 12));
        var blend = tone.Length - samples.Length;
        for (var i = 0; i < samples.Length; i++)
        {
            var share = Math.Min(i / (float)blend, 1);
            var sample = tone[i] * MathF.Sqrt(share);
            if (i < blend)
                sample += tone[samples.Length + i] * MathF.Sqrt(1 - share);
            samples[i] += sample * layer.Level;
        }
    }

    static void SetLevel(Span<float> samples, bool keepsLevel)
    {
        var peak = 0f;
        foreach (var sample in samples)
            peak = MathF.Max(peak, MathF.Abs(sample));
        var gain = Decibel.ToFactor(PeakDecibel) / peak;
        if (keepsLevel)
            gain = MathF.Min(gain, 1);
        foreach (ref var sample in samples)
            sample *= gain;
    }

    static void FadeOut(Span<float> samples)
    {
        var count = Math.Min(ToSamples(FadeLength), samples.Length);
        for (var i = 0; i < count; i++)
            samples[^(i + 1)] *= i / (float)count;
    }

    static int ToSamples(float seconds) => (int)MathF.Round(seconds * Rate);
}
