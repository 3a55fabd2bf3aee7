namespace SlimeFarm.Game.Tests.State;

[Collection("Loop")]
public sealed class GameStageTests
{
    readonly MemoryFiles _disk = new();
    readonly ManagerStage _stages;

    public GameStageTests()
    {
        FrameLoop.Reset();
        Worker.IsInline = true;
        StageObjectSortingGroup.Define();
        Services.Add(new MasterData(new GameDatabase(
        [
            new PlayerData { name = "Default", guid = "player", PlayerName = "Ann" },
            new StageEnv { name = "Default", guid = "env", DayTimeSeconds = 600 },
            new StageDefinitionData { name = "Default", guid = "stage", GroundSize = 5, GroundSizeMax = 9 },
        ])));
        Services.Add(new Preferences(_disk, "preferences"));
        Services.Add(new ManagerTime());
        Services.Add(new ManagerCamera());
        Services.Add(new ManagerSound(Services.Get<MasterData>(), Services.Get<Preferences>()));
        Services.Add(new ManagerCursor());
        Services.Add(new ManagerWorldRoot());
        Services.Add(new ManagerViewportMask());
        Services.Add(new ManagerEffect());
        Services.Add(new StageObjectIDGen());
        Services.Add(new ManagerUI());
        _stages = Services.Add(new ManagerStage(_disk));
    }

    [Fact]
    public void AFarmComesBackAsItWasSaved()
    {
        var farm = Begin();
        farm.MarkSaveReady();
        farm.Data.Player.Context.InGameTime.DayIndex = 3;
        farm.Data.Contents.GetInventory(7).AddItem(EItemType.Crop_Carrot, 2);
        FrameLoop.Step(25);
        Assert.True(Finish(farm.Save(false)));
        farm.DestroyStage();

        var again = Begin();

        Assert.NotSame(farm, again);
        Assert.Equal(3, again.Data.Player.Context.InGameTime.DayIndex);
        Assert.Equal(2, again.Data.Contents.GetInventory(7).GetItemCount(EItemType.Crop_Carrot));
        Assert.Equal(2, again.Data.Player.Context.Statistics.Get(EStatisticsType.GameStartCount));
        Assert.Equal(20, again.SaveFileProperies!.PlayTime);
    }

    [Fact]
    public void OnlyAFarmInPlayIsSaved()
    {
        var farm = Begin();
        Assert.Equal((false, "Stage startup is in progress."), (farm.CanSaveCurrentState(), farm.GetSaveBlockedReason()));
        Assert.False(Finish(farm.Save(false)));
        Assert.True(Finish(_stages.TryStoreBeforeQuit())); // nothing was played yet

        farm.MarkSaveReady();
        Assert.True(Finish(farm.Save(false)));

        farm.DestroyStage();
        Assert.False(farm.CanSaveCurrentState());
    }

    [Fact]
    public void AFarmIsLeftOnceAndEverythingOfItEnds()
    {
        var farm = Begin();
        var exits = 0;
        farm.OnEventStageExit += _ => exits++;

        farm.DestroyStage();
        farm.DestroyStage();

        Assert.Equal((1, true), (exits, farm.StageCancellationToken.IsCancellationRequested));
    }

    [Fact]
    public void ALoadThatIsBrokenOffIsNoBrokenSave()
    {
        using var _ = FrameLoop.Enter();
        var farm = new GameStage(new GameManagers());
        Finish(farm.GenerateStage());
        var file = new SaveFile();
        farm.SaveToFile(file);
        var loading = farm.LoadFromFile(file, new SaveFileProperies());

        farm.DestroyStage();
        FrameLoop.Step(0.02f);

        Assert.True(loading.IsCanceled);
    }

    GameStage Begin()
    {
        _stages.SetSaveSlot(0);
        Finish(_stages.CreateStage());
        Assert.True(_stages.TryGetCurrent(out var farm));
        return farm;
    }

    /// <summary>Saves are written beside the frames, so a frame may have to wait for them.</summary>
    static void Finish(Task task)
    {
        for (var i = 0; i < 5000 && !task.IsCompleted; i++)
        {
            FrameLoop.Step(0.02f);
            Thread.Sleep(1);
        }
        Assert.True(task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    static T Finish<T>(Task<T> task)
    {
        Finish((Task)task);
        return task.Result;
    }
}
