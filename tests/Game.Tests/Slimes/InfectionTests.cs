using SlimeFarm.Game.Tests.Actors;

namespace SlimeFarm.Game.Tests.Slimes;

[Collection("Loop")]
public sealed class InfectionTests
{
    readonly SlimeYard _yard = new();

    [Fact]
    public void OnlyFreeAndIdleNeighborsAreDrawnAlong()
    {
        StageActor_Slime At(float x) => _yard.Create(at: new Vector2(x, 0));
        var (leader, free, far, held, busy) = (At(0), At(0.5f), At(1), At(0.2f), At(0.3f));
        held.TryReserve(far);
        busy.CommandRunner.Enqueue(new WaitCommand(100));
        busy.On10TickInOneSecond(0.1f);

        for (var i = 0; i < 20; i++)
            leader.BehaviorAI.BehaviorInfectProcess(new AIPlan { BehaviorInfectRatio = 1 });

        Assert.Equal([free], new[] { leader, free, far, held, busy }.Where(Follows));

        static bool Follows(StageActor_Slime slime) => slime.CommandRunner.GetAllCommand().OfType<FollowObjectCommand>().Any();
    }

    [Fact]
    public void WhoHasCaughtUpGoesOnUntilTheOtherOneStays()
    {
        var (leader, follower) = (_yard.Create(), _yard.Create(at: new Vector2(-0.2f, 0)));
        leader.CommandRunner.Enqueue(new MoveToPositionCommand(new Vector2(2, 0)));
        follower.CommandRunner.Enqueue(new FollowObjectCommand(leader));

        for (var time = 0f; time < 20; time += 0.1f)
        {
            leader.On10TickInOneSecond(0.1f);
            ActorYard.Walk(follower, 0.1f);
        }

        Assert.InRange(follower.GetLocalPosition().X, 0.5f, 2);
        Assert.True(follower.CommandRunner.IsIdle);
    }
}
