namespace SlimeFarm;

/// <summary>
/// Gives each slime a temper of its own: how often it does what. Rare slimes are livelier and more sociable, those with few stars work
/// harder.
/// </summary>
public sealed partial class GameStageLogic
{
    const float ShortestPause = 1, LongestPause = 600;

    /// <summary>By the titles of the plans.</summary>
    static readonly Dictionary<string, BehaviorConfig> BehaviorConfigs = new()
    {
        ["Idle"] = new(4, 12, 1, ByRarity: 0.15f),
        ["IdleLookAround"] = new(4, 12, 0.9f, ByRarity: 0.1f),
        ["SleepIdle"] = new(4, 9, 1.5f, ByRarity: -0.1f),
        ["Sleep At Roof"] = new(8, 20, 0.5f, ByStars: 0.15f),
        ["Sleep Near Same Slime"] = new(6, 15, 0.6f, ByRarity: 0.12f),
        ["TalkWith"] = new(4, 9, 0.8f, ByRarity: 0.2f),
        ["Follow Near Evolved Same Slime"] = new(10, 30, 0.5f, ByStars: 0.18f),
        ["Carry Crop To Windmill"] = new(20, 60, 1.2f, ByStars: -0.05f),
        ["Move To Favorite Place"] = new(8, 20, 0.7f, ByRarity: 0.15f),
        ["EatWhenHungry"] = new(2, 8, 0.9f, ByRarity: 0.15f),
        ["Visit To Restaurant For Eat"] = new(8, 16, 0.6f, ByRarity: 0.18f),
        ["UseCampfireForSleep"] = new(1, 9, 0.7f, ByRarity: 0.2f),
        ["Use LogBench"] = new(1, 9, 0.6f, ByStars: 0.12f),
        ["Use Playground"] = new(1, 9, 0.8f, ByRarity: 0.15f),
        ["PlayWhenEnergyFull"] = new(1, 9, 0.5f, ByRarity: 0.18f),
        ["Play Dance"] = new(4, 12, 0.6f, ByRarity: 0.2f),
        ["Use Flowery Path"] = new(4, 12, 0.5f, ByRarity: 0.18f),
        ["Use Fountain"] = new(4, 12, 0.4f, ByRarity: 0.2f),
        ["Use Pinwheel Garden"] = new(4, 12, 0.4f, ByStars: 0.15f),
        ["Use Luminary"] = new(4, 12, 0.5f, ByRarity: 0.15f),
    };

    /// <summary>The temper is saved with the slime.</summary>
    static void TrySlimeBehaviorSetup(StageActor_Slime slime)
    {
        slime.Context.AIPlanBehaviorCustomCondition = DrawTemper(slime.SlimeData, slime.Context.Rarity);
        slime.BehaviorAI.SetPlans(slime.BehaviorAI.GetOriginalPlans());
        slime.BehaviorAI.ModifyBehaviorAI(slime.Context.AIPlanBehaviorCustomCondition);
    }

    internal static Dictionary<string, CustomConditionData> DrawTemper(SlimeData kind, ERarity rarity)
    {
        var temper = new Dictionary<string, CustomConditionData>();
        foreach (var plan in kind.AIPlanner.plans)
        {
            if (BehaviorConfigs.TryGetValue(plan.title, out var config))
                temper[plan.title] = CreateCustomCondition(plan, config, (int)rarity, kind.StarGrade);
        }
        return temper;
    }

    internal static CustomConditionData CreateCustomCondition(AIPlan plan, BehaviorConfig config, int rarity, int starGrade)
    {
        var activityLevel = 1 + 0.1f * rarity;
        var cool = plan.coolTime * Rng.Shared.Range(config.MinCoolMultiplier, config.MaxCoolMultiplier) * 0.25f / activityLevel;
        var probability = plan.ActionProbability * Rng.Shared.Range(1, 6) * 0.2f * config.GetProbabilityMultiplier(rarity, starGrade);
        return new CustomConditionData
        {
            CoolTime = Math.Clamp(cool, ShortestPause, LongestPause),
            ActionProbability = Math.Clamp(probability, 0, 1),
        };
    }

    /// <summary>How far a slime may differ from its kind in one plan: in the pauses, and in how readily it follows the plan.</summary>
    internal readonly record struct BehaviorConfig(
        int MinCoolMultiplier, int MaxCoolMultiplier, float Readiness, float ByRarity = 0, float ByStars = 0)
    {
        public float GetProbabilityMultiplier(int rarity, int starGrade) => Readiness + ByRarity * rarity + ByStars * starGrade;
    }
}
