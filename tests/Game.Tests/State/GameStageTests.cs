using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.State;

[Collection("Loop")]
public sealed class GameStageTests
{
    readonly PlayedFarm _farm = new();

    [Fact]
    public void TheRecordsOfAFarmComeBackWithIt()
    {
        using var loop = FrameLoop.Enter();
        _farm.Player.InGameTime.DayIndex = 3;
        _farm.Stage.Data.Contents.GetInventory(7).AddItem(EItemType.Crop_Carrot, 2);
        _farm.Stage.SaveFileProperies!.PlayTime = 0;
        PlayedFarm.Pass(25);
        Assert.True(PlayedFarm.Finish(_farm.Stage.Save(false)));
        _farm.Stage.DestroyStage();

        _farm.Enter();

        Assert.Equal(3, _farm.Player.InGameTime.DayIndex);
        Assert.Equal(2, _farm.Stage.Data.Contents.GetInventory(7).GetItemCount(EItemType.Crop_Carrot));
        Assert.Equal(2, _farm.Player.Statistics.Get(EStatisticsType.GameStartCount));
        Assert.InRange(_farm.Stage.SaveFileProperies!.PlayTime, 20, 30);
    }

    [Fact]
    public void OnlyAFarmInPlayIsSaved()
    {
        using var loop = FrameLoop.Enter();
        Assert.True(PlayedFarm.Finish(_farm.Stage.Save(false)));

        _farm.Stage.MarkSaveBlocked("Something broke.");
        Assert.Equal("Something broke.", _farm.Stage.GetSaveBlockedReason());
        Assert.False(PlayedFarm.Finish(_farm.Stage.Save(false)));

        _farm.Stage.MarkSaveReady();
        _farm.Stage.DestroyStage();
        Assert.False(_farm.Stage.CanSaveCurrentState());
    }

    [Fact]
    public void AFarmIsLeftOnce()
    {
        using var loop = FrameLoop.Enter();
        var exits = 0;
        _farm.Stage.OnEventStageExit += _ => exits++;

        _farm.Stage.DestroyStage();
        _farm.Stage.DestroyStage();

        Assert.Equal((1, true), (exits, _farm.Stage.StageCancellationToken.IsCancellationRequested));
        Assert.False(Services.Get<ManagerStage>().TryGetCurrent(out _));
    }

    [Fact]
    public void ALoadThatIsBrokenOffIsNoBrokenSave()
    {
        using var loop = FrameLoop.Enter();
        var file = new SaveFile();
        _farm.Stage.SaveToFile(file);
        var loading = _farm.Stage.LoadFromFile(file, new SaveFileProperies());

        _farm.Stage.DestroyStage();
        PlayedFarm.Pass(0.1f);

        Assert.True(loading.IsCanceled);
    }

    [Fact]
    public void AnotherAttemptAtLoadingMeetsNoRemains()
    {
        using var loop = FrameLoop.Enter();
        _farm.AddSlime();

        _farm.Stage.ResetForNextLoad();

        Assert.Empty(_farm.Stage.Data.Props.GetAll());
        Assert.Empty(_farm.Stage.Data.Actors.GetAll());
        Assert.Equal(0, Services.Get<StageObjectIDGen>().IssuedCount);
    }

    [Fact]
    public void APlayerWhoseRecordsAreMissingBeginsAnew()
    {
        using var loop = FrameLoop.Enter();

        _farm.Stage.Data.Player.ApplyLoadedContext(null);

        Assert.Equal((10, 1), (_farm.Player.Background.Context.BackgroundLayersDataGuid.Count, _farm.Player.InGameTime.DayIndex));
        Assert.Equal(600, _farm.Player.InGameTime.DayTimeSeconds);
    }

    [Theory]
    [InlineData(3501, true)]
    [InlineData(3500, false)] // his turns pass in silence
    public void ABeginnerWithAFullPurseIsToldToBuildTwiceAtMost(int gems, bool isTold)
    {
        PlayedFarm.PutCardAway();
        var log = _farm.Player.EventLog;
        log.Dispose();
        _farm.Player.Inventory.SetItemCount(EItemType.Gem, gems);
        foreach (var (time, turns) in new[] { (29, 0), (30, 1), (110, 1), (120, 2), (500, 2) })
        {
            PlayedFarm.Pass(30); // the guide does not repeat herself at once
            log.CurrentTime = time;
            var before = log.HintStates[EHintType.BuildFromFarmMenu].ShownCount;
            PlayedFarm.Do(log.EvaluateHints);
            Assert.Equal(turns, log.HintStates[EHintType.BuildFromFarmMenu].ShownCount);
            Assert.Equal(isTold && turns > before, Services.Get<ManagerUI>().IsShow(EUIPanel.NotiBoxWithNpc));
        }
    }
}
