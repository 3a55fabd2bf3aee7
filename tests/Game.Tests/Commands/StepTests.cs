using SlimeFarm.Game.Tests.Actors;
using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm.Game.Tests.Commands;

[Collection("Loop")]
public sealed class StepTests
{
    readonly ActorYard _yard = new();
    readonly TestActor _actor;

    public StepTests() => _actor = _yard.Create(new NpcData
    {
        BehaviorSpeed = { [EBehaviorType.Move] = 1 },
        InitialStat = { [EStatusType.Intelligence] = 1, [EStatusType.Fatigue] = 30 },
    });

    public static TheoryData<Func<IStageCommand>, int> Waits => new()
    {
        { () => new WaitCommand(0), 1 },
        { () => new WaitCommand(0.5f), 5 },
        { () => new WaitCommand(3), 31 },
        { () => new IntervalCommand(), 1 },
        { () => new IdleCommand(), 10 },
        { () => new IdleCommand(0.5f), 6 },
        { () => new SleepCommandForDuration(1), 10 },
        { () => new SleepCommand(), 100 },
        { () => new RecoveryCommand(), 100 },
    };

    [Theory]
    [MemberData(nameof(Waits))]
    public void TimePassesInTenthsOfASecond(Func<IStageCommand> create, int steps)
    {
        var command = create();
        _actor.CommandRunner.Enqueue(command);

        Assert.Equal(steps, Run(command));
        Assert.Equal(EStageCommandState.Success, command.State);
        Assert.Equal(
            (true, false, false), (_actor.FSMBehavior.Is(EBehaviorType.Idle), _actor.IsReserved, _actor.BehaviorAI.IsBehaviorLocked));
    }

    [Fact]
    public void ANapTakesTheWearinessAway()
    {
        _actor.Status.Stats.Get(EStatusType.Fatigue)!.SetStatus(4);
        Assert.InRange(Run(new SleepCommand()), 40, 41);
        Assert.True(_actor.Status.Stats.Get(EStatusType.Fatigue)!.IsEmpty);
    }

    [Fact]
    public void OnesOwnGoesBeforeWhatIsNearerAndWhatOthersHoldIsNotFound()
    {
        var (near, far, taken) = (Build(1), Build(3), Build(0.5f));
        taken.TryReserve(near);
        Assert.Same(near, Find());

        far.TryReserve(_actor);
        Assert.Same(far, Find());

        StagePropBuilding? Find()
        {
            StagePropBuilding? found = null;
            Run(new FindObjectCommand<StagePropBuilding>(
                new SearchOption<StagePropBuilding> { Reservable = true }, (nearest, _) => found = nearest));
            return found;
        }
    }

    [Theory]
    [InlineData(ESearchMethod.Farthest, null, false, 3f)]
    [InlineData(ESearchMethod.None, null, false, null)]
    [InlineData(ESearchMethod.Nearest, "nobody's title", false, null)]
    [InlineData(ESearchMethod.Nearest, null, true, null)] // no building meets a condition
    public void ASearchPicksAsItIsTold(ESearchMethod method, string? title, bool hasCondition, float? place)
    {
        Array.ForEach([1, 3, 2], x => Build(x));
        float? found = null;
        var option = new SearchOption<StageObjectBase>
        {
            SearchMethod = method,
            DataTitle = title,
            ConditionList = hasCondition ? [new AICondition()] : [],
            Types = [typeof(StagePropFood), typeof(StagePropBuilding)],
        };

        Run(new FindObjectCommand<StageObjectBase>(option, (one, _) => found = one.GetLocalPosition().X));

        Assert.Equal(place, found);
    }

    [Fact]
    public void WhoIsPushedAsideOnTheWayStillGetsThere()
    {
        var building = Build(3);
        var walk = new MoveToObjectCommand(building);
        _actor.CommandRunner.Enqueue(walk);
        ActorYard.Walk(_actor, 0.5f);

        _actor.CommandRunner.PauseAndExecuteEmergency(new MoveToPositionCommand(new Vector2(-1, 0), useExactlyPosition: true));
        ActorYard.Walk(_actor, 2);
        Assert.InRange(_actor.GetLocalPosition().X, -1, 0);
        Run(walk);

        Assert.Equal(EStageCommandState.Success, walk.State);
        Assert.InRange(_actor.GetLocalPosition().X, 2.8f, 3);
    }

    [Fact]
    public void ABuildingInTheStoreIsOutOfReach()
    {
        var building = Build(0.1f);
        Assert.Equal(1, Run(new CheckDistanceToObjectCommand(building, 0.5f)));
        Assert.True(_actor.CommandRunner.IsIdle);

        building.SetInstall(false);
        var check = new CheckDistanceToObjectCommand(building, 0.5f);
        Run(check);
        Assert.Equal(EStageCommandState.Failed, check.State);
    }

    [Fact]
    public void ABehaviourFailsWithItsTargetAndLetsGoOfTheActor()
    {
        var building = Build(3);
        var visit = new VisitToNewBuildingCommand(building);
        _actor.CommandRunner.Enqueue(visit);
        ActorYard.Walk(_actor, 0.5f);
        Assert.Same(building, _actor.ReservedBy);

        building.SetInstall(false);
        ActorYard.Walk(_actor, 0.2f);

        Assert.Equal(EStageCommandState.Failed, visit.State);
        Assert.Equal((false, false, true), (_actor.IsReserved, _actor.HasNaviPath(), _actor.FSMBehavior.Is(EBehaviorType.Idle)));
    }

    [Fact]
    public void WhoIsCalledFromARoofComesDown()
    {
        Templates.Register<BuildingData>(_ => new Template("House", static thing =>
        {
            var viewer = StageObjectSpriteViewer.Build(thing, null);
            new SceneObject("nap-0", viewer.Renderer.Object).Transform.LocalPosition = new Vector2(0, 0.8f);
            thing.Add(new StagePropBuilding { Viewer = viewer });
            thing.Add<StagePropBuilding_Roof>();
        }));
        var roof = Build(2.5f).Get<StagePropBuilding_Roof>()!;
        _actor.CommandRunner.Enqueue(new SleepAtRoofCommand());
        ActorYard.Walk(_actor, 10);
        Assert.Equal((0.8f, true, false), (_actor.GetLocalPosition().Y, _actor.FSMBehavior.Is(EBehaviorType.Sleep), roof.HasUnusedRoof));

        _actor.CommandRunner.Clear();
        ActorYard.Walk(_actor, 1);

        Assert.Null(_actor.Perch);
        Assert.Equal((-0.1f, false, true), (_actor.GetLocalPosition().Y, _actor.IsReserved, roof.HasUnusedRoof));
    }

    StagePropBuilding Build(float x) => _yard.Put<StagePropBuilding>(new BuildingData(), new Vector2(x, 0));

    /// <summary>Runs a command to its end and counts the steps.</summary>
    int Run(IStageCommand command)
    {
        if (_actor.CommandRunner.CurrentCommand != command)
            _actor.CommandRunner.Enqueue(command);
        var steps = 0;
        for (; command.State < EStageCommandState.Success && steps < 1000; steps++)
            ActorYard.Walk(_actor, 0.1f);
        return steps;
    }
}
