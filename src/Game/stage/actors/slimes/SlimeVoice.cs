namespace SlimeFarm;

/// <summary>The sounds of a slime. Each has a voice of its own, and the more stars it has, the deeper and louder it is.</summary>
sealed class SlimeVoice(StageActor_Slime slime)
{
    const int EatSounds = 8, LevelUpSounds = 7, CuteSounds = 19;

    Voice? _eating;
    Voice? _cute;

    SlimePetSoundParam Range => GetPetSoundParam(slime.SlimeData.StarGrade);

    float Volume => Rng.Shared.Range(Range.volumeMin, Range.volumeMax);

    float Pitch => Rng.Shared.Range(Range.pitchMin, Range.pitchMax);

    public static SlimePetSoundParam GetPetSoundParam(int star) => star switch
    {
        1 => new(0.5f, 0.7f, 1.05f, 1.25f),
        2 => new(0.6f, 0.8f, 0.95f, 1.15f),
        3 => new(0.7f, 0.9f, 0.9f, 1.1f),
        4 => new(0.85f, 1, 0.85f, 1),
        5 => new(0.95f, 1.1f, 0.95f, 1.05f),
        _ => default,
    };

    public void PlaySFXSound_Eat()
    {
        if (_eating is not { IsPlaying: true })
            _eating = slime.PlaySFXSound($"SlimeEat/{Own(EatSounds)}", 0.3f, Pitch);
    }

    public void PlaySFXSound_Cute()
    {
        if (_cute is not { IsPlaying: true })
            _cute = slime.PlaySFXSound($"SlimeCute/{Own(CuteSounds)}", Volume, Pitch);
    }

    public void PlaySFXSound_LevelUp() => slime.PlaySFXSound($"SlimeLevelUp/{Own(LevelUpSounds)}", 0.2f, Pitch);

    public void PlaySFXSound_Petting() => slime.PlaySFXSound($"SlimePetted{slime.SlimeData.StarGrade}", Volume, Pitch);

    public void PlaySFXSound_DragStart() => slime.PlaySFXSound("SlimeDrag");

    public void PlaySFXSound_Dropped() => slime.PlaySFXSound("SlimeDropped", 0.5f);

    /// <summary>One of so many variants, always the same for this slime.</summary>
    long Own(int variants) => Math.Abs((long)slime.InstanceID) % variants;
}

/// <summary>Between which volumes and pitches a voice lies.</summary>
readonly record struct SlimePetSoundParam(float volumeMin, float volumeMax, float pitchMin, float pitchMax);
