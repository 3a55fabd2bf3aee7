namespace SlimeFarm.Game.Tests.Rules;

/// <summary>Slimes that are sold, go, and come back.</summary>
[Collection("Loop")]
public sealed class SlimeLeavingTests
{
    readonly PlayedFarm _farm = new();

    Data_ContentSlimeLeavedController Left => _farm.Stage.Data.Contents.Context.SlimeLeavedController;

    [Fact]
    public void ASoldSlimeComesBackAsItWasForTenTimesItsPrice()
    {
        var slime = _farm.AddSlime();
        slime.Context.SetRarity(ERarity.Rare);
        slime.Inventory.AddItem(EItemType.Gem, 7);
        PlayedFarm.Do(() => _farm.Logic.TrySlimeSell(slime, showEffect: true, saveInSlimeLeavedController: true));
        var price = Left.GetInstanceData(slime.InstanceID)!.Price;
        Assert.True(price > 70 && price % 10 == 0);

        _farm.Player.Inventory.SetItemCount(EItemType.Gem, price + 1);
        Recall(slime.InstanceID);

        PlayedFarm.PassUntil(() => _farm.Stage.Data.Actors.Get(slime.InstanceID) != null);
        PlayedFarm.Pass(1);
        var returned = (StageActor_Slime)_farm.Stage.Data.Actors.Get(slime.InstanceID)!;
        Assert.Equal((ERarity.Rare, 7), (returned.Context.Rarity, returned.Inventory.GetItemCount(EItemType.Gem)));
        Assert.Equal((1, 0), (_farm.Player.Inventory.GetItemCount(EItemType.Gem), Left.DataInstanceDic.Count));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // it fills up while the player is asked
    public void NobodyComesBackToAFullFarmAndNothingIsPaid(bool isFullBefore)
    {
        var slime = _farm.AddSlime();
        PlayedFarm.Do(() => _farm.Logic.TrySlimeSell(slime, showEffect: false, saveInSlimeLeavedController: true));
        _farm.Player.Inventory.SetItemCount(EItemType.Gem, 5000);
        if (isFullBefore)
        {
            CrowdFarm();
            PlayedFarm.Do(() => _ = _farm.Logic.SlimeRecall(slime.InstanceID));
            PlayedFarm.Pass(1);
            Assert.False(Services.Get<ManagerUI>().IsShow(EUIPanel.DialogBox));
        }
        else
        {
            Recall(slime.InstanceID, meanwhile: () => CrowdFarm());
            PlayedFarm.Pass(1);
        }

        Assert.Null(_farm.Stage.Data.Actors.Get(slime.InstanceID));
        Assert.Equal((5000, 1), (_farm.Player.Inventory.GetItemCount(EItemType.Gem), Left.DataInstanceDic.Count));
    }

    [Fact]
    public void ASlimeThatHadEnoughWalksOutAndIsRemembered()
    {
        var slime = _farm.AddSlime();
        PlayedFarm.Do(() => _farm.Logic.TrySlimeLeave(slime));
        PlayedFarm.PassUntil(() => !slime.IsValid);
        Assert.True(Left.GetInstanceData(slime.InstanceID)!.Price > 0);
    }

    [Fact]
    public void OnACrowdedFarmTheUnhappiestThinkOfLeavingUntilThereIsRoom()
    {
        var slimes = CrowdFarm();
        foreach (var (i, slime) in slimes.Index())
            (slime.Context.Statistics.LiveTime, slime.Context.LeaveScore) = (i == 0 ? 500 : 700, 100 - i);
        var tooMany = _farm.Logic.GetActiveSlimeCount() - _farm.Logic.GetAvailableActiveSlimeCount();

        PlayedFarm.Do(() => _farm.Logic.CalculateLeaveScores(1));
        Assert.Equal(slimes[1..tooMany], slimes.Where(static slime => slime.IsWaitForLeave)); // the first one has only just come

        PlayedFarm.Do(() => _farm.Logic.GroundSizeUp(2));
        PlayedFarm.Do(slimes[6].Despawn);
        PlayedFarm.Do(slimes[5].Despawn);
        PlayedFarm.Do(() => _farm.Logic.CalculateLeaveScores(1));
        Assert.DoesNotContain(slimes, static slime => slime.IsWaitForLeave);
    }

    [Fact]
    public void TheGuideDoesNotWarnOfASlimeThatWasSoldOnTheOpenPage()
    {
        PlayedFarm.Pass(3700); // at first she keeps silent
        PlayedFarm.PutCardAway();
        var slimes = CrowdFarm();
        foreach (var slime in slimes)
            slime.Context.Statistics.LiveTime = 700;
        PlayedFarm.Do(_farm.Stage.UI.ShowMobileMainSlime);
        PlayedFarm.Do(() => _farm.Logic.CalculateLeaveScores(1));
        var unhappy = Array.FindAll(slimes, static slime => slime.IsWaitForLeave);
        Assert.NotEmpty(unhappy);

        PlayedFarm.Do(() => Array.ForEach(unhappy, static slime => slime.Despawn()));
        PlayedFarm.Do(_farm.Stage.UI.ShowMobileHome);
        PlayedFarm.Pass(2);
        PlayedFarm.Do(() => Assert.True(_farm.Stage.UI.NpcNoti.LeaveSlimeExist())); // she has not said it yet
    }

    StageActor_Slime[] CrowdFarm()
    {
        _farm.Player.Tutorial.SkipTutorial();
        _farm.Stage.Presenter.GetFarmHouse()!.BuildingData.BuildingLevel = 2;
        var kind = new SlimeData { guid = "guest", title = "Guest", ProduceStorageMax = 100, MutateRatio = 0 };
        return [.. Enumerable.Range(0, 7).Select(_ => PlayedFarm.Finish(
            () => _farm.Logic.TrySpawnSlime(kind, ERarity.Common, Vector2.Zero, Vector2.One, isIntroduced: false))!)];
    }

    void Recall(int slimeId, Action? meanwhile = null)
    {
        PlayedFarm.Do(() => _ = _farm.Logic.SlimeRecall(slimeId));
        var ui = Services.Get<ManagerUI>();
        PlayedFarm.PassUntil(() => ui.IsShow(EUIPanel.DialogBox));
        ui.TryGetView<UIPanelQuestionView>(EUIPanel.DialogBox, out var question);
        var price = NumberUtils.ToWithComma(Left.GetInstanceData(slimeId)!.Price);
        Assert.Contains(Ui.EnumerateVisible().OfType<Text>(), text => text.Value.Contains(price));
        meanwhile?.Invoke();
        PlayedFarm.Do(() => question!.ButtonOk.Click());
    }
}
