using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Presenter;

/// <summary>A farm is entered, left and entered again.</summary>
[Collection("Loop")]
public sealed class StageEntryTests
{
    readonly PlayedFarm _farm = new();

    [Fact]
    public void ANewFarmStandsAndLivesOnceThePlayerMaySaveIt()
    {
        using var loop = FrameLoop.Enter();
        Assert.Equal(["FarmHouse", "Windmill"], Buildings());
        Assert.Equal((false, 1), (Services.Get<ManagerTime>().IsPaused, _farm.Stage.GetLevel()));
        Assert.True(Ui.Main.Touchable);
    }

    [Fact]
    public void TheFarmThatIsLeftIsTheFarmThatIsFound()
    {
        using var loop = FrameLoop.Enter();
        var slime = _farm.AddSlime(x: 1.25f);
        slime.Context.TouchCount = 7;
        _farm.AddFood(-2);
        var id = slime.InstanceID;
        Assert.True(PlayedFarm.Finish(_farm.Stage.Save(false)));
        _farm.Stage.DestroyStage();
        PlayedFarm.Pass(0.1f);

        _farm.Enter();

        Assert.Equal(["FarmHouse", "Windmill"], Buildings());
        Assert.Equal(-2, Assert.Single(_farm.Stage.Data.Props.GetPropsOfType<StagePropFood>()).GetLocalPosition().X, 1e-3);
        var back = Assert.IsType<StageActor_Slime>(_farm.Stage.Data.Actors.Get(id));
        Assert.Equal((7, Vector2.One), (back.Context.TouchCount, back.Transform.LocalScale));
        Assert.True(back.Viewer.SortingGroup.SortingOrder > _farm.Stage.Presenter.GetFarmHouse()!.Viewer.SortingGroup.SortingOrder);
        Assert.Equal(2, _farm.Stage.Data.Actors.GetAll().Length);
    }

    [Fact]
    public void WhoIsInTheAirComesBackOnTheGroundAndNobodyListensToTheOldFarm()
    {
        using var loop = FrameLoop.Enter();
        var (sleeper, carrier) = (_farm.AddSlime(x: 1), _farm.AddSlime(x: -1));
        sleeper.SetLocalPosition(new Vector2(1, 0.7f)); // on a roof
        carrier.SetObjectOnActorHead(_farm.AddFood(-1));
        PlayedFarm.Pass(0.5f);
        var listeners = WorldMessageBroker.SubscriptionCount;
        Assert.True(PlayedFarm.Finish(_farm.Stage.Save(false)));
        _farm.Stage.DestroyStage();
        PlayedFarm.Pass(0.1f);

        _farm.Enter();

        Assert.InRange(_farm.Stage.Data.Actors.Get(sleeper.InstanceID)!.GetLocalPosition().Y, 0, Yard.Terrace + 0.01f);
        var food = Assert.Single(_farm.Stage.Data.Props.GetPropsOfType<StagePropFood>()).GetLocalPosition();
        Assert.Equal((-1, 0), (food.X, food.Y), (a, b) => Math.Abs(a.Item1 - b.Item1) < 0.1f && a.Item2 == b.Item2);
        Assert.Equal(listeners, WorldMessageBroker.SubscriptionCount);
    }

    [Fact]
    public void AFarmThatCannotBeEnteredLeadsBackToTheTitle()
    {
        using var loop = FrameLoop.Enter();
        var ui = Services.Get<ManagerUI>();
        var modes = _farm.Stage.Presenter.FSM;
        modes.ChangeTo<GameStagePresenterFSM_000_Init>();
        _farm.Player.Setting = null!;

        modes.ChangeTo<GameStagePresenterFSM_010_Enter>();
        PlayedFarm.Pass(0.5f);
        Assert.Equal((false, true), (ui.IsShow(EUIPanel.TouchLock), ui.IsShow(EUIPanel.MessageBox)));
        Assert.False(_farm.Stage.CanSaveCurrentState());
        ui.HideUI(EUIPanel.MessageBox);
        PlayedFarm.Pass(0.5f);

        Assert.False(Services.Get<ManagerStage>().TryGetCurrent(out _));
    }

    [Fact]
    public void WhatIsNotInTheContentAnyMoreIsLeftOutAndTheRestLoads()
    {
        using var loop = FrameLoop.Enter();
        var actors = new List<StageActorRestoreData>
        {
            new() { InitialStageObjectDataGuid = "gone", InstanceId = 5 },
            new() { InitialStageObjectDataGuid = "Baby", InstanceId = 6, Payload = new StageActor_SlimeContext() },
        };

        var loading = _farm.Stage.Presenter.LoadObjects([], actors);
        PlayedFarm.PassUntil(() => loading.IsCompletedSuccessfully);

        Assert.NotNull(_farm.Stage.Data.Actors.Get(6));
    }

    [Fact]
    public void WhoCannotBeMadeAtOneLoadIsBackAtTheNext()
    {
        var (id, template) = (_farm.AddSlime(PlayedFarm.Grown).InstanceID, PlayedFarm.Grown.Prefab);

        ComeBackWith(null);
        Assert.Null(_farm.Stage.Data.Actors.Get(id));
        ComeBackWith(template);
        Assert.NotNull(_farm.Stage.Data.Actors.Get(id));

        void ComeBackWith(Template? ofSlimes)
        {
            Assert.True(PlayedFarm.Finish(() => _farm.Stage.Save(notiToUser: false)));
            using (FrameLoop.Enter())
                _farm.Stage.DestroyStage();
            Templates.Register<SlimeData>(_ => ofSlimes);
            Templates.Forget(PlayedFarm.Grown);
            _farm.Enter();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhenMemoryRunsOutForOneOfThemNobodyEntersAndNothingIsLost(bool isSlime)
    {
        var slime = _farm.AddSlime(PlayedFarm.Grown);
        slime.Context.TouchCount = 7;
        _farm.AddFood(-2);
        Assert.True(PlayedFarm.Finish(() => _farm.Stage.Save(notiToUser: false)));
        PlayedFarm.Do(_farm.Stage.DestroyStage);
        StageObjectData large = isSlime ? PlayedFarm.Grown : PlayedFarm.Carrot;
        Templates.Register(large, new Template("Large", static thing =>
            thing.Add(new TooLarge { Viewer = StageObjectSpriteViewer.Build(thing, null) })));

        var stages = Services.Get<ManagerStage>();
        stages.SetSaveSlot(0);
        Assert.Equal(StageSaveLoadManager.LoadResultCode.CannotBeReadNow, PlayedFarm.Finish(stages.CreateStage));
        Assert.False(PlayedFarm.Finish(stages.StoreCurrent));
        Assert.True(stages.TryGetCurrent(out var failed));
        PlayedFarm.Do(failed.DestroyStage);

        Templates.Forget(large);
        _farm.Enter();
        Assert.Equal(7, Assert.IsType<StageActor_Slime>(_farm.Stage.Data.Actors.Get(slime.InstanceID)).Context.TouchCount);
        Assert.Single(_farm.Stage.Data.Props.GetPropsOfType<StagePropFood>());
    }

    [Fact]
    public void AStoppedFarmHearsNoPointer()
    {
        using var loop = FrameLoop.Enter();
        var slime = _farm.AddSlime();
        _farm.Stage.Presenter.StopTimer();
        Assert.Equal((false, 0f), (slime.Viewer.Collider.Enabled, Clocks.Scaled.Scale));
        _farm.Stage.Presenter.ResumeTimer();
        Assert.Equal((true, 1f), (slime.Viewer.Collider.Enabled, Clocks.Scaled.Scale));
    }

    [Theory]
    [InlineData(5, 6)]
    [InlineData(14, 8)]
    public void ASmallFarmBearsLessDust(int groundSize, int most)
    {
        using var loop = FrameLoop.Enter();
        _farm.Stage.Data.Contents.Context.StageGroundSize = groundSize;
        var called = 0;
        for (var i = 0; i < 20; i++)
        {
            WorldMessageBroker.Publish(new StageObjectCreate(Dust, 1, Vector2.Zero, OnComplete: _ => called++));
            PlayedFarm.Pass(0.2f);
        }

        var count = _farm.Stage.Data.Props.GetPropsOfType<StagePropETC_Dust>().Count;
        Assert.Equal((most, most), (count, called));
    }

    static StagePropData Dust =>
        Services.Get<MasterData>().PropData.TryGetItemData(EItemType.ETC_Dust, out var dust) ? dust : throw new InvalidOperationException();

    string[] Buildings() =>
        [.. _farm.Stage.Data.Props.GetPropsOfType<StagePropBuilding>().Select(b => b.Data.title).Where(title => title != "Fence").Order()];

    /// <summary>There is no memory left for what it remembers.</summary>
    sealed class TooLarge : StagePropBase
    {
        public override void Restore(StageObjectRestoreDataBase? data) =>
            throw new TypeInitializationException(nameof(CommandFactory), new OutOfMemoryException());
    }
}
