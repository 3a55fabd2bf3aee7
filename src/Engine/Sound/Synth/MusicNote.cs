namespace SlimeFarm.Engine;

/// <summary>One note of a tune. Times are in beats; pitches count semitones, 60 is middle C.</summary>
readonly record struct MusicNote(float Beat, float Length, int Pitch)
{
    public string Musician { get; init; } = "";
    public float Decibel { get; init; }

    /// <summary>It is of the melody.</summary>
    public bool Leads { get; init; }
}
