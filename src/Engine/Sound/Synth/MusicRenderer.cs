namespace SlimeFarm.Engine;

/// <summary>Plays a tune out of silence to a last chord that rings out, because the game plays one after the other.</summary>
sealed class MusicRenderer : IDisposable
{
    const int Rate = 32000;
    const float MeanDecibel = -24;
    const float RoomDecibel = -10;
    const int RoomForTones = 240 * Rate;

    /// <summary>Seconds of silence before the next tune.</summary>
    const float Pause = 2;

    /// <summary>Hands are never quite exact: so many seconds and decibels a note may be off.</summary>
    const float LooseTime = 0.006f, LooseLevel = 1;

    readonly MusicTune _tune;
    readonly IReadOnlyDictionary<string, SoundLayer> _musicians;
    readonly SeededNoise _chance;
    readonly ToneSynth _synth;
    readonly Tape _tape;
    readonly Range _left, _right;

    /// <summary>Most tones come again and again.</summary>
    readonly Dictionary<(SoundLayer Layer, int Pitch), Range> _tones = [];

    MusicRenderer(MusicTune tune, IReadOnlyDictionary<string, SoundLayer> musicians, int length)
    {
        _tune = tune;
        _musicians = musicians;
        _chance = new SeededNoise(tune.Title);
        _synth = new ToneSynth(Rate, _chance);
        _tape = new Tape(2 * length + RoomForTones);
        _tape.TryCut(length, out _left);
        _tape.TryCut(length, out _right);
    }

    /// <summary>The length is known at once; the tune is played when its samples are asked for.</summary>
    public static SoundClip Render(MusicTune tune, IReadOnlyDictionary<string, SoundLayer> musicians)
    {
        var seconds = tune.Notes.Max(note => tune.SecondsAt(note.Beat) + Tailor(tune, musicians, note).ToneLength);
        var length = (int)((seconds + 2 * LooseTime + SmallRoom.Tail + Pause) * Rate);
        return new SoundClip(tune.Title, 2, Rate, length, () =>
        {
            using var renderer = new MusicRenderer(tune, musicians, length);
            renderer.Play(tune.Notes);
            return renderer.Copy(renderer.MeasureGain());
        });
    }

    /// <summary>The melody and its accompaniment, each as loud as it is in the tune.</summary>
    public static (SoundClip Melody, SoundClip Others) RenderApart(MusicTune tune, IReadOnlyDictionary<string, SoundLayer> musicians)
    {
        var length = Render(tune, musicians).Length;
        using var renderer = new MusicRenderer(tune, musicians, length);
        renderer.Play(tune.Notes);
        var gain = renderer.MeasureGain();
        return (Play(leads: true), Play(leads: false));

        SoundClip Play(bool leads)
        {
            renderer._tape[renderer._left].Clear();
            renderer._tape[renderer._right].Clear();
            renderer.Play(tune.Notes.Where(note => note.Leads == leads));
            var samples = renderer.Copy(gain);
            return new SoundClip(tune.Title, 2, Rate, length, () => samples);
        }
    }

    public void Dispose() => _tape.Dispose();

    /// <summary>How the musician sounds, held as long as the note where he can.</summary>
    static SoundLayer Tailor(MusicTune tune, IReadOnlyDictionary<string, SoundLayer> musicians, MusicNote note)
    {
        var layer = musicians[note.Musician];
        var seconds = tune.SecondsAt(note.Beat + note.Length) - tune.SecondsAt(note.Beat);
        return layer.HoldsNote ? layer with { Hold = MathF.Round(seconds, 2) } : layer;
    }

    void Play(IEnumerable<MusicNote> notes)
    {
        foreach (var note in notes)
            Play(note);
        new SmallRoom(Rate, RoomDecibel).AddEchoes(_tape[_left]);
        new SmallRoom(Rate, RoomDecibel).AddEchoes(_tape[_right]);
    }

    /// <summary>High notes come from the right and middle ones from the left, as on a piano; deep ones from everywhere.</summary>
    void Play(MusicNote note)
    {
        var layer = Tailor(_tune, _musicians, note);
        var tone = Tone(layer, note.Pitch);
        var start = (int)((_tune.SecondsAt(note.Beat) + LooseTime * (1 + _chance.Next())) * Rate);
        var gain = layer.Level * Decibel.ToFactor(note.Decibel + LooseLevel * _chance.Next());
        var place = note.Pitch < 52 ? 0 : (note.Pitch - 70) / 60f;
        var angle = (place + 1) * MathF.PI / 4;
        Mix(tone, _tape[_left], start, gain * MathF.Cos(angle));
        Mix(tone, _tape[_right], start, gain * MathF.Sin(angle));
    }

    ReadOnlySpan<float> Tone(SoundLayer layer, int pitch)
    {
        if (layer.Wave == SoundWave.Noise)
            return _synth.Play(layer, 1); // never the same twice
        if (_tones.TryGetValue((layer, pitch), out var known))
            return _tape[known];
        var tone = _synth.Play(layer, 440 * Math.Pow(2, (pitch - 69) / 12.0));
        if (_tape.TryCut(tone.Length, out var piece))
        {
            tone.CopyTo(_tape[piece]);
            _tones[(layer, pitch)] = piece;
        }
        return tone;
    }

    static void Mix(ReadOnlySpan<float> tone, Span<float> track, int start, float gain)
    {
        for (var i = 0; i < tone.Length; i++)
            track[start + i] += tone[i] * gain;
    }

    float MeasureGain()
    {
        var power = 0.0;
        foreach (var sample in _tape[_left])
            power += sample * sample;
        foreach (var sample in _tape[_right])
            power += sample * sample;
        return Decibel.ToFactor(MeanDecibel) / (float)Math.Sqrt(power / (2 * _tape[_left].Length));
    }

    short[] Copy(float gain)
    {
        var left = _tape[_left];
        var right = _tape[_right];
        var samples = new short[2 * left.Length];
        for (var i = 0; i < left.Length; i++)
            (samples[2 * i], samples[2 * i + 1]) = (SoundClip.ToSample(left[i] * gain), SoundClip.ToSample(right[i] * gain));
        return samples;
    }
}
