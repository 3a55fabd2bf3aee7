namespace SlimeFarm.Game.Tests.Rules;

/// <summary>How slimes come to the farm, grow into new forms, and go.</summary>
[Collection("Loop")]
public sealed class SlimeRulesTests
{
    readonly PlayedFarm _farm = new();

    [Fact]
    public void ANewFarmGetsOneFreeSlimeAndNoSecond()
    {
        using var loop = FrameLoop.Enter();
        PlayedFarm.Pass(2);
        var first = Assert.Single(_farm.Stage.Data.Actors.Slimes);
        Assert.Equal(1, _farm.Player.SlimeBook.GetCaughtCount(first.Data.guid, ERarity.Common));

        first.Despawn();
        _farm.Stage.Presenter.FSM.ChangeTo<GameStagePresenterFSM_100_Play>();
        PlayedFarm.Pass(2);

        Assert.Empty(_farm.Stage.Data.Actors.Slimes);
    }

    [Fact]
    public void ASlimeEvolvesIntoItsNextFormWithItsMemoriesAndWithoutDoublingItsGems()
    {
        using var loop = FrameLoop.Enter();
        var baby = _farm.AddSlime(x: 1);
        baby.Context.TouchCount = 7;
        baby.Context.SetRarity(ERarity.Rare);
        baby.Inventory.AddItem(EItemType.Gem, 5);

        Assert.True(PlayedFarm.Finish(_farm.Logic.TrySlimeEvolve(baby, false)));
        PlayedFarm.Pass(3);

        var grown = Assert.Single(_farm.Stage.Data.Actors.Slimes, slime => slime.SlimeData == PlayedFarm.Grown);
        Assert.Equal((7, ERarity.Rare, 0), (grown.Context.TouchCount, grown.Context.Rarity, grown.Inventory.GetItemCount(EItemType.Gem)));
        Assert.Equal((false, Vector2.One), (baby.IsValid, grown.Transform.LocalScale));
        Assert.Equal(15, _farm.GemPiles().Sum()); // its price and its pockets
        Assert.False(PlayedFarm.Finish(_farm.Logic.TrySlimeEvolve(grown, false))); // a final form
    }

    [Fact]
    public void APatIsCountedOnceAndGemsThatSomebodyBringsHomeAreNone()
    {
        using var loop = FrameLoop.Enter();
        var slime = _farm.AddSlime();
        slime.Inventory.AddItem(EItemType.Gem, 5);
        slime.OnMouseLeftDown();
        PlayedFarm.PassUntil(() => _farm.GemPiles().Length > 0);
        WorldMessageBroker.Publish(new StageDropItem(slime, new Dictionary<EItemType, int> { [EItemType.Gem] = 5 }, Vector2.Zero));

        Assert.Equal(1, _farm.Player.Statistics.Get(EStatisticsType.SlimesPetted));
        Assert.Equal(1, _farm.Player.EventLog.CountEventInTime(EPlayerEventType.SlimePetted, 100));
    }

    [Fact]
    public void ANameThatIsTypedWhileTheSlimeEvolvesIsItsNameAfterwards()
    {
        using var loop = FrameLoop.Enter();
        var baby = _farm.AddSlime();
        _farm.Stage.UI.Show(EUIPanel.StageActorNameChanger, baby);
        PlayedFarm.Finish(_farm.Logic.TrySlimeEvolve(baby, false));

        ((InputField)Ui.Find("SlotName")!).Value = "Pudding";
        PlayedFarm.Click("Ok");

        Assert.Equal("Pudding", _farm.Stage.Data.Actors.Get(baby.InstanceID)!.ObjectName);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("Wobble")]
    public void OnlyANameThatThePlayerGaveOutlivesTheEvolution(string? given)
    {
        using var loop = FrameLoop.Enter();
        var baby = _farm.AddSlime();
        var (before, after) = (baby.ObjectName, PlayedFarm.Grown.GetObjectName());
        baby.ObjectName = given ?? before;

        PlayedFarm.Finish(_farm.Logic.TrySlimeEvolve(baby, false));

        var grown = _farm.Stage.Data.Actors.Slimes.Single(static slime => slime.SlimeData == PlayedFarm.Grown);
        Assert.NotEqual(before, after);
        Assert.Equal(given ?? after, grown.ObjectName);
    }

    [Theory]
    [InlineData("carrot carrot carrot", "carrot", 2)]
    [InlineData("cake carrot carrot", "cake cake", 1)]
    [InlineData("cake carrot", "cake cake", 0)]
    public void ASlimeShowsAWishForEveryMealThatItStillNeeds(string wished, string eaten, int carrots)
    {
        var baby = _farm.AddSlime();
        (baby.Context.NeedFoodForEvolve, baby.Context.RequiredFoodForEvolve) = ([.. wished.Split()], [.. eaten.Split()]);

        Assert.Equal(Enumerable.Repeat(PlayedFarm.Carrot, carrots), baby.GetOpenWishes());
    }

    [Fact]
    public void ASlimeThatIsSoldDuringItsShowDoesNotEvolve()
    {
        using var loop = FrameLoop.Enter();
        var baby = _farm.AddSlime();
        _ = _farm.Logic.TrySlimeEvolve(baby, false);
        PlayedFarm.Pass(4);
        _farm.Logic.TrySlimeSell(baby, showEffect: false);
        PlayedFarm.Pass(8);

        Assert.DoesNotContain(_farm.Stage.Data.Actors.Slimes, slime => slime.SlimeData == PlayedFarm.Grown);
    }

    [Fact]
    public void ASlimeThatWalksOffDuringItsShowLeavesNoNextFormBehind()
    {
        using var loop = FrameLoop.Enter();
        var baby = _farm.AddSlime();
        var evolution = _farm.Logic.TrySlimeEvolve(baby, false);
        PlayedFarm.Pass(7.5f);

        _farm.Logic.TrySlimeLeave(baby);

        Assert.False(PlayedFarm.Finish(evolution));
    }

    [Fact]
    public void ASlimeWhoseNextFormCannotComeLivesOnAsItIs()
    {
        using var loop = FrameLoop.Enter();
        var broken = new SlimeData { guid = "broken", InitialStat = null! };
        var baby = _farm.AddSlime(new SlimeData { guid = "hopeful", EvolveData = broken, InitialStat = PlayedFarm.Baby.InitialStat });

        Assert.False(PlayedFarm.Finish(_farm.Logic.TrySlimeEvolve(baby, false)));

        Assert.True(_farm.Stage.Data.Actors.IsInActorList(baby));
        Assert.Equal((false, false), (baby.BehaviorAI.IsBehaviorLocked, baby.IsReserved));
        Assert.DoesNotContain(_farm.Stage.View.Object.GetAllInChildren<StageActor_Slime>(), slime => slime.Data == broken);
    }

    [Fact]
    public void TheFarmHoldsMoreSlimesWithEveryTwoUnitsOfGround()
    {
        using var loop = FrameLoop.Enter();
        Assert.Equal(7, _farm.Logic.GetAvailableActiveSlimeCount());

        _farm.Logic.TryGroundSizeUpWithGem();
        Assert.Equal((8, 70), (_farm.Logic.GetAvailableActiveSlimeCount(), _farm.Player.Inventory.GetItemCount(EItemType.Gem)));

        _farm.Logic.TryGroundSizeUpWithGem(); // only one unit is left, but land is sold in pieces of two
        Assert.Equal((9, 20), (_farm.Stage.Data.Contents.Context.StageGroundSize, _farm.Player.Inventory.GetItemCount(EItemType.Gem)));
        _farm.Logic.TryGroundSizeUpWithGem();
        Assert.Equal(20, _farm.Player.Inventory.GetItemCount(EItemType.Gem));
    }

    [Fact]
    public void GroundWithoutAPriceIsNotSoldAndNobodyIsBlamedForIt()
    {
        using var loop = FrameLoop.Enter();
        _farm.Stage.Data.MasterData.DefaultBuildingEnv.FenceCosts.Clear();

        _farm.Logic.TryGroundSizeUpWithGem();

        Assert.Equal((5, 100), (_farm.Stage.Data.Contents.Context.StageGroundSize, _farm.Player.Inventory.GetItemCount(EItemType.Gem)));
        Assert.False(Services.Get<ManagerUI>().IsShow(EUIPanel.NotiBoxWithNpc));
    }

    [Fact]
    public void AnEvolutionThatEndsWhileFoodIsPlacedLeavesTheFarmDeafToClicks()
    {
        using var loop = FrameLoop.Enter();
        var evolution = _farm.Logic.TrySlimeEvolve(_farm.AddSlime(), false);
        _farm.Logic.TryPurchaseFood(PlayedFarm.Carrot);

        Assert.True(PlayedFarm.Finish(evolution));

        Assert.True(Services.Get<ManagerCursor>().IsGlobalClickBlocked);
    }

    [Fact]
    public void SlimesStayOnTheGroundThatBelongsToTheFarm()
    {
        using var loop = FrameLoop.Enter();
        Assert.Equal(2.5f, _farm.AddSlime(x: 4).GetLocalPosition().X, 0.01f);
        _farm.Logic.GroundSizeUp(3);
        Assert.Equal(4, _farm.AddSlime(x: 4).GetLocalPosition().X, 0.01f);
    }

    [Theory]
    [InlineData(0, 1, 0, 1, 1)]
    [InlineData(1e6f, 1, 5, 600, 1)]
    public void ATemperStaysWithinBounds(float coolTime, float probability, int rarity, float expectedCoolTime, float mostProbability)
    {
        using var loop = FrameLoop.Enter();
        var plan = new AIPlan { coolTime = coolTime, ActionProbability = probability };
        var custom = GameStageLogic.CreateCustomCondition(plan, new GameStageLogic.BehaviorConfig(4, 12, 1, ByRarity: 0.15f), rarity, 1);
        Assert.Equal(expectedCoolTime, custom.CoolTime);
        Assert.InRange(custom.ActionProbability, 0.2f, mostProbability);
    }
}
