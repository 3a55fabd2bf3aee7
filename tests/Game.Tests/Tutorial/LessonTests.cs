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
            guid = "1", RunnerId = "friend", Order = 1, Steps = [Step("comes", new AddSlimeAction { SlimeData = PlayedFarm.Baby }), Step("pet")],
        }));

    GameStageDataPlayer_Tutorial Record => _farm.Player.Tutorial;

    StageActor_Slime Guest =>
        Assert.Single(_farm.Stage.Data.Actors.GetActorsOfType<StageActor_Slime>(), static slime => slime.Context.IsOnTutorial);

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
        Assert.All(_farm.Stage.Data.Actors.GetActorsOfType<StageActor_Slime>(), static slime => Assert.False(slime.Context.IsOnTutorial));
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

        Do(_farm.Logic.LeaveLessons);
        ComeBack();

        Assert.True(Record.IsCompleteAll());
        Assert.False(_farm.Stage.TutorialController.IsRunning);
        var slimes = _farm.Stage.Data.Actors.GetActorsOfType<StageActor_Slime>();
        Assert.NotEmpty(slimes);
        Assert.All(slimes, static slime => Assert.False(slime.Context.IsOnTutorial));
    }

    /// <summary>After every placing, for instance.</summary>
    [Fact]
    public void AFarmThatComesBackIntoPlayTakesItsStepUpAnew()
    {
        BeginLessons();
        var gate = TutorialGateRouter.Current;

        Do(() => _farm.Stage.Presenter.FSM.ChangeTo<GameStagePresenterFSM_100_Play>());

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

        Do(() => step.PlayAsync(new TutorialContext(_farm.Stage), default).Forget("Playing a broken step"));

        Assert.Equal(["end"], ran);
    }

    void BeginLessons()
    {
        _farm.Player.Tutorial = new GameStageDataPlayer_Tutorial();
        Do(_farm.Stage.TutorialController.Start);
        PlayedFarm.Pass(0.5f);
        Assert.NotNull(Guest);
    }

    void ComeBack()
    {
        Assert.True(PlayedFarm.Finish(() => _farm.Stage.Save(notiToUser: false)));
        Do(_farm.Stage.DestroyStage);
        Assert.Null(TutorialGateRouter.Current);
        _farm.Enter();
        PlayedFarm.Pass(0.5f);
    }

    static TutorialStep Step(string key, params List<TutorialAction> begin) => new()
    {
        ProgressKey = key, EnterActions = begin,
        CompleteCondition = begin.Count > 0 ? new ImmediateCondition() : new WaitSlimeCommandPetCondition(),
    };

    static void AddChapters(params ReadOnlySpan<Record> chapters) =>
        Services.Add(new MasterData(new GameDatabase([.. Services.Get<MasterData>().Database.GetDataList<Record>(), .. chapters])));

    static void Publish(TutorialEventType type) => Do(() => TutorialBusRouter.Current!.Publish(new TutorialEvent(type, "")));

    static void Do(Action action)
    {
        using (FrameLoop.Enter())
            action();
    }

    sealed class Probe(Action action) : TutorialAction
    {
        protected override void Run(TutorialContext ctx) => action();
    }
}
