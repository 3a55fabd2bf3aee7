namespace SlimeFarm.Engine;

/// <summary>Plays a tune out of silence to a last chord that rings out, because the game plays one after the other.</summary>
sealed class MusicRenderer : IDisposable
{
    const int Rate = 32000;

    /// <summary>How loud a single tone is, whatever its pitch and its musician, whose level comes on top.</summary>
    const float ToneDecibel = -15;

    /// <summary>The c' in the middle of melodies, for which the recipes of the musicians are written.</summary>
    const int HighC = 72;

    const float RoomDecibel = -7, RoomSeconds = 1.4f;

    /// <summary>So much later the right ear hears each echo, in seconds: tunes would sound flat, as from a single point.</summary>
    const float BetweenEars = 0.0007f;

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
    /// <param name="isHeard">Leaves notes out, to judge the others.</param>
    public static SoundClip Render(
        MusicTune tune, IReadOnlyDictionary<string, SoundLayer> musicians, Func<MusicNote, bool>? isHeard = null)
    {
        var seconds = tune.Notes.Max(note => tune.SecondsAt(note.Beat) + Tailor(tune, musicians, note).ToneLength);
        var length = (int)((seconds + 2 * LooseTime + RoomSeconds + Pause) * Rate);
        return new SoundClip(tune.Title, 2, Rate, length, () =>
        {
            using var renderer = new MusicRenderer(tune, musicians, length);
            return renderer.Play(isHeard == null ? tune.Notes : tune.Notes.Where(isHeard));
        });
    }

    public void Dispose() => _tape.Dispose();

    /// <summary>How the musician sounds on that note: held as long as it lasts, or struck, which rings longer the deeper it is.</summary>
    static SoundLayer Tailor(MusicTune tune, IReadOnlyDictionary<string, SoundLayer> musicians, MusicNote note)
    {
        var layer = musicians[note.Musician];
        var seconds = tune.SecondsAt(note.Beat + note.Length) - tune.SecondsAt(note.Beat);
        if (layer.HoldsNote)
            return layer with { Hold = MathF.Round(seconds, 2) };
        return layer.Wave == SoundWave.Noise ? layer : layer with { Fall = layer.Fall * MathF.Pow(2, (HighC - note.Pitch) / 24f) };
    }

    short[] Play(IEnumerable<MusicNote> notes)
    {
        foreach (var note in notes)
            Play(note);
        var left = _tape[_left];
        var right = _tape[_right];
        new Room(Rate, RoomDecibel, RoomSeconds).AddEchoes(left);
        new Room(Rate, RoomDecibel, RoomSeconds, BetweenEars).AddEchoes(right);
        var samples = new short[2 * left.Length];
        for (var i = 0; i < left.Length; i++)
            (samples[2 * i], samples[2 * i + 1]) = (SoundClip.ToSample(left[i]), SoundClip.ToSample(right[i]));
        return samples;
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
        if (_tones.TryGetValue((layer, pitch), out var known))
            return _tape[known];
        var isNoise = layer.Wave == SoundWave.Noise; // never the same twice
        var tone = _synth.Play(layer, isNoise ? 1 : 440 * Math.Pow(2, (pitch - 69) / 12.0));
        var gain = Decibel.ToFactor(ToneDecibel - new Loudness(tone, 1, Rate).Loudest);
        foreach (ref var sample in tone)
            sample *= gain;
        if (isNoise || !_tape.TryCut(tone.Length, out var piece))
            return tone;
        tone.CopyTo(_tape[piece]);
        _tones[(layer, pitch)] = piece;
        return tone;
    }

    static void Mix(ReadOnlySpan<float> tone, Span<float> track, int start, float gain)
    {
        for (var i = 0; i < tone.Length; i++)
            track[start + i] += tone[i] * gain;
    }
}
