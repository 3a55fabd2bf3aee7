namespace SlimeFarm;

/// <summary>Finds words for a slime: by its temper, and by what it has done lately.</summary>
static class SlimePersonality
{
    /// <summary>
    /// What weighs as much as a single deed. Gems and seconds add up by the thousand, and a pat counts for fifty: everybody would be known
    /// for nothing else.
    /// </summary>
    const float GemsOfADeed = 10_000, SecondsOfADeed = 1200, PatsOfADeed = 50;

    /// <summary>Few have talked, played or eaten out often enough: who has is known for that.</summary>
    const float Rarely = 5;

    static readonly Dictionary<string, EPersonalityTag> TagsOfPlans = new()
    {
        ["Idle"] = EPersonalityTag.Lazy,
        ["IdleLookAround"] = EPersonalityTag.Wanderer,
        ["SleepIdle"] = EPersonalityTag.Sleepyhead,
        ["Sleep At Roof"] = EPersonalityTag.RooftopSleeper,
        ["Sleep Near Same Slime"] = EPersonalityTag.BuddySleeper,
        ["TalkWith"] = EPersonalityTag.Social,
        ["Follow Near Evolved Same Slime"] = EPersonalityTag.Follower,
        ["Carry Crop To Windmill"] = EPersonalityTag.Hardworker,
        ["Move To Favorite Place"] = EPersonalityTag.Explorer,
        ["EatWhenHungry"] = EPersonalityTag.Foodie,
        ["Visit To Restaurant For Eat"] = EPersonalityTag.RestaurantGoer,
        ["UseCampfireForSleep"] = EPersonalityTag.CampfireLover,
        ["Use LogBench"] = EPersonalityTag.BenchLover,
        ["Use Playground"] = EPersonalityTag.PlaygroundFan,
        ["PlayWhenEnergyFull"] = EPersonalityTag.EnergyPlayer,
        ["Play Dance"] = EPersonalityTag.Dancer,
        ["Use Flowery Path"] = EPersonalityTag.FlowerWalker,
        ["Use Fountain"] = EPersonalityTag.FountainFan,
        ["Use Pinwheel Garden"] = EPersonalityTag.WindmillGazer,
        ["Use Luminary"] = EPersonalityTag.LightLover,
    };

    public static List<EPersonalityTag> Describe(StageActor_SlimeContext slime, int byTemper, int byLife)
    {
        var tags = GetInclinations(slime).Take(byTemper).ToList();
        tags.AddRange(GetHabits(slime.Statistics).Except(tags).Take(Math.Max(0, byLife)).ToArray());
        return tags;
    }

    /// <summary>What it does more readily than anything else, the strongest first.</summary>
    static IEnumerable<EPersonalityTag> GetInclinations(StageActor_SlimeContext slime) =>
        from plan in slime.AIPlanBehaviorCustomCondition ?? []
        where TagsOfPlans.ContainsKey(plan.Key)
        group plan.Value.ActionProbability by TagsOfPlans[plan.Key] into readiness
        orderby readiness.Average() descending
        select readiness.Key;

    static IEnumerable<EPersonalityTag> GetHabits(SlimeStatictics life) =>
        from habit in FindHabits(life)
        where habit.IsTrue
        orderby habit.Weight descending
        select habit.Tag;

    static (EPersonalityTag Tag, bool IsTrue, float Weight)[] FindHabits(SlimeStatictics life)
    {
        var rests = Times(EBehaviorType.Sleep) + Times(EBehaviorType.UseCampfireForSleep) + Times(EBehaviorType.UseLogBench);
        var walks = Times(EBehaviorType.IdleLookAround) + Times(EBehaviorType.MoveToFavoritePlace);
        return
        [
            Often(EPersonalityTag.PettingLover, EBehaviorType.Pet, 3, weight: 1 / PatsOfADeed),
            Often(EPersonalityTag.ActiveWorker, EBehaviorType.CarryCropToWindmill, 5),
            Often(EPersonalityTag.PlayfulOne, EBehaviorType.UsePlayground, 3, Rarely),
            (EPersonalityTag.RestingType, rests > 5, rests),
            (EPersonalityTag.Wanderer, walks > 5, walks),
            Often(EPersonalityTag.Sociable, EBehaviorType.TalkWith, 5, Rarely),
            Often(EPersonalityTag.FoodLover, EBehaviorType.VisitToRestaurantForEat, 3, Rarely),
            Often(EPersonalityTag.FlowerPath, EBehaviorType.UseFloweryPath, 3),
            (EPersonalityTag.GemProducer, life.TotalProduceGemCount > 500, life.TotalProduceGemCount / GemsOfADeed),
            (EPersonalityTag.LongLived, life.LiveTime > 3600, life.LiveTime / SecondsOfADeed),
            Often(EPersonalityTag.Stubborn, EBehaviorType.ChangeMindToDoNotLeave, 0, weight: 100),
        ];

        int Times(EBehaviorType type) => life.BehaviorWindowCount.GetValueOrDefault(type).SuccessCount;

        (EPersonalityTag, bool, float) Often(EPersonalityTag tag, EBehaviorType type, int moreThan, float weight = 1) =>
            (tag, Times(type) > moreThan, weight * life.BehaviorWindowCount.GetValueOrDefault(type).SuccessScore);
    }
}
