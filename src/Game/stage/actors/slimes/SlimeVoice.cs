namespace SlimeFarm;

/// <summary>The sounds of a slime. Each has a voice of its own, and the more stars it has, the deeper and louder it is.</summary>
sealed class SlimeVoice(StageActor_Slime slime)
{
    const int EatSounds = 8, LevelUpSounds = 7, CuteSounds = 19;

    Voice? _eating;
    Voice? _cute;

    /// <summary>Volume and pitch, each from and to.</summary>
    (float Softest, float Loudest, float Lowest, float Highest) Range => slime.SlimeData.StarGrade switch
    {
        1 => (0.5f, 0.7f, 1.05f, 1.25f),
        2 => (0.6f, 0.8f, 0.95f, 1.15f),
        3 => (0.7f, 0.9f, 0.9f, 1.1f),
        4 => (0.85f, 1, 0.85f, 1),
        5 => (0.95f, 1.1f, 0.95f, 1.05f),
        _ => default,
    };

    float Volume => Rng.Shared.Range(Range.Softest, Range.Loudest);

    float Pitch => Rng.Shared.Range(Range.Lowest, Range.Highest);

    public void Eat()
    {
        if (_eating is not { IsPlaying: true })
            _eating = slime.PlaySFXSound($"SlimeEat/{Own(EatSounds)}", 0.3f, Pitch);
    }

    public void BeCute()
    {
        if (_cute is not { IsPlaying: true })
            _cute = slime.PlaySFXSound($"SlimeCute/{Own(CuteSounds)}", Volume, Pitch);
    }

    public void GrowUp() => slime.PlaySFXSound($"SlimeLevelUp/{Own(LevelUpSounds)}", 0.2f, Pitch);

    public void BePetted() => slime.PlaySFXSound($"SlimePetted{slime.SlimeData.StarGrade}", Volume, Pitch);

    /// <summary>One of so many variants, always the same for this slime.</summary>
    long Own(int variants) => Math.Abs((long)slime.InstanceID) % variants;
}
