namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class NavAgentTests
{
    readonly NavAgent _agent;
    readonly NavMap _map = new();
    readonly List<string> _calls = [];

    public NavAgentTests()
    {
        FrameLoop.Reset();
        _map.Lay(new Vector2(0, 0.85f), new Vector2(4.8f, 0.12f));
        var walker = new SceneObject();
        walker.Transform.Position = new Vector2(0, 0.85f);
        _agent = walker.Add<NavAgent>();
        _agent.Map = _map;
    }

    [Theory]
    [InlineData(0.016f)]
    [InlineData(0.5f)]
    public void ItWalksToTheGoalAndMayGoOnFromThere(float frame)
    {
        Go(2, 0.9f, () => Go(-1, 0.9f));
        for (var time = 0f; time < 12; time += frame)
            FrameLoop.Step(frame);
        Assert.Equal(["started", "True", "started", "True"], _calls);
        Assert.InRange(Vector2.Distance(_agent.Transform.Position, new Vector2(-1, 0.9f)), 0, 0.1f);
        Assert.False(_agent.HasPath);
    }

    [Fact]
    public void AGoalOffTheMapIsMissedWithoutAStep()
    {
        Go(9, 0.85f);
        Run(1);
        Assert.Equal(["False"], _calls);
        Assert.Equal(0, _agent.Transform.Position.X);
    }

    [Fact]
    public void SwitchedOffItStandsStillAndRefuses()
    {
        Go(2, 0.85f);
        Run(0.5f);
        var place = _agent.Transform.Position;
        _agent.Enabled = false;
        Assert.False(_agent.Go(Vector2.Zero));
        Assert.Equal(place, _agent.Goal);
        Run(0.5f);
        _agent.Enabled = true;
        Run(0.5f);
        Assert.Equal(place, _agent.Transform.Position);
        Assert.Equal(["started"], _calls);
    }

    void Go(float x, float y, Action? then = null) => _agent.Go(
        new Vector2(x, y),
        isReached =>
        {
            _calls.Add($"{isReached}");
            then?.Invoke();
        },
        () => _calls.Add("started"));

    static void Run(float seconds)
    {
        for (var time = 0f; time < seconds; time += 0.05f)
            FrameLoop.Step(0.05f);
    }
}
