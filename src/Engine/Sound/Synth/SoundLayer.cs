namespace SlimeFarm.Engine;

/// <summary>One layer of a recipe: a tone and how often it is repeated. Times are in seconds, levels are factors.</summary>
sealed record SoundLayer(SoundWave Wave)
{
    /// <summary>Of a musician it is 1 Hz, which the note multiplies.</summary>
    public Sweep Pitch { get; init; } = new(1);

    public float Rise { get; init; }
    public float Hold { get; init; }
    public float Fall { get; init; }
    public bool HoldsNote { get; init; }

    public float Level { get; init; } = 1;
    public float Start { get; init; }

    public int Repeats { get; init; } = 1;
    public float RepeatGap { get; init; }
    public float[] RepeatSemitones { get; init; } = [0];

    public FilterKind Filter { get; init; }
    public Sweep Cutoff { get; init; }
    public (float Lower, float Upper) Vowel { get; init; }

    public float VibratoRate { get; init; }
    public float VibratoSemitones { get; init; }
    public float TremoloRate { get; init; }
    public float BellRatio { get; init; }
    public float BellIndex { get; init; }

    public float ToneLength => Rise + Hold + Fall;
    public float End => Start + (Repeats - 1) * RepeatGap + ToneLength;
}
