namespace SlimeFarm.Game.Tests.Rules;

/// <summary>The gift of the day.</summary>
[Collection("Loop")]
public sealed class RewardTests
{
    const int Day = 2;

    readonly PlayedFarm _farm = new(AddContent);

    /// <summary>The first slime was greeted.</summary>
    public RewardTests()
    {
        PlayedFarm.Pass(2);
        Services.Get<ManagerUI>().HideUI(EUIPanel.StageActorSlimeNew);
    }

    Data_DailyGift Gift => _farm.Stage.Data.Contents.Context.DailyGiftController.GetOrAddInstanceData(Day)!;

    [Fact]
    public void TheFarmStandsStillUntilOneOfTheDaysGiftsIsTaken()
    {
        using var loop = FrameLoop.Enter();
        Offer();
        Assert.Equal(0, Clocks.Scaled.Scale);

        Click("Gift1");
        PlayedFarm.Pass(3);
        Assert.Equal((1f, true, 40), (Clocks.Scaled.Scale, Gift.IsClaimed, _farm.GemPiles().Sum()));

        Offer();
        Assert.Null(Ui.Find("Gift1"));
    }

    [Fact]
    public void ASlimeNeedsRoomAndAnotherGiftCanBeTakenInstead()
    {
        using var loop = FrameLoop.Enter();
        Offer();
        while (_farm.Logic.IsTakingNewActiveSlimeAvailable())
            _farm.AddSlime();
        Click("Gift2");
        Assert.False(Gift.IsClaimed);
        Click("Gift0");
        Assert.True(Gift.IsClaimed);
    }

    [Fact]
    public void WhoTakesNoGiftGetsOnAndIsOfferedThemAgain()
    {
        using var loop = FrameLoop.Enter();
        Offer();
        Click("NoGift");
        Click("Ok");
        Assert.Equal((1f, false), (Clocks.Scaled.Scale, Gift.IsClaimed));

        Offer();
        Assert.NotNull(Ui.Find("Gift1"));
    }

    [Fact]
    public void GiftsThatAreForgottenBeforeHeHasTimeAreNotOffered()
    {
        using var loop = FrameLoop.Enter();
        _farm.Stage.UI.ShowMobileDailyGiftPanel(Day).Forget("Offering gifts");
        _farm.Stage.Data.Contents.Context.DailyGiftController.GetOrAddInstanceData(Day + 11);
        PlayedFarm.Pass(3);
        Assert.Null(Ui.Find("Gift1"));
    }

    static void AddContent()
    {
        var content = Services.Get<MasterData>().Database;
        Dictionary<SlimeData, int>[] friends = [[], [], new() { [PlayedFarm.Baby] = 1 }];
        var packs = friends.Select((slimes, i) => new DailyGiftPack
        {
            guid = $"pack{i}", DailyGiftGroups = [NewGift($"gift{i}", gems: 20 * i, slimes)],
        });
        content.Add(new DailyGiftData { guid = "second day", DayIndex = Day, DailyGifts = [.. packs] });

        DailyGiftGroup NewGift(string name, int gems, Dictionary<SlimeData, int> slimes)
        {
            var gift = new DailyGiftGroup { guid = name, title = name, SlimeRewards = slimes };
            if (gems > 0)
                gift.ItemRewards[EItemType.Gem] = 2 * gems;
            content.Add(gift);
            return gift;
        }
    }

    void Offer()
    {
        _farm.Stage.UI.ShowMobileDailyGiftPanel(Day).Forget("Offering gifts");
        PlayedFarm.Pass(3);
    }

    static void Click(string name)
    {
        ((Pressable)Ui.Find(name)!).Click();
        PlayedFarm.Pass(0.5f);
    }
}
