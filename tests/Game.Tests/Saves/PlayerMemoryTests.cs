using static SlimeFarm.EStatisticsType;

namespace SlimeFarm.Game.Tests.Saves;

[Collection("Loop")]
public sealed class PlayerMemoryTests
{
    readonly GameStageDataPlayerContext _player = new();

    [Fact]
    public void LuckGrowsWithEachMissAlsoAfterALoad()
    {
        Rng.Seed(1);
        Assert.False(_player.Gacha.FirstRareSlime.Roll());

        var luck = Reload(_player).Gacha.FirstRareSlime;
        Assert.Equal(0.03f, luck.AccumLegendRatio);
        for (var rolls = 2; !luck.Roll(); rolls++)
            Assert.InRange(rolls, 2, 35);

        luck = Reload(new GameStageDataPlayerContext { Gacha = { FirstRareSlime = luck } }).Gacha.FirstRareSlime;
        Assert.Equal((true, false), (luck.HasFirstSlime, luck.Roll()));
    }

    [Fact]
    public void ASlimeIsSoldOnceItWasHereInTheThreeCommonRarities()
    {
        foreach (var rarity in new[] { ERarity.Common, ERarity.Uncommon, ERarity.Epic, ERarity.Epic })
            _player.SlimeBook.AddCaughtSlimeGuid("cat", rarity);
        Assert.Equal((true, 2), (_player.SlimeBook.HasWithoutRarity("cat"), _player.SlimeBook.GetCaughtCount("cat", ERarity.Epic)));
        Assert.Empty(_player.SlimeBook.GetAvailableSlimesForShop());

        _player.SlimeBook.AddCaughtSlimeGuid("cat", ERarity.Rare);

        var book = Reload(_player).SlimeBook;
        Assert.Equal(["cat", "cat", "cat", "cat"], book.GetAvailableSlimesForShop());
        Assert.Equal((true, false), (book.HasToEpicRarity("cat"), book.HasWithAllRarity("cat")));
    }

    [Fact]
    public void AStuckPlayerIsNoticedOncePerMinute()
    {
        int Look(int minutes) => _player.PlayTimeChecker.CheckInterventionNeeded(minutes * 60_000, _player.Statistics, _player.Inventory);

        _player.Statistics.Set(SlimesCaptured, 1);
        Assert.Equal([3, 5, 7, -1], [Look(8), Look(8), Look(8), Look(8)]);

        _player.Statistics.Set(CropsPlanted, 5);
        _player.Statistics.Set(BuildingsBuy, 2);
        _player.Statistics.Set(SlimesCapturedStarGrade2, 3);
        _player.Inventory.AddItem(EItemType.Gem, 4999);
        Assert.Equal([25, -1], [Look(30), Look(30)]);
    }

    [Theory]
    [InlineData(2, false, 0, "")]
    [InlineData(2, true, 2, "a:1 b:1")]
    [InlineData(1, false, 1, "a:1 b:1")]
    public void ALessonLeftAtAStepThatNeedsPreparationGoesBackToIt(int left, bool hasCondition, int next, string done)
    {
        var first = new TutorialStep { ProgressKey = "a" };
        var condition = hasCondition ? new ImmediateCondition() : null;
        var last = new TutorialStep { ProgressKey = "c", RollbackStep = first, RollbackCondition = condition };
        var lesson = new TutorialRunnerMobile { RunnerId = "field", Steps = [first, new TutorialStep { ProgressKey = "b" }, last] };
        Assert.Same(lesson, _player.Tutorial.FindNextRunner([new TutorialRunnerMobile { RunnerId = "later", Order = 1 }, lesson]));
        var progress = _player.Tutorial.GetOrCreateProgress("field", 1);
        (progress.NextStepIndex, progress.CompletedSteps["a:1"], progress.CompletedSteps["b:1"]) = (left, true, true);

        Assert.Equal(next != left, _player.Tutorial.CheckAndApplyRollbackAll([lesson]));

        Assert.Equal((next, done), (progress.NextStepIndex, string.Join(' ', progress.CompletedSteps.Keys)));
        Assert.False(_player.Tutorial.IsCompleteAll());
        _player.Tutorial.SkipTutorial();
        Assert.True(Reload(_player).Tutorial.IsCompleteAll());
    }

    [Fact]
    public void AnAchievementIsRewardedOnce()
    {
        var feeder = new AchievementData { guid = "feeder", Conditions = [new(SlimesFed, 10)], ItemRewards = { [EItemType.Gem] = 100 } };
        _player.Statistics.Set(SlimesFed, 9);
        Assert.False(_player.Achievement.CheckAndComplete(feeder, _player.Statistics));
        Assert.False(_player.Achievement.ClaimReward(feeder, out _, out _));

        _player.Statistics.Set(SlimesFed, 10);

        Assert.Equal([feeder], _player.Achievement.CheckAllAchievements([feeder], _player.Statistics));
        Assert.Empty(_player.Achievement.CheckAllAchievements([feeder], _player.Statistics));
        Assert.True(_player.Achievement.ClaimReward(feeder, out var items, out _));
        Assert.Equal(100, items[EItemType.Gem]);
        Assert.False(_player.Achievement.ClaimReward(feeder, out items, out _));
        Assert.Empty(items);
    }

    [Fact]
    public void OnlyKeysThatExistQuitTheGame()
    {
        FrameLoop.Reset();
        Key[] before = [.. GameStageDataPlayer_Setting.QuickQuitKeys];
        using var preferences = Services.Add(new Preferences(new MemoryFiles(), "preferences"));
        preferences.Set("QuickQuitKeys", "LeftAlt, F4,Hyper,7");

        _player.Setting.LoadQuickQuitKeysFromPreferences();

        Assert.Equal([Key.LeftAlt, Key.F4], GameStageDataPlayer_Setting.QuickQuitKeys);
        GameStageDataPlayer_Setting.QuickQuitKeys.Clear();
        GameStageDataPlayer_Setting.QuickQuitKeys.AddRange(before);
    }

    static GameStageDataPlayerContext Reload(GameStageDataPlayerContext player)
    {
        var file = new SaveFile();
        file.Set("Player", player);
        return file.Get<GameStageDataPlayerContext>("Player");
    }
}
