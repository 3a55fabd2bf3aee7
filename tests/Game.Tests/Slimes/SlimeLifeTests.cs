using SlimeFarm.Game.Tests.Actors;

namespace SlimeFarm.Game.Tests.Slimes;

[Collection("Loop")]
public sealed class SlimeLifeTests
{
    readonly SlimeYard _yard = new();

    [Fact]
    public void GemsAreMadeEveryOtherSecondAndWhatAMealGaveIsNotLost()
    {
        var slime = _yard.Create();
        Live(slime, 1);
        Assert.Equal(0, Gems(slime));
        Live(slime, 1);
        Assert.Equal(4, Gems(slime)); // two seconds' worth
        Live(slime, 6);
        Assert.Equal((10, 10, true), (Gems(slime), slime.Context.Statistics.TotalProduceGemCount, slime.IsGemMax()));

        slime.Inventory.AddItem(EItemType.Gem, 5);
        Live(slime, 4);
        Assert.Equal((15, 10), (Gems(slime), slime.Context.Statistics.TotalProduceGemCount));
    }

    [Fact]
    public void WhoIsFullOfGemsSaysSoOnceAsSoonAsItHasTime()
    {
        var (slime, bubbles) = (_yard.Create(), 0);
        slime.Inventory.AddItem(EItemType.Gem, 10);
        slime.TryReserve(slime);
        Live(slime, 3);
        Assert.False(slime.EmojiController.Object.ActiveSelf);

        slime.ClearReserve();
        for (var second = 0; second < 10; second++)
        {
            Live(slime, 1);
            bubbles += slime.EmojiController.Object.ActiveSelf ? 1 : 0;
            slime.EmojiController.Hide();
        }
        Assert.Equal(1, bubbles);
    }

    [Fact]
    public void EachLevelTakesLongerAndIsToldToTheFarm()
    {
        var slime = _yard.Create();
        var levelUps = SlimeYard.Listen<SlimeLevelUp>();
        Assert.Equal((45, 45), (slime.Context.GrowUpRemainTime, slime.Context.GrowUpRemainTimeMax));

        Live(slime, 45);
        Assert.Empty(levelUps);
        Live(slime, 1);

        Assert.Equal(2, Assert.Single(levelUps).Level.Current);
        Assert.Equal((90, 90), (slime.Context.GrowUpRemainTime, slime.Context.GrowUpRemainTimeMax));
        Assert.True(slime.CommandRunner.IsEmergencyMode);
    }

    [Fact]
    public void AGrownSlimeWantsItsFavouriteFoodsBeforeItEvolves()
    {
        var kind = SlimeYard.NewKind;
        (kind.StarGrade, kind.EvolveData, kind.EvolveExpMax) = (3, new SlimeData(), 100);
        kind.EvolveFavorieFoodExp = new() { [new FoodData { guid = "carrot" }] = 20 };
        var slime = _yard.Create(kind);
        var evolutions = SlimeYard.Listen<StageSlimeEvolve>();

        slime.Context.EvolveExp = 100;
        Live(slime, 1);
        Assert.Equal(["carrot", "carrot", "carrot"], slime.Context.NeedFoodForEvolve);
        Assert.False(slime.IsEvolved);

        slime.Context.RequiredFoodForEvolve.AddRange(["carrot", "carrot", "carrot", "carrot"]);
        Live(slime, 2);
        Assert.Same(slime, Assert.Single(evolutions).Parent);
        Assert.Equal((true, 100), (slime.IsEvolved, slime.Context.EvolveExp));
    }

    [Fact]
    public void InABungalowItOnlyMakesGems()
    {
        var slime = _yard.Create();
        Assert.True(slime.ArchiveToBungalow(5));
        Assert.False(slime.ArchiveToBungalow(6));

        Live(slime, 4);
        Assert.False(slime.Viewer.IsActiveRenderer);
        Assert.Equal((8, 45), (Gems(slime), slime.Context.GrowUpRemainTime));
        slime.ChangeStateToNormal();
        Assert.False(slime.Viewer.IsActiveRenderer);

        Assert.True(slime.TakeOutFromBungalow());
        Assert.False(slime.TakeOutFromBungalow());
        Assert.True(slime.Viewer.IsActiveRenderer);
        Live(slime, 1);
        Assert.Equal(44, slime.Context.GrowUpRemainTime);
    }

    [Fact]
    public void ASavedSlimeComesBackToWhereItLivedUnlessItHasLeft()
    {
        var stored = _yard.Create(saved: new StageActor_SlimeContext { BungalowInstanceId = 5, GrowUpRemainTime = 12 });
        Assert.Equal((false, 12), (stored.Viewer.IsActiveRenderer, stored.Context.GrowUpRemainTime));

        var gone = _yard.Create(saved: new StageActor_SlimeContext { IsLeaved = true });
        Assert.False(gone.IsAlive());
    }

    [Fact]
    public void WhoHasHadEnoughLeaves()
    {
        var slime = _yard.Create();
        var farewells = SlimeYard.Listen<SlimeLeave>();
        slime.Context.LeaveScore = 3;

        Assert.True(slime.ChangeStateToLeave());
        Assert.False(slime.ChangeStateToLeave());
        slime.Context.LeaveScore = 13;
        Live(slime, 1);
        Assert.True(slime.IsWaitForLeave);

        slime.Context.LeaveScore = 13.1f;
        Live(slime, 1);
        Assert.Same(slime, Assert.Single(farewells).StageActorSlime);
        Assert.True(slime.Context.IsLeaved);
    }

    [Theory]
    [InlineData(0, 1, 5, 0)] // nothing presses
    [InlineData(0, 1, 10, 1)] // a crowd
    [InlineData(10, 1, 10, 1.4)] // and full pockets
    [InlineData(10, 5, 10, 1.12)] // but a star among slimes
    public void CrowdsAndFullPocketsDriveSlimesAwayAndStarsHoldThem(int gems, int stars, int slimes, float wish)
    {
        var kind = SlimeYard.NewKind;
        kind.StarGrade = stars;
        var slime = _yard.Create(kind);
        var rules = slime.ENV.SlimeLeaveScore;
        (rules.LeaveHappyWeight, rules.LeaveHungerWeight, rules.LeaveCrowdWeight, rules.LeaveSettleReduceMultiplier) = (0, 0, 1, 1);
        slime.Inventory.SetItemCount(EItemType.Gem, gems);

        slime.CalculateLeaveScore(1, slimes, maxSlimeCount: 10);

        Assert.Equal(wish, slime.Context.LeaveScore, 0.001f);
    }

    [Fact]
    public void CommandsAreRemembered()
    {
        var slime = _yard.Create();
        slime.CommandRunner.Enqueue(new SleepCommandForDuration(0.2f));
        slime.CommandRunner.Enqueue(new IntervalCommand(0.1f));
        ActorYard.Walk(slime, 1);

        Assert.Equal(new() { [EBehaviorType.Sleep] = 1 }, slime.Context.Statistics.BehaviorCount);
    }

    [Fact]
    public void APriceIsRoundedBeforeTheLaboratoryHelps()
    {
        var kind = SlimeYard.NewKind;
        kind.PriceSell[EItemType.Gem] = 10;
        var slime = _yard.Create(kind);
        slime.ENV.SlimeSellRatioByRarity[ERarity.Common] = 1.25f;
        slime.Status.Stats.Get(EStatusType.Level)!.SetStatus(3);

        Assert.Equal(38, slime.GetPriceSellByGem());
    }

    static void Live(StageActor_Slime slime, int seconds)
    {
        for (var i = 0; i < seconds; i++)
            slime.OnTickSec_ForSlowUpdate(1);
    }

    static int Gems(StageActor_Slime slime) => slime.Inventory.GetItemCount(EItemType.Gem);
}
