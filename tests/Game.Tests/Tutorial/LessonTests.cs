using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Tutorial;

/// <summary>Two short chapters: a guest comes and is petted, then gems are picked up.</summary>
[Collection("Loop")]
public sealed class LessonTests
{
    readonly PlayedFarm _farm = new(static () => AddChapters(
        new TutorialRunnerMobile { guid = "2", RunnerId = "gems", Order = 2, Steps = [null, Step("gems")] },
        new TutorialRunnerMobile
        {
            guid = "1", RunnerId = "friend", Order = 1,
            Steps = [Step("comes", new AddSlimeAction { SlimeData = PlayedFarm.Baby }), Step("pet")],
        }));

    GameStageDataPlayer_Tutorial Record => _farm.Player.Tutorial;

    StageActor_Slime Guest =>
        Assert.Single(_farm.Stage.Data.Actors.Slimes, static slime => slime.Context.IsOnTutorial);

    [Fact]
    public void WhoLeavesInTheMiddleGoesOnThereAndIsFreeInTheEnd()
    {
        BeginLessons();
        Assert.Equal(("friend", 1), (Record.CurrentRunnerId, Record.GetOrCreateProgress("friend", 1).NextStepIndex));
        Publish(TutorialEventType.SlimeCommand_Pet);
        PlayedFarm.Pass(1);
        Assert.Equal(("gems", false), (Record.CurrentRunnerId, Record.IsCompleteAll()));

        ComeBack();

        Assert.Equal(("gems", true), (Record.CurrentRunnerId, Guest.Context.IsOnTutorial));
        Publish(TutorialEventType.SlimeCommand_Pet);
        Assert.True(Record.IsCompleteAll());
        Assert.All(_farm.Stage.Data.Actors.Slimes, static slime => Assert.False(slime.Context.IsOnTutorial));
        Assert.Equal((null, null), (TutorialBusRouter.Current, TutorialGateRouter.Current));
        Assert.Equal(1, _farm.Player.Statistics.Get(EStatisticsType.TutorialComplete));
    }

    [Fact]
    public void AGuestWhoCameJustBeforeTheGameWasLeftDoesNotComeTwice()
    {
        BeginLessons();
        var progress = Record.GetOrCreateProgress("friend", 1);
        progress.NextStepIndex = 0;
        progress.CompletedSteps.Clear();

        ComeBack();

        Assert.Equal(1, Record.GetOrCreateProgress("friend", 1).NextStepIndex);
        Assert.NotNull(Guest);
    }

    [Fact]
    public void WhoSkipsTheLessonsIsFreeAtOnceAndStaysSo()
    {
        BeginLessons();

        PlayedFarm.Do(_farm.Logic.LeaveLessons);
        ComeBack();

        Assert.True(Record.IsCompleteAll());
        Assert.False(_farm.Stage.TutorialController.IsRunning);
        var slimes = _farm.Stage.Data.Actors.Slimes;
        Assert.NotEmpty(slimes);
        Assert.All(slimes, static slime => Assert.False(slime.Context.IsOnTutorial));
    }

    /// <summary>After every placing, for instance.</summary>
    [Fact]
    public void AFarmThatComesBackIntoPlayTakesItsStepUpAnew()
    {
        BeginLessons();
        var gate = TutorialGateRouter.Current;

        PlayedFarm.Do(() => _farm.Stage.Presenter.FSM.ChangeTo<GameStagePresenterFSM_100_Play>());

        Assert.NotSame(gate, TutorialGateRouter.Current);
        Publish(TutorialEventType.SlimeCommand_Pet);
        PlayedFarm.Pass(1);
        Assert.Equal("gems", Record.CurrentRunnerId);
    }

    [Fact]
    public void ABrokenRecordCostsAHintButNotTheChapter()
    {
        var ran = new List<string>();
        var step = new TutorialStep
        {
            EnterActions = [new Probe(() => throw new InvalidOperationException()), new Probe(() => ran.Add("never"))],
            CompleteCondition = new WaitUiClickCondition { TargetUiId = null! },
            ExitActions = [new Probe(() => ran.Add("end"))],
        };

        var ctx = Play(step, new TutorialStep { ExitActions = [new Probe(() => ran.Add("no condition"))] });

        Assert.Equal(["end", "no condition"], ran);
        Assert.True(ctx.Progress.IsRunnerCompleted("alone", 1));
    }

    [Fact]
    public void EveryStepIsReportedAndTheEndIsToldOnce()
    {
        var analytics = (Counts)Services.Add<IAnalytics>(new Counts());
        var ends = 0;
        _farm.Stage.TutorialController.OnTutorialAllFinish += () => ends++;
        BeginLessons();
        Publish(TutorialEventType.SlimeCommand_Pet);
        analytics.Events.Clear();
        PlayedFarm.Pass(1);
        Assert.Equal(GameStageTutorialController.ETutorialState.StepWait, _farm.Stage.TutorialController.CurrentState);

        Publish(TutorialEventType.SlimeCommand_Pet);
        PlayedFarm.Pass(1);

        Assert.Equal(
            [
                "StartingChapter:gems", "LoadedStep:0:2", "EnterStep:1:gems", "WaitCondition:1:gems", "ExitStep:1:gems",
                "MarkedCompleted:gemsv1", "ChapterComplete:gems", "Finish",
            ],
            analytics.Events.Where(static name => name.StartsWith("tutorial_")).Select(static name => name["tutorial_".Length..]));
        Assert.Equal((1, false, ""), (ends, _farm.Stage.TutorialController.IsRunning, Record.CurrentRunnerId));
    }

    [Fact]
    public void AChapterOfAVersionThatIsGoneHoldsNobodyBack()
    {
        _farm.Player.Tutorial = new GameStageDataPlayer_Tutorial { State = TutorialState.InProgress };
        Record.GetOrCreateProgress("gems", 0).NextStepIndex = 1;
        Record.GetOrCreateProgress("friend", 1).IsCompleted = Record.GetOrCreateProgress("gems", 1).IsCompleted = true;

        ComeBack();

        Assert.True(Record.IsCompleteAll());
        Assert.Equal((null, null), (TutorialBusRouter.Current, TutorialGateRouter.Current));
    }

    [Fact]
    public void ALaterStepBringsAGuestOfItsOwn()
    {
        BeginLessons();

        Play(Step("second", new AddSlimeAction { SlimeData = PlayedFarm.Baby }));
        PlayedFarm.Pass(1.5f);

        Assert.Equal(2, _farm.Stage.Data.Actors.Slimes.Count(static slime => slime.Context.IsOnTutorial));
    }

    [Fact]
    public void ALessonFindsWhatItHasPutOnTheFarmWhateverItIs()
    {
        var pot = new DecorationData { guid = "pot", title = "Pot" };

        Play(Step("pot", new PropAddAction { PropData = pot, CustomTutorialWorldId = "Pot" }));
        PlayedFarm.Pass(0.2f);

        Assert.True(TutorialTargetRegistry.TryGetWorldTarget("Pot", out _));
    }

    [Fact]
    public void ALessonKeepsOpenAMenuThatNobodyHasOpenedBefore()
    {
        Play(Step("pin", new SetWorldMenuTutorialModeAction()));
        var menu = _farm.Stage.UI.BuildingMenus.GetClickMenus()[0];

        PlayedFarm.Do(menu.Show);
        PlayedFarm.Do(menu.OnOtherObjectClicked);

        Assert.True(menu.IsVisible);
    }

    [Fact]
    public void AHarvestCountsWhenThereIsEnoughOfTheCropOrFoodLiesThere()
    {
        var condition = new WaitFarmFieldHarvestedCondition { TargetCrop = new CropData { guid = "corn" }, MinimumHarvestCount = 5 };
        var ctx = Play();
        using var loop = FrameLoop.Enter();
        var enough = condition.WaitAsync(ctx, default);
        foreach (var harvest in new[] { ("corn", 2), ("onion", 9), ("corn", 3) })
        {
            Assert.False(enough.IsCompleted);
            ctx.Bus.Publish(new TutorialEvent(TutorialEventType.FarmField_Harvested, "FarmField", harvest));
        }
        Assert.True(enough.IsCompleted);

        var served = condition.WaitAsync(ctx, default);
        _farm.AddFood(1);
        ctx.Bus.Publish(new TutorialEvent(TutorialEventType.UiClicked, ""));
        Assert.True(served.IsCompleted);
    }

    /// <summary>As a chapter by itself, beside the farm's own.</summary>
    TutorialContext Play(params List<TutorialStep?> steps)
    {
        using var loop = FrameLoop.Enter();
        var ctx = TutorialContext.For(_farm.Stage);
        new TutorialRunnerMobile { RunnerId = "alone", Steps = steps }.RunAsync(ctx, default).Forget("Playing a chapter");
        return ctx;
    }

    void BeginLessons()
    {
        _farm.Player.Tutorial = new GameStageDataPlayer_Tutorial();
        PlayedFarm.Do(_farm.Logic.TutorialSetup);
        PlayedFarm.Do(_farm.Logic.TutorialStart);
        PlayedFarm.Pass(1.5f);
        Assert.NotNull(Guest);
    }

    void ComeBack()
    {
        _farm.ComeBack();
        PlayedFarm.Pass(0.5f);
    }

    static TutorialStep Step(string key, params List<TutorialAction> begin) => new()
    {
        ProgressKey = key, EnterActions = begin,
        CompleteCondition = begin.Count > 0 ? new ImmediateCondition() : new WaitSlimeCommandPetCondition(),
    };

    static void AddChapters(params ReadOnlySpan<Record> chapters) =>
        Services.Add(new MasterData(new GameDatabase([.. Services.Get<MasterData>().Database.GetDataList<Record>(), .. chapters])));

    static void Publish(TutorialEventType type) => PlayedFarm.Do(() => TutorialBusRouter.Current!.Publish(new TutorialEvent(type, "")));

    sealed class Counts : IAnalytics
    {
        public List<string> Events { get; } = [];

        public bool IsAvailable => true;

        public Task<string> CheckDependenciesAsync() => Task.FromResult(IAnalytics.Available);

        public void SetUserId(string userId) { }

        public void LogEvent(string name, IReadOnlyList<AnalyticsParameter> parameters) => Events.Add(name);
    }

    sealed class Probe(Action action) : TutorialAction
    {
        public override Task RunAsync(TutorialContext ctx, CancellationToken token)
        {
            action();
            return Task.CompletedTask;
        }
    }
}
