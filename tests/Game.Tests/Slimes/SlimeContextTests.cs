namespace SlimeFarm.Game.Tests.Slimes;

public sealed class SlimeContextTests
{
    [Fact]
    public void TheHistoryForgetsTheOldestAndAddsUpWhatIsLeft()
    {
        var life = new SlimeStatictics();
        life.AddBehaviorHistory(EBehaviorType.Pet, true, 50);
        life.AddBehaviorHistory(EBehaviorType.Eat, false, 0);
        for (var i = 0; i < 99; i++)
            life.AddBehaviorHistory(EBehaviorType.Sleep, i % 3 == 0, 2);

        Assert.Equal(100, life.BehaviorHistories.Count);
        Assert.False(life.BehaviorWindowCount.ContainsKey(EBehaviorType.Pet));
        Assert.Equal(new SuccessFailStat(0, 1, 0, 1), life.BehaviorWindowCount[EBehaviorType.Eat]);
        Assert.Equal(new SuccessFailStat(33, 66, 66, 132), life.BehaviorWindowCount[EBehaviorType.Sleep]);
        Assert.Equal([(EBehaviorType.Sleep, 33)], life.GetTopByCount(true, 3));
        Assert.Equal([(EBehaviorType.Sleep, 132), (EBehaviorType.Eat, 1)], life.GetTopByScore(false, 3));
    }

    [Theory]
    [InlineData("[12,50]", true, 50)]
    [InlineData("[12,-3]", false, 3)]
    [InlineData("{\"BehaviorType\":12,\"Success\":false,\"Time\":4.5,\"Score\":3}", false, 3)] // as the first version wrote it
    [InlineData("{\"BehaviorType\":12,\"Success\":true,\"Time\":4.5}", true, 1)]
    public void ASavedDeedIsShortAndTheOldOnesAreUnderstood(string saved, bool success, int score)
    {
        var file = new SaveFile();
        file.Set("Deed", System.Text.Json.JsonDocument.Parse(saved).RootElement);
        var deed = file.Get<BehaviorHistroy>("Deed");
        Assert.Equal(new BehaviorHistroy((EBehaviorType)12, success, 0, score), deed);

        file.Set("Deed", deed);
        Assert.Equal(deed, file.Get<BehaviorHistroy>("Deed"));
    }

    [Fact]
    public void APersonalityIsTemperFirstAndThenWhatLifeHasShown()
    {
        var slime = new StageActor_SlimeContext
        {
            AIPlanBehaviorCustomCondition = new()
            {
                ["Use Fountain"] = new CustomConditionData { ActionProbability = 0.2f },
                ["IdleLookAround"] = new CustomConditionData { ActionProbability = 0.6f },
                ["Somersault"] = new CustomConditionData { ActionProbability = 1 },
            },
        };
        for (var i = 0; i < 6; i++)
            slime.Statistics.AddBehaviorHistory(EBehaviorType.IdleLookAround, true, 1);
        Assert.Equal([EPersonalityTag.Wanderer], slime.GetPersonalityTags(1, 1));

        slime.Statistics.LiveTime = 4000;
        Assert.Equal([EPersonalityTag.Wanderer, EPersonalityTag.LongLived], slime.GetPersonalityTags(1, 1));
        Assert.Equal([EPersonalityTag.Wanderer, EPersonalityTag.FountainFan], slime.GetPersonalityTags(5, 0));
    }

    [Theory]
    [InlineData(true, 400, 2, 0.5, 360, 2, 0.5)]
    [InlineData(false, 400, 2, 0.5, 0, 1, 1)]
    public void OddColoursStayOnTheWheel(bool isOdd, int hue, float saturation, float value, int h, float s, float v)
    {
        var slime = new StageActor_SlimeContext();
        slime.SetColorMutation(isOdd, hue, saturation, value);
        Assert.Equal((isOdd, new Hue(h, s, v)), (slime.IsColorMutation, slime.CustomHSV));
    }

    [Fact]
    public void ASaveKeepsALife()
    {
        var slime = new StageActor_SlimeContext { TouchCount = 7, AccumulatedGemFraction = 0.5f };
        slime.NeedFoodForEvolve.AddRange(["carrot", "carrot"]);
        slime.SetRarity(ERarity.Epic);
        slime.SetColorMutation(true, 90, 1, 2);
        slime.Statistics.AddBehaviorHistory(EBehaviorType.Pet, true, 50);
        var file = new SaveFile();
        file.Set("slime", new StageActorRestoreData { Payload = slime });

        var loaded = (StageActor_SlimeContext)file.Get<StageActorRestoreData>("slime").Payload!;

        Assert.Equal((7, ERarity.Epic, new Hue(90, 1, 2)), (loaded.TouchCount, loaded.Rarity, loaded.CustomHSV));
        Assert.Equal(["carrot", "carrot"], loaded.NeedFoodForEvolve);
        Assert.True(float.IsNaN(loaded.GrowUpRemainTime));
        Assert.Equal(0, loaded.AccumulatedGemFraction);
        Assert.Equal(slime.Statistics.BehaviorHistories, loaded.Statistics.BehaviorHistories);
        Assert.Equal(slime.Statistics.BehaviorWindowCount, loaded.Statistics.BehaviorWindowCount);
    }
}
