using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>An actor's moods. All of them fade, some faster than others; Neutral slowly takes the room that they leave.</summary>
public sealed class StageActorMoodController
{
    /// <summary>For a mood that the content forgot.</summary>
    const float UsualFading = 0.001f;

    const float FadingOfIdleSorrow = 0.7f;
    const float FadingOfSickJoy = 1.4f, FadingOfSickRest = 0.65f;
    const float Balanced = 0.001f;

    static readonly EMoodType[] All = Enum.GetValues<EMoodType>();

    readonly StageEnv _env;
    readonly StageActorMoodScore _moods = [];

    public StageActorMoodController(StageActorData data, StageEnv env)
    {
        _env = env;
        foreach (var mood in All)
            Set(mood, data.GetInitialMoodValue(mood));
    }

    /// <summary>Factor on how fast all moods change by themselves.</summary>
    public float MoodDecayMultiple { get; set; } = 1;

    /// <summary>How much of its range Neutral can cover in a day.</summary>
    public float NeutralRecoveryRate { get; set; } = 1;

    /// <summary>From 0 to 1.</summary>
    public float Get(EMoodType mood) => _moods[mood].Current;

    public float GetWithBuffs(EMoodType mood, BuffController? buffs) =>
        Math.Clamp(Get(mood) + (buffs?.GetTotalMoodModifier(mood) ?? 0), 0, 1);

    public void Set(EMoodType mood, float value) => _moods[mood].SetStatus(value);

    public bool TryGet(EMoodType mood, [NotNullWhen(true)] out StatUnitFloat? unit) => _moods.TryGetValue(mood, out unit);

    /// <summary>The mood that shows. Who feels little is Void, who feels next to nothing is Empty.</summary>
    public EMoodType GetDominant()
    {
        var neutral = Get(EMoodType.Neutral);
        var (strongest, strength) = (EMoodType.Neutral, -1f);
        foreach (var mood in All)
        {
            if (mood != EMoodType.Neutral && Get(mood) > strength)
                (strongest, strength) = (mood, Get(mood));
        }
        if (strength <= 0.1f && neutral <= 0.1f)
            return EMoodType.Empty;
        if (strength <= 0.25f && neutral <= 0.25f)
            return EMoodType.Void;
        return strength > (neutral >= 0.5f ? 0.5f : 0) ? strongest : EMoodType.Neutral;
    }

    /// <summary>A game second passes.</summary>
    public void Update(float delta, EBehaviorType behavior, EHealthType health)
    {
        DecayAndBalanceNeutral(delta, behavior, health);
        UpdateMoodByRunningTable(behavior);
    }

    /// <summary>What a second of doing this adds.</summary>
    public void UpdateMoodByRunningTable(EBehaviorType behavior) => Apply(_env.MoodAdjustWhenBehaviorRunning, behavior);

    public void ApplyChange(EMoodType mood, float change) => _moods[mood].AdjustStatus(change);

    public void ApplyChange(List<MoodChange> changes)
    {
        foreach (var change in changes)
            ApplyChange(change.Mood, change.Value);
    }

    public void OnCommandBegin(EBehaviorType behavior) => Apply(_env.MoodAdjustWhenBehaviorBegin, behavior);

    public void OnCommandSuccess(EBehaviorType behavior) => Apply(_env.MoodAdjustWhenBehaviorComplete, behavior);

    public void OnCommandCancelled(EBehaviorType behavior) => Apply(_env.MoodAdjustWhenBehaviorCancelled, behavior);

    public void OnCommandFailed(EBehaviorType behavior) => Apply(_env.MoodAdjustWhenBehaviorFailed, behavior);

    public void GetDataForRestore(StageActorRestoreData data)
    {
        data.Mood = [];
        foreach (var (mood, unit) in _moods)
            data.Mood[mood] = unit.Copy();
    }

    /// <summary>Moods that the save does not know keep their values.</summary>
    public void Restore(StageActorRestoreData data)
    {
        foreach (var (mood, unit) in data.Mood)
            _moods[mood] = unit;
    }

    public void DecayAndBalanceNeutral(float delta, EBehaviorType behavior, EHealthType health)
    {
        var sum = 0f;
        foreach (var mood in All)
        {
            var unit = _moods[mood];
            if (mood == EMoodType.Neutral || unit.Current <= 0)
                continue;
            unit.AdjustStatus(-GetMoodDecayRate(mood, behavior, health) * delta);
            sum += unit.Current;
        }
        var missing = Math.Clamp(1 - sum, 0, 1) - Get(EMoodType.Neutral);
        var step = MoodDecayMultiple * (NeutralRecoveryRate * MoodDecayMultiple / _env.GameSecondsInADay) * delta;
        if (Math.Abs(missing) > Balanced)
            ApplyChange(EMoodType.Neutral, MathF.CopySign(Math.Min(Math.Abs(missing), step), missing));
    }

    public float GetMoodDecayRate(EMoodType mood, EBehaviorType behavior, EHealthType health)
    {
        var rate = UsualFading;
        if (_env.MoodDurationSeconds.TryGetValue(mood, out var duration))
            rate = duration > 0 ? MoodDecayMultiple / duration : 0;
        else
            Log.Error($"Unknown mood type: {mood}");
        if (mood is EMoodType.Sad or EMoodType.Lonely && behavior == EBehaviorType.Idle)
            rate *= FadingOfIdleSorrow;
        if (health is EHealthType.SickMild or EHealthType.SickSevere or EHealthType.Critical)
            rate *= mood is EMoodType.Happy or EMoodType.Excited ? FadingOfSickJoy : FadingOfSickRest;
        return rate;
    }

    void Apply(Dictionary<EBehaviorType, Dictionary<EMoodType, float>> table, EBehaviorType behavior)
    {
        if (!table.TryGetValue(behavior, out var changes))
            return;
        foreach (var (mood, change) in changes)
            ApplyChange(mood, change);
    }
}
