namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class TweenTests
{
    readonly SceneObject _thing;
    readonly List<string> _calls = [];

    public TweenTests()
    {
        FrameLoop.Reset();
        _thing = new SceneObject();
    }

    Transform Place => _thing.Transform;

    [Fact]
    public void AMoveStartsFromWhereTheThingStandsWhenItsDelayIsOver()
    {
        Tween.MoveX(Place, 2, 1).Ease(Ease.Linear).After(0.5f);
        Assert.Equal(0, Place.LocalPosition.X);
        Run(0.4f);
        Place.LocalPosition = new Vector2(1, 5);
        Run(0.6f);
        Assert.Equal(new Vector2(1.5f, 5), Place.LocalPosition);
        Run(0.5f);
        Assert.Equal(new Vector2(2, 5), Place.LocalPosition);
    }

    [Fact]
    public void ItEndsExactlyOneWay()
    {
        Watch(Tween.MoveX(Place, 1, 0.1f), "done");
        Run(0.2f);
        Watch(Tween.MoveX(Place, 2, 1), "killed");
        Tween.Kill(Place);
        Tween.Kill(Place);
        Watch(Tween.MoveX(Place, 3, 1), "hurried");
        Tween.Complete(Place);
        Run(0.2f);
        Assert.Equal(["done complete", "done end", "killed kill", "killed end", "hurried complete", "hurried end"], _calls);
        Assert.Equal(3, Place.LocalPosition.X);
    }

    [Fact]
    public void AKilledOneDoesNotWriteAgainInTheRunningPass()
    {
        Tween.Delay(_thing, 0.1f, () => Tween.Kill(Place));
        Tween.MoveX(Place, 1, 0.1f);
        Run(0.1f, 0.1f);
        Assert.Equal(0, Place.LocalPosition.X);
    }

    [Fact]
    public void TheEndOfAnObjectEndsItsTweensAfterItsLife()
    {
        var wasAlive = true;
        Tween.Delay(_thing, 1, () => _calls.Add("never")).OnEnd(() => wasAlive = _thing.IsAlive());
        Tween.MoveX(Place, 1, 1).OnKill(() => _calls.Add("moved"));
        Tween.Delay(_thing.Add<Part>(), 1, () => _calls.Add("never")).OnKill(() => _calls.Add("part"));
        _thing.Destroy();
        Assert.Equal(["part", "moved"], _calls);
        Assert.False(wasAlive);

        Tween.MoveX(Place, 1, 1).OnKill(() => _calls.Add("too late"));
        Run(0.1f);
        Assert.Equal("too late", _calls[^1]);
    }

    [Fact]
    public void RealTimeGoesOnWhileEngineTimeStands()
    {
        Clocks.Scaled.Scale = 0;
        Tween.Delay(_thing, 0.5f, () => _calls.Add("scaled"));
        Tween.Delay(_thing, 0.5f, () => _calls.Add("real")).Real();
        Run(1);
        Assert.Equal(["real"], _calls);
    }

    [Fact]
    public void AwaitingCodeGoesOnInsideTheEnd()
    {
        using var loop = FrameLoop.Enter();
        async void Follow()
        {
            await Tween.MoveX(Place, 1, 0.1f).Finished();
            _calls.Add("after");
        }
        Follow();
        Tween.Complete(Place);
        Assert.Equal(["after"], _calls);
    }

    [Fact]
    public void RoundsRepeatOrSwingBack()
    {
        Tween.Value(_calls, 0, 1, 1, (_, v) => Place.LocalPosition = new Vector2(v, 0)).Ease(Ease.Linear).BackAndForth(2);
        Tween.Value(_calls, 0, 1, 1, (_, v) => Place.LocalScale = new Vector2(v, 0)).Ease(Ease.Linear).Repeat();
        Run(1.25f, 0.25f);
        Assert.Equal(0.75f, Place.LocalPosition.X, 0.001f);
        Assert.Equal(0.25f, Place.LocalScale.X, 0.001f);
        Run(5, 0.25f);
        Assert.Equal(0, Place.LocalPosition.X);
        Assert.True(Tween.IsRunning(_calls));
    }

    [Fact]
    public void TurnsGoTheShortWayOrThroughEveryDegree()
    {
        Place.LocalRotation = 350;
        Tween.Rotate(Place, 10, 1).Ease(Ease.Linear);
        Run(0.5f);
        Assert.Equal(360, Place.LocalRotation, 0.01f);
        Tween.Kill(Place);
        Place.LocalRotation = 0;
        Tween.Spin(Place, 720, 1).Ease(Ease.Linear);
        Run(0.5f);
        Assert.Equal(360, Place.LocalRotation, 0.01f);
    }

    [Fact]
    public void SwingsAndHopsLeaveTheThingWhereItBelongs()
    {
        Place.LocalPosition = new Vector2(1, 2);
        Tween.PunchScale(Place, new Vector2(0.2f), 0.3f);
        Tween.ShakePosition(Place, new Vector2(0.1f, 0), 0.3f);
        Run(0.1f);
        Assert.NotEqual(new Vector2(1, 2), Place.LocalPosition);
        Assert.Equal(2, Place.LocalPosition.Y);
        Run(0.3f);
        Assert.Equal(Vector2.One, Place.LocalScale);
        Assert.Equal(new Vector2(1, 2), Place.LocalPosition);

        Tween.JumpBy(Place, new Vector2(1, 0), 0.5f, 1, jumps: 2);
        Run(0.25f, 0.25f);
        Assert.Equal(new Vector2(1.25f, 2.5f), Place.LocalPosition);
        Run(1);
        Assert.Equal(new Vector2(2, 2), Place.LocalPosition);
    }

    [Fact]
    public void APathPassesEveryPointInOrder()
    {
        Tween.Path(Place, [Vector2.Zero, new(1, 1), new(3, 0)], 1, i => _calls.Add($"{i}"));
        Run(0.02f, 0.01f);
        Assert.Equal(["0"], _calls);
        Run(1);
        Assert.Equal(["0", "1", "2"], _calls);
        Assert.Equal(new Vector2(3, 0), Place.LocalPosition);
    }

    [Theory]
    [InlineData(0.01f)]
    [InlineData(10f)]
    public void ASequenceRunsEverythingInOrderHoweverLongTheFrame(float frame)
    {
        var sequence = Sequence.For(_thing)
            .Append(Tween.MoveXBy(Place, 1, 0.5f).OnComplete(() => _calls.Add("first")))
            .Join(Tween.Scale(Place, 2, 0.2f).After(0.1f).OnComplete(() => _calls.Add("joined")))
            .Call(() => _calls.Add($"at {Place.LocalPosition.X}"))
            .Wait(0.5f)
            .Append(Tween.MoveXBy(Place, 1, 0.5f))
            .Call(() => _calls.Add($"at {Place.LocalPosition.X}"))
            .OnComplete(() => _calls.Add("end"));
        sequence.CallAt(0.4f, () => _calls.Add("inserted"));
        Assert.Equal(1.5, sequence.Length);
        Run(0.01f, 0.01f);
        Run(10, frame);
        Assert.Equal(["joined", "inserted", "first", "at 1", "at 2", "end"], _calls);
    }

    [Fact]
    public void ARepeatedSequenceStartsEveryRoundFromItsBeginning()
    {
        Sequence.For(_thing)
            .Append(Tween.MoveX(Place, 1, 0.5f))
            .Append(Tween.Scale(Place, 3, 0.5f).Ease(Ease.Linear))
            .Call(() => _calls.Add("round"))
            .Repeat(3);
        Run(1.2f);
        Assert.Equal(Vector2.One, Place.LocalScale);
        Run(0.5f);
        Assert.InRange(Place.LocalScale.X, 1.5f, 2.5f);
        Run(5);
        Assert.Equal(3, _calls.Count);
        Assert.Equal(3, Place.LocalScale.X);
    }

    [Fact]
    public void KillingOneStepLeavesTheRestOfItsSequence()
    {
        var other = new SceneObject().Transform;
        Sequence.For(_thing)
            .Append(Tween.MoveX(Place, 1, 1).OnEnd(() => _calls.Add("released")))
            .Join(Tween.MoveX(other, 1, 1))
            .OnComplete(() => _calls.Add("complete"));
        Run(0.5f);
        Assert.True(Tween.IsRunning(Place));
        Tween.Kill(Place);
        var stopped = Place.LocalPosition;
        Run(1);
        Assert.Equal(stopped, Place.LocalPosition);
        Assert.Equal(1, other.LocalPosition.X);
        Assert.Equal(["released", "complete"], _calls);
    }

    [Fact]
    public void ASequenceCanBeKilledFromInsideAndReleasesItsSteps()
    {
        Sequence? sequence = null;
        sequence = Sequence.For(_thing)
            .Append(Tween.MoveX(Place, 1, 0.1f))
            .Call(() => sequence!.Kill())
            .Call(() => _calls.Add("never"))
            .Append(Tween.MoveX(Place, 5, 0.1f).OnEnd(() => _calls.Add("released")));
        Watch(sequence, "all");
        Run(1);
        Assert.Equal(["released", "all kill", "all end"], _calls);
        Assert.Equal(1, Place.LocalPosition.X);
    }

    [Fact]
    public void RunningTweensCostNoGarbage()
    {
        Tween.Move(Place, Vector2.One, 100);
        Tween.PunchScale(Place, Vector2.One, 100);
        Sequence.For(_thing).Append(Tween.Spin(Place, 360, 50)).Join(Tween.Value(_thing, 0, 1, 50, static (_, _) => { })).Repeat();
        Run(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Tween.RunAll();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void EveryEaseLeadsFromStartToEnd()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0));
            Assert.Equal(0, ease.At(0.0001f), 0.02f);
            Assert.Equal(1, ease.At(0.9999f), 0.02f);
            Assert.Equal(1, ease.At(1));
        }
        Assert.True(Ease.OutBack.At(0.7f) > 1);
    }

    void Watch(Tween tween, string name) => tween
        .OnComplete(() => _calls.Add($"{name} complete"))
        .OnKill(() => _calls.Add($"{name} kill"))
        .OnEnd(() => _calls.Add($"{name} end"));

    static void Run(float seconds, float frame = 0.05f)
    {
        for (var time = 0f; time < seconds - 0.0001f; time += frame)
            FrameLoop.Step(frame);
    }

    sealed class Part : Component;
}
