namespace SlimeFarm.Engine;

/// <summary>Plays a tune out of silence to a last chord that rings out, because the game plays one after the other.</summary>
sealed class MusicRenderer : IDisposable
{
    /// <summary>Who can play the melody; the first does unless the tune names another.</summary>
    public static readonly string[] Leads = ["music box", "flute", "marimba"];

    public static readonly string[] Musicians = [.. Leads, "kalimba", "pad", "bass", "shaker"];

    const int Rate = 32000;
    const int MiddleC = 60;
    const float MeanDecibel = -20;
    const float RoomDecibel = -10;
    const float PadDetune = 0.03f;
    const int RoomForTones = 240 * Rate;

    readonly MusicTune _tune;
    readonly IReadOnlyDictionary<string, SoundLayer> _musicians;
    readonly ToneSynth _synth;
    readonly Tape _tape;
    readonly Range _left, _right;

    /// <summary>Most tones come again and again.</summary>
    readonly Dictionary<(string Musician, float Pitch), Range> _tones = [];

    MusicRenderer(MusicTune tune, IReadOnlyDictionary<string, SoundLayer> musicians, int length)
    {
        _tune = tune;
        _musicians = musicians;
        _synth = new ToneSynth(Rate, new SeededNoise(tune.Title));
        _tape = new Tape(2 * length + RoomForTones);
        _tape.TryCut(length, out _left);
        _tape.TryCut(length, out _right);
    }

    /// <summary>The length is known at once; the tune is played when its samples are asked for.</summary>
    public static SoundClip Render(MusicTune tune, IReadOnlyDictionary<string, SoundLayer> musicians)
    {
        var ringing = musicians.Values.Max(static layer => layer.ToneLength) + SmallRoom.Tail;
        var length = ToSamples(tune, (MusicTune.Bars + 1) * tune.BeatsPerBar) + (int)(ringing * Rate);
        return new SoundClip(2, Rate, length, () =>
        {
            using var renderer = new MusicRenderer(tune, musicians, length);
            return renderer.Play();
        });
    }

    public void Dispose() => _tape.Dispose();

    short[] Play()
    {
        foreach (var note in MelodyWriter.Write(_tune))
            Play(_tune.Lead, note.Pitch, note.Beat, place: 0.2f);
        for (var bar = 0; bar < MusicTune.Bars; bar++)
            Accompany(bar);
        PlayChord(_tune.Key, MusicTune.Bars * _tune.BeatsPerBar);
        new SmallRoom(Rate, RoomDecibel).AddEchoes(_tape[_left]);
        new SmallRoom(Rate, RoomDecibel).AddEchoes(_tape[_right]);
        return Finish();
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
        var tone = Tone(musician, pitch);
        var gain = _musicians[musician].Level * Decibel.ToFactor(decibel);
        var angle = (place + 1) * MathF.PI / 4;
        Mix(tone, _tape[_left], ToSamples(_tune, beat), gain * MathF.Cos(angle));
        Mix(tone, _tape[_right], ToSamples(_tune, beat), gain * MathF.Sin(angle));
    }

    ReadOnlySpan<float> Tone(string musician, float pitch)
    {
        var layer = _musicians[musician];
        if (layer.HoldsOneBar)
            layer = layer with { Hold = _tune.BeatsPerBar * _tune.SecondsPerBeat };
        if (layer.Wave == SoundWave.Noise)
            return _synth.Play(layer, 1); // never the same twice
        if (_tones.TryGetValue((musician, pitch), out var known))
            return _tape[known];
        var tone = _synth.Play(layer, 440 * Math.Pow(2, (pitch - 69) / 12));
        if (_tape.TryCut(tone.Length, out var piece))
        {
            tone.CopyTo(_tape[piece]);
            _tones[(musician, pitch)] = piece;
        }
        return tone;
    }

    static void Mix(ReadOnlySpan<float> tone, Span<float> track, int start, float gain)
    {
        for (var i = 0; i < tone.Length; i++)
            track[start + i] += tone[i] * gain;
    }

    short[] Finish()
    {
        var left = _tape[_left];
        var right = _tape[_right];
        var power = 0.0;
        for (var i = 0; i < left.Length; i++)
            power += left[i] * left[i] + right[i] * right[i];
        var gain = Decibel.ToFactor(MeanDecibel) / (float)Math.Sqrt(power / (2 * left.Length));
        var samples = new short[2 * left.Length];
        for (var i = 0; i < left.Length; i++)
            (samples[2 * i], samples[2 * i + 1]) = (SoundClip.ToSample(left[i] * gain), SoundClip.ToSample(right[i] * gain));
        return samples;
    }

    static int ToSamples(MusicTune tune, float beats) => (int)MathF.Round(beats * tune.SecondsPerBeat * Rate);
}
