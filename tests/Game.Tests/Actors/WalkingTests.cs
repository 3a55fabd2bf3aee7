using R3;

namespace SlimeFarm.Game.Tests.Actors;

[Collection("Loop")]
public sealed class WalkingTests
{
    readonly ActorYard _yard = new();
    readonly List<string> _heard = [];
    readonly TestActor _actor;

    public WalkingTests()
    {
        _actor = _yard.Create(new NpcData { BehaviorSpeed = { [EBehaviorType.Move] = 1 }, MovingRhythmAmplitude = 0 });
        WorldMessageBroker.Receive<StageActorNaviError>().Subscribe(_ => _heard.Add("error"));
    }

    [Fact]
    public void AWalkTellsItsStartAndItsEndAndMayBeFollowedByAnother()
    {
        _actor.NavAgent.SetDestination(new Vector2(1, 0), Note("start"), () => Go(new Vector2(-1, 0)), Note("failed"));

        ActorYard.Walk(_actor, 5);

        Assert.Equal(["start", "start", "reached"], _heard);
        Assert.InRange(_actor.GetLocalPosition().X, -1, -0.89f);
        Assert.False(_actor.HasNaviPath());
    }

    [Fact]
    public void WhoIsThereAlreadyHasReachedItWithinTheCall()
    {
        Go(new Vector2(0.05f, 0));
        Assert.Equal(["reached"], _heard);
    }

    [Fact]
    public void TheGoalOfTheRunningWalkCountsAsReachedAndTheWalkGoesOn()
    {
        Go(new Vector2(1, 0));
        ActorYard.Walk(_actor, 0.3f);
        _heard.Clear();

        Go(new Vector2(1, 0));
        Assert.Equal(["reached"], _heard);

        ActorYard.Walk(_actor, 3);
        Assert.InRange(_actor.GetLocalPosition().X, 0.89f, 1);
    }

    [Fact]
    public void AStoppedWalkHasFailedOnce()
    {
        Go(new Vector2(1, 0));

        _actor.NavAgent.StopForce();
        _actor.NavAgent.StopForce();
        ActorYard.Walk(_actor, 1);

        Assert.Equal(["failed"], _heard);
    }

    [Fact]
    public void AGoalOffTheYardIsReportedOrMovedToItsEdge()
    {
        var far = new Vector2(9, 3);
        Go(far);
        ActorYard.Walk(_actor, 0.3f);
        Assert.Equal(["error", "failed"], _heard);

        Assert.Equal(new Vector2(ActorYard.HalfWidth, 0.1f), _actor.NavAgent.AdjustValidPointForWorldPosition(far));
        Assert.Equal(new Vector2(1, 0.1f), _actor.NavAgent.AdjustValidPointForWorldPosition(new Vector2(1, 0.1f)));
    }

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(5, 1, 3)]
    [InlineData(0.05f, 1, 0.2f)]
    [InlineData(1, 2, 2)]
    public void TheSpeedComesFromTheBehaviourAndTheBuffs(float speed, float buff, float expected)
    {
        var actor = _yard.Create(new NpcData { BehaviorSpeed = { [EBehaviorType.Move] = speed } });
        actor.BuffController.ApplyBuff(new BuffData { ContentModifiers = { ["MoveSpeed"] = buff } });
        Assert.Equal(expected, actor.GetSpeedByBehaviorType());
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0.2f, true)] // called off on the way
    [InlineData(1, false)]
    public void AHurryEndsWithItsWalk(float seconds, bool isOfWalk)
    {
        _actor.NavAgent.SetCustomSpeed(isOfWalk ? null : 2);
        _actor.CommandRunner.Enqueue(new MoveToPositionCommand(new Vector2(1, 0)) { Pace = isOfWalk ? 2 : null });
        ActorYard.Walk(_actor, seconds);
        Assert.Equal(2, _actor.NavAgent.GetCustomSpeed());

        _actor.CommandRunner.Clear();
        Go(new Vector2(-1, 0));
        Assert.Equal(1, _actor.NavAgent.GetCustomSpeed());
    }

    [Fact]
    public void WhoWasPutBesideTheYardIsMovedOntoIt() =>
        Assert.Equal(new Vector2(-ActorYard.HalfWidth, 0.1f), _yard.Create(at: new Vector2(-7, 2)).GetLocalPosition());

    void Go(Vector2 goal) => _actor.NavAgent.SetDestination(goal, Note("start"), Note("reached"), Note("failed"));

    Action Note(string what) => () => _heard.Add(what);
}
