namespace SlimeFarm;

/// <summary>The laws of life on the farm: length of the day, bodies, moods, and what makes a slime leave.</summary>
public sealed class StageEnv : Record
{
    /// <summary>Length of a day in game seconds.</summary>
    public int DayTimeSeconds { get; set; } = 600;

    public float GameSecondsInADay { get; set; } = 600;

    /// <summary>Red, green and blue of the light on the farm; white by day.</summary>
    public Dictionary<EDayPhase, Vector3> LightByPhase { get; set; } = [];

    /// <summary>What the lawn gets on top of that, so that the farm can be seen while the hills are dark.</summary>
    public Dictionary<EDayPhase, Vector3> LawnLightByPhase { get; set; } = [];

    /// <summary>Factor of the gems that every slime drops when the farm house grows.</summary>
    public int FarmLevelUpBonusMultiple { get; set; } = 1;

    public float NutritionToEnergy { get; set; }

    public float NutritionToHealth { get; set; }

    public float HealthDecreasePerSecond { get; set; }

    /// <summary>Size of a bite by how full the eater is, 0 to 1.</summary>
    public Curve FullnessCurve { get; set; } = [];

    public Dictionary<EHealthType, float> FullnessAbsorbFactorByHealth { get; set; } = [];

    public Dictionary<EMoodType, float> FullnessAbsorbFactorByMood { get; set; } = [];

    public Dictionary<EHealthType, float> EnergyToHealthFactor { get; set; } = [];

    public Dictionary<EMoodType, float> MoodToEnergyFactor { get; set; } = [];

    public Dictionary<EMoodType, float> MoodDurationSeconds { get; set; } = [];

    public Dictionary<EBehaviorType, Dictionary<EStatusType, float>> StatAdjustWhenBehaviorBegin { get; set; } = [];

    /// <summary>Per game second.</summary>
    public Dictionary<EBehaviorType, Dictionary<EStatusType, float>> StatAdjustWhenBehaviorRunning { get; set; } = [];

    public Dictionary<EBehaviorType, Dictionary<EMoodType, float>> MoodAdjustWhenBehaviorBegin { get; set; } = [];

    public Dictionary<EBehaviorType, Dictionary<EMoodType, float>> MoodAdjustWhenBehaviorComplete { get; set; } = [];

    public Dictionary<EBehaviorType, Dictionary<EMoodType, float>> MoodAdjustWhenBehaviorCancelled { get; set; } = [];

    public Dictionary<EBehaviorType, Dictionary<EMoodType, float>> MoodAdjustWhenBehaviorFailed { get; set; } = [];

    /// <summary>Per game second.</summary>
    public Dictionary<EBehaviorType, Dictionary<EMoodType, float>> MoodAdjustWhenBehaviorRunning { get; set; } = [];

    public List<EnergySpeed> SlimeMoveSpeedRatioByEnergy { get; set; } = [];

    public Dictionary<EBehaviorType, float> SlimeContributeScoreBehaviorWeight { get; set; } = [];

    public LeaveScore SlimeLeaveScore { get; set; } = new();

    public Dictionary<ERarity, float> SlimeGemRatioByRarity { get; set; } = [];

    public Dictionary<ERarity, float> SlimeSellRatioByRarity { get; set; } = [];

    public Dictionary<ERarity, float> FatiguePerSecondForMoving { get; set; } = [];

    public float GetSellRatioBySlimeRarity(ERarity rarity) => RatioOrOne(SlimeSellRatioByRarity, rarity);

    public float GetSlimeGemRatioByRarity(ERarity rarity) => RatioOrOne(SlimeGemRatioByRarity, rarity);

    public float GetFatiguePerSecondForMoving(ERarity rarity) => FatiguePerSecondForMoving.GetValueOrDefault(rarity);

    public float GetSlimeContributeScoreBehaviorWeight(EBehaviorType type) => SlimeContributeScoreBehaviorWeight.GetValueOrDefault(type);

    public float GetSlimeMoveSpeedRatioByEnergy(float energy)
    {
        foreach (var range in SlimeMoveSpeedRatioByEnergy)
        {
            if (energy >= range.Min && energy <= range.Max)
                return range.Ratio;
        }
        return 1;
    }

    public float GetStatCostByBehaviorBegin(EBehaviorType behavior, EStatusType stat) =>
        Find(StatAdjustWhenBehaviorBegin, behavior, stat);

    public float GetStatCostByBehaviorRunning(EBehaviorType behavior, EStatusType stat) =>
        Find(StatAdjustWhenBehaviorRunning, behavior, stat);

    public float GetMoodCostByBehaviorRunning(EBehaviorType behavior, EMoodType mood) =>
        Find(MoodAdjustWhenBehaviorRunning, behavior, mood);

    static float RatioOrOne(Dictionary<ERarity, float> ratios, ERarity rarity) =>
        ratios.TryGetValue(rarity, out var ratio) && ratio > 0 ? ratio : 1;

    static float Find<T>(Dictionary<EBehaviorType, Dictionary<T, float>> table, EBehaviorType behavior, T key) where T : notnull =>
        table.TryGetValue(behavior, out var row) ? row.GetValueOrDefault(key) : 0;

    /// <summary>What drives a slime away and what keeps it.</summary>
    public sealed class LeaveScore
    {
        public float BaselinePerSecond { get; set; }

        public float LeaveRiskGainPerSecond { get; set; } = 1;

        public float LeaveSettleScoreNormalizer { get; set; }

        public float LeaveSettleReduceMultiplier { get; set; }

        public float LeaveHappyWeight { get; set; } = 0.6f;

        public float LeaveHungerWeight { get; set; } = 1.2f;

        public float LeaveCrowdWeight { get; set; } = 0.4f;

        public float LeaveRecoverHappyMin { get; set; } = 0.2f;

        public float LeaveRecoverFullnessMin { get; set; } = 0.03f;

        public float LeaveRecoverPerSecond { get; set; } = 0.01f;

        public float LeaveScoreLimit { get; set; } = 300;
    }
}

/// <summary>Walking speed of a slime whose energy lies from Min to Max, both included.</summary>
public readonly record struct EnergySpeed(float Min, float Max, float Ratio);
