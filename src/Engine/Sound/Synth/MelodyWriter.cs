namespace SlimeFarm.Engine;

/// <summary>One note of a melody; pitches count semitones, 60 is middle C.</summary>
readonly record struct MelodyNote(float Beat, int Pitch);

/// <summary>Invents the melody of a tune, always the same one for the same title.</summary>
sealed class MelodyWriter
{
    /// <summary>The C of 523 Hz; a melody's lowest note is the key's note nearest to it.</summary>
    const int HighC = 72;

    static readonly int[] Steps = [-2, -1, 1, 2];
    static readonly float[][] RhythmsOfFour = [[1, 1, 2], [0.5f, 0.5f, 1, 2], [1.5f, 0.5f, 2]];
    static readonly float[][] RhythmsOfThree = [[1, 1, 1], [2, 1], [1.5f, 0.5f, 1]];

    readonly MusicTune _tune;
    readonly SeededNoise _chance;
    readonly int[] _scale;
    int _place;

    MelodyWriter(MusicTune tune)
    {
        _tune = tune;
        _chance = new SeededNoise(tune.Title);
        var lowest = HighC + (tune.Key.Root > 4 ? tune.Key.Root - 12 : tune.Key.Root);
        int[] steps = tune.Key.IsMinor ? [0, 3, 5, 7, 10, 12, 15] : [0, 2, 4, 7, 9, 12, 14, 16];
        _scale = Array.ConvertAll(steps, step => lowest + step);
        _place = _scale.Length / 2;
    }

    /// <summary>The whole form: a phrase, the same with another end, a rest, the first phrase again, and the key's note.</summary>
    public static IEnumerable<MelodyNote> Write(MusicTune tune)
    {
        var writer = new MelodyWriter(tune);
        float[][] rhythm = [writer.DrawRhythm(), writer.DrawRhythm()];
        var half = tune.BeatsPerBar / 2f;
        MelodyNote[] opening =
        [
            .. writer.WriteBar(0, rhythm[0]), .. writer.WriteBar(1, rhythm[1]),
            .. writer.WriteBar(2, rhythm[0]), .. writer.WriteBar(3, rhythm[1]),
            .. writer.WriteBar(4, rhythm[0], half), .. writer.WriteBar(5, rhythm[1], half),
        ];
        var place = writer._place;
        MelodyNote[] phrase = [.. opening, .. writer.WriteBar(6, rhythm[0]), .. writer.WriteBar(7, [tune.BeatsPerBar])];
        var last = writer.WriteKeyNote(MusicTune.Bars);
        writer._place = place;
        MelodyNote[] answer = [.. opening, .. writer.WriteBar(6, writer.DrawRhythm()), .. writer.WriteBar(7, writer.DrawRhythm())];
        return [.. phrase, .. writer.Move(answer, 1), .. writer.Move(phrase, 3), last];
    }

    float[] DrawRhythm()
    {
        var rhythms = _tune.BeatsPerBar == 3 ? RhythmsOfThree : RhythmsOfFour;
        return rhythms[_chance.Pick(rhythms.Length)];
    }

    List<MelodyNote> WriteBar(int bar, float[] rhythm, float end = float.MaxValue)
    {
        var notes = new List<MelodyNote>();
        var beat = 0f;
        foreach (var length in rhythm)
        {
            if (beat >= end)
                break;
            notes.Add(new MelodyNote(bar * _tune.BeatsPerBar + beat, beat == 0 ? StepToChord(_tune.ChordOf(bar)) : Step()));
            beat += length;
        }
        return notes;
    }

    int Step()
    {
        var step = Steps[_chance.Pick(Steps.Length)];
        var isInside = _place + step >= 0 && _place + step < _scale.Length;
        _place += isInside ? step : -step;
        return _scale[_place];
    }

    /// <summary>A chord's note may lie beside the scale; the walk goes on from the step next to it.</summary>
    int StepToChord(MusicChord chord)
    {
        var from = _scale[_place];
        var note = Enumerable.Range(_scale[0], _scale[^1] - _scale[0] + 1).Where(chord.Has).MinBy(note => Math.Abs(note - from));
        _place = Array.IndexOf(_scale, _scale.MinBy(step => Math.Abs(step - note)));
        return note;
    }

    MelodyNote WriteKeyNote(int bar)
    {
        var octave = _scale[_place] - _scale[0] > 6 ? 12 : 0;
        return new MelodyNote(bar * _tune.BeatsPerBar, _scale[0] + octave);
    }

    IEnumerable<MelodyNote> Move(MelodyNote[] notes, int phrases) =>
        notes.Select(note => note with { Beat = note.Beat + phrases * MusicTune.BarsPerPhrase * _tune.BeatsPerBar });
}
