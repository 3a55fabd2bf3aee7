namespace SlimeFarm;

public static partial class StageActorSlimeExtensions
{
    /// <summary>How much full pockets press, and how much stars and rarity hold.</summary>
    const float Weight = 1 - 0.6f;

    /// <summary>It has had enough.</summary>
    public static bool IsLeaveScoreMax(this StageActor_Slime slime) => slime.Context.LeaveScore > slime.Context.MaxLeaveScore;

    /// <summary>
    /// Moves a slime's wish to leave. Hunger, sadness, crowds and gems that nobody collects raise it; a settled life, stars and rarity slow
    /// that down, and a happy, fed slime forgets it again.
    /// </summary>
    public static void CalculateLeaveScore(this StageActor_Slime slime, float delta, int currentSlimeCount, int maxSlimeCount)
    {
        var env = slime.ENV.SlimeLeaveScore;
        var happy = slime.Status.GetMoodWithBuffs(EMoodType.Happy);
        var fed = Math.Clamp(slime.Status.GetStatWithBuffs(EStatusType.Fullness) * 0.01f, 0, 1);
        var crowd = maxSlimeCount < 1 ? 0 : Math.Clamp((currentSlimeCount / (float)maxSlimeCount - 0.8f) / (1 - 0.8f), 0, 1);
        var risk = env.LeaveHappyWeight * (1 - happy) + env.LeaveHungerWeight * Square(1 - fed) + env.LeaveCrowdWeight * Square(crowd);
        var settled = 1 + GetSettledness(slime) * (env.LeaveSettleReduceMultiplier - 1);
        var recovery = happy > env.LeaveRecoverHappyMin && fed > env.LeaveRecoverFullnessMin ? env.LeaveRecoverPerSecond : 0;
        var rise = GetGemPressure(slime) * (env.BaselinePerSecond + risk * settled * GetLoyalty(slime) * env.LeaveRiskGainPerSecond);
        slime.Context.LeaveScore = Math.Max(0, slime.Context.LeaveScore + Math.Max(0, delta) * (rise - recovery));
    }

    static float Square(float value) => value * value;

    /// <summary>From 1 to 1.4 the fuller of gems it is.</summary>
    static float GetGemPressure(StageActor_Slime slime) =>
        1 + Weight * Square(Math.Clamp((Math.Min(slime.GetGemProductionRate(), 1) - 0.7f) / 0.3f, 0, 1));

    /// <summary>From 1 down to 0.6 for slimes with many stars and of high rarity.</summary>
    static float GetLoyalty(StageActor_Slime slime)
    {
        var stars = Math.Clamp((slime.SlimeData.StarGrade - 1) * 0.25f, 0, 1);
        var rarity = Math.Min(0.125f * (int)slime.Context.Rarity, 0.5f);
        return 1 - Weight * Math.Clamp(0.5f * stars + rarity, 0, 1);
    }

    /// <summary>From 0 for a newcomer towards 1 for who has lived and done much here.</summary>
    static float GetSettledness(StageActor_Slime slime)
    {
        var done = MathF.Log10(Math.Max(GetContribution(slime), 0.001f) + 1);
        var lived = MathF.Log10(Math.Max(0, slime.Context.Statistics.LiveTime) + 1);
        return Math.Clamp(1 - MathF.Exp(-(done + lived) / 6), 0, 1);
    }

    static float GetContribution(StageActor_Slime slime)
    {
        var life = slime.Context.Statistics;
        var (deeds, work) = (0f, 0f);
        foreach (var (behavior, count) in life.BehaviorCount)
            (deeds, work) = (deeds + count, work + count * slime.ENV.GetSlimeContributeScoreBehaviorWeight(behavior));
        if (deeds < 1)
            return 0;
        var gems = 1 - MathF.Exp(-Math.Max(0, life.TotalProduceGemCount) / 1200f);
        return 2 * slime.Status.GetStatWithBuffs(EStatusType.Level) + work / deeds + 2 * gems;
    }
}
