namespace SlimeFarm.ContentBuilder;

/// <summary>Plays a tune out of silence to a last chord that rings out, because the game plays one after the other.</summary>
sealed class MusicRenderer
{
    /// <summary>Who can play the melody; the first does unless the tune names another.</summary>
    public static readonly string[] Leads = ["music box", "flute", "marimba"];

    public static readonly string[] Musicians = [.. Leads, "kalimba", "pad", "bass", "shaker"];

    const int Rate = 32000;
    const int MiddleC = 60;
    const float MeanDecibel = -20;
    const float RoomDecibel = -10;
    const float PadDetune = 0.03f;

    readonly MusicTune _tune;
    readonly IReadOnlyDictionary<string, SoundLayer> _musicians;
    readonly ToneSynth _synth;
    readonly float[] _left;
    readonly float[] _right;

    MusicRenderer(MusicTune tune, IReadOnlyDictionary<string, SoundLayer> musicians)
    {
        _tune = tune;
        _musicians = musicians;
        _synth = new ToneSynth(Rate, new SeededNoise(tune.Title));
        var ringing = musicians.Values.Max(static layer => layer.ToneLength) + SmallRoom.Tail;
        _left = new float[ToSamples((MusicTune.Bars + 1) * tune.BeatsPerBar) + (int)(ringing * Rate)];
        _right = new float[_left.Length];
    }

    public static Recording Render(MusicTune tune, IReadOnlyDictionary<string, SoundLayer> musicians)
    {
        var renderer = new MusicRenderer(tune, musicians);
        foreach (var note in MelodyWriter.Write(tune))
            renderer.Play(tune.Lead, note.Pitch, note.Beat, place: 0.2f);
        for (var bar = 0; bar < MusicTune.Bars; bar++)
            renderer.Accompany(bar);
        renderer.PlayChord(tune.Key, MusicTune.Bars * tune.BeatsPerBar);
        new SmallRoom(Rate, RoomDecibel).AddEchoes(renderer._left);
        new SmallRoom(Rate, RoomDecibel).AddEchoes(renderer._right);
        return renderer.Finish();
    }

    void Accompany(int bar)
    {
        var chord = _tune.ChordOf(bar);
        var beat = bar * _tune.BeatsPerBar;
        PlayKalimba(chord, beat, isAlone: bar / MusicTune.BarsPerPhrase == 2);
        PlayChord(chord, beat);
        if (_tune.BeatsPerBar == 4)
            Play("bass", MiddleC - 24 + chord.Root + 7, beat + 2);
        if (_tune.HasShaker)
            PlayShaker(beat);
    }

    void PlayChord(MusicChord chord, int beat)
    {
        foreach (var tone in chord.Tones)
        {
            var nearMiddleC = MiddleC - 6 + (tone + 6) % 12;
            Play("pad", nearMiddleC - PadDetune, beat, place: -1);
            Play("pad", nearMiddleC + PadDetune, beat, place: 1);
        }
        Play("bass", MiddleC - 24 + chord.Root, beat);
    }

    void PlayKalimba(MusicChord chord, int beat, bool isAlone)
    {
        int[] pattern = [0, chord.Third, 7, chord.Third];
        for (var eighth = 0; eighth < 2 * _tune.BeatsPerBar; eighth++)
        {
            if (eighth / 2 == 2)
                continue;
            var note = MiddleC + chord.Root + pattern[eighth % pattern.Length];
            Play("kalimba", isAlone ? note + 12 : note, beat + eighth / 2f, place: -0.2f);
        }
    }

    void PlayShaker(int beat)
    {
        for (var eighth = 0; eighth < 2 * _tune.BeatsPerBar; eighth++)
            Play("shaker", MiddleC, beat + eighth / 2f, decibel: eighth % 2 == 0 ? 0 : -6);
    }

    void Play(string musician, float pitch, float beat, float place = 0, float decibel = 0)
    {
        var layer = _musicians[musician];
        if (layer.HoldsOneBar)
            layer = layer with { Hold = _tune.BeatsPerBar * _tune.SecondsPerBeat };
        var hertz = 440 * Math.Pow(2, (pitch - 69) / 12);
        var tone = _synth.Play(layer, layer.Wave == SoundWave.Noise ? 1 : hertz);
        var gain = layer.Level * Decibel.ToFactor(decibel);
        var angle = (place + 1) * MathF.PI / 4;
        Mix(tone, _left, ToSamples(beat), gain * MathF.Cos(angle));
        Mix(tone, _right, ToSamples(beat), gain * MathF.Sin(angle));
    }

    static void Mix(ReadOnlySpan<float> tone, Span<float> track, int start, float gain)
    {
        for (var i = 0; i < tone.Length; i++)
            track[start + i] += tone[i] * gain;
    }

    Recording Finish()
    {
        var power = 0.0;
        for (var i = 0; i < _left.Length; i++)
            power += _left[i] * _left[i] + _right[i] * _right[i];
        var gain = Decibel.ToFactor(MeanDecibel) / (float)Math.Sqrt(power / (2 * _left.Length));
        var samples = new float[2 * _left.Length];
        for (var i = 0; i < _left.Length; i++)
            (samples[2 * i], samples[2 * i + 1]) = (_left[i] * gain, _right[i] * gain);
        return new Recording(samples, 2, Rate);
    }

    int ToSamples(float beats) => (int)MathF.Round(beats * _tune.SecondsPerBeat * Rate);
}
