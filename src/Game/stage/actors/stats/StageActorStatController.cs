using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>An actor's stats, and what a second of life costs and feeds them.</summary>
public sealed class StageActorStatController
{
    const float Most = 100;

    /// <summary>Fullness that becomes energy in a game second.</summary>
    const float DigestedPerSecond = 0.1f;

    static readonly EStatusType[] OfEveryActor =
    [
        EStatusType.Level, EStatusType.EXP, EStatusType.Personality, EStatusType.Health, EStatusType.Energy, EStatusType.Fullness,
        EStatusType.Fatigue, EStatusType.Intelligence,
    ];

    readonly StageActorData _data;
    readonly StageEnv _env;
    readonly Dictionary<EStatusType, StatUnitFloat> _stats = [];

    public StageActorStatController(StageActorData data, StageEnv env)
    {
        (_data, _env) = (data, env);
        foreach (var type in OfEveryActor)
            Add(type, data.GetInitialStatValue(type), 0, Most);
    }

    /// <summary>Begins a stat anew, whatever there was.</summary>
    public void Add(EStatusType type, float initial, float min, float max) => _stats[type] = new StatUnitFloat(initial, min, max);

    public void Remove(EStatusType type) => _stats.Remove(type);

    public bool HasStat(EStatusType type) => _stats.ContainsKey(type);

    public float GetHealthAbsorbFactor(EHealthType health) => _env.FullnessAbsorbFactorByHealth.GetValueOrDefault(health, 1);

    public float GetMoodAbsorbFactor(EMoodType mood) => _env.FullnessAbsorbFactorByMood.GetValueOrDefault(mood, 1);

    public float GetHealthFactor(EHealthType health) => _env.EnergyToHealthFactor.GetValueOrDefault(health, 1);

    public float GetMoodFactor(EMoodType mood) => _env.MoodToEnergyFactor.GetValueOrDefault(mood, 1);

    public StatUnitFloat? Get(EStatusType type) => _stats.GetValueOrDefault(type);

    public bool TryGet(EStatusType type, [NotNullWhen(true)] out StatUnitFloat? unit) => _stats.TryGetValue(type, out unit);

    public void ApplyChange(List<StatChange> changes)
    {
        foreach (var change in changes)
            Get(change.Stat)?.AdjustStatus(change.Value);
    }

    /// <summary>Lets game time pass: what the actor does costs or rests it, and what it has eaten feeds it.</summary>
    public void Update(float delta, EBehaviorType behavior, EHealthType health, EMoodType mood)
    {
        foreach (var (type, unit) in _stats)
        {
            var change = _env.GetStatCostByBehaviorRunning(behavior, type);
            if (type == EStatusType.Energy)
                change -= _data.BaseDecayEnergyValue;
            if (change != 0)
                unit.AdjustStatus(change * delta);
        }
        if (!TryGet(EStatusType.Fullness, out var fullness) || !TryGet(EStatusType.Energy, out var energy))
            return;
        var absorbed = GetMoodAbsorbFactor(mood) * GetHealthAbsorbFactor(health);
        FeedEnergy(fullness, energy, absorbed, delta);
        if (!TryGet(EStatusType.Health, out var healthUnit))
            return;
        if (fullness.IsEmpty || energy.IsEmpty)
            healthUnit.AdjustStatus(-GetHealthPenaltyFactor(health) * GetMoodPenaltyFactor(mood) * _env.HealthDecreasePerSecond * delta);
        else
            FeedHealth(fullness, healthUnit, absorbed, delta);
    }

    public void GetDataForRestore(StageActorRestoreData data)
    {
        data.Stat = [];
        foreach (var (type, unit) in _stats)
            data.Stat[type] = unit.Copy();
    }

    /// <summary>Stats that the save does not know keep their values.</summary>
    public void Restore(StageActorRestoreData data)
    {
        foreach (var (type, unit) in data.Stat)
            _stats[type] = unit;
    }

    /// <summary>Only what fits is digested, so that no food is wasted on the rested.</summary>
    void FeedEnergy(StatUnitFloat fullness, StatUnitFloat energy, float absorbed, float delta)
    {
        var gain = DigestedPerSecond * delta * absorbed * _env.NutritionToEnergy;
        if (fullness.Current <= 0 || energy.DeltaToMax <= gain)
            return;
        fullness.AdjustStatus(-DigestedPerSecond * delta);
        energy.AdjustStatus(gain);
    }

    void FeedHealth(StatUnitFloat fullness, StatUnitFloat health, float absorbed, float delta)
    {
        if (health.IsFull)
            return;
        fullness.AdjustStatus(-delta);
        health.AdjustStatus(absorbed * _env.NutritionToHealth * delta);
    }

    /// <summary>How much harder hunger hits the sick.</summary>
    public static float GetHealthPenaltyFactor(EHealthType health) => health switch
    {
        EHealthType.Dirty => 1.1f,
        EHealthType.SickMild => 1.3f,
        EHealthType.SickSevere => 1.5f,
        EHealthType.Critical => 2,
        _ => 1,
    };

    /// <summary>How much harder hunger hits the unhappy.</summary>
    public static float GetMoodPenaltyFactor(EMoodType mood) => mood switch
    {
        EMoodType.Happy or EMoodType.Excited => 0.95f,
        EMoodType.Sad or EMoodType.Lonely => 1.1f,
        EMoodType.Angry or EMoodType.Fearful or EMoodType.Empty => 1.2f,
        _ => 1,
    };
}
