namespace SlimeFarm.Game.Tests.Slimes;

/// <summary>The characters that come out of the plans which the game is shipped with.</summary>
[Collection("Loop")]
public sealed class CharacterContentTests
{
    [Fact]
    public void EveryInclinationIsMetAndNoneFitsEverybody()
    {
        using var game = new WholeGame();
        var records = Services.Get<MasterData>();
        var seen = new Dictionary<EPersonalityTag, int>();
        const int slimes = 5000;
        for (var i = 0; i < slimes; i++)
        {
            var kind = records.ActorData.SlimeDataList.Where(static kind => kind.ShouldPersist).RandomElement()!;
            var temper = GameStageLogic.DrawTemper(kind, records.DefaultGachaRatioData.RunGacha_SlimeRarity());
            foreach (var tag in new StageActor_SlimeContext { AIPlanBehaviorCustomCondition = temper }.GetPersonalityTags(2, 0))
                seen.Increment(tag);
        }

        Assert.Equal(Enum.GetValues<EPersonalityTag>().Where(static tag => tag <= EPersonalityTag.LightLover), seen.Keys.Order());
        Assert.All(seen.Values, static count => Assert.InRange(count, slimes / 100, slimes / 3));
    }

    [Fact]
    public void SlimesDifferInWhateverTheyDoAndAreKnownForIt()
    {
        using var game = new WholeGame();
        string[] alike = ["Eat Before Starving", "Recover", "Company", "Visit To Bungalow"];
        var kind = Services.Get<MasterData>().ActorData.SlimeDataList.First(static kind => kind.ShouldPersist);
        var temper = GameStageLogic.DrawTemper(kind, ERarity.Common);
        var plans = kind.AIPlanner.plans.Select(static plan => plan.title).Except(alike).ToArray();

        Faults.AssertNone(from plan in plans where !temper.ContainsKey(plan) select $"'{plan}' has no line in BehaviorConfigs");
        Faults.AssertNone(from plan in plans where !IsKnownFor(plan) select $"'{plan}' has no line in TagsOfPlans");

        static bool IsKnownFor(string plan) =>
            new StageActor_SlimeContext { AIPlanBehaviorCustomCondition = new() { [plan] = new() } }.GetPersonalityTags(1, 0).Count > 0;
    }
}
