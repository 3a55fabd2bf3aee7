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
        _agent.Started.Subscribe(_ => _calls.Add(_agent.CurrentSpeed > 0 ? "started" : "stands"));
        _agent.Reached.Subscribe(_ => _calls.Add("reached"));
        _agent.Missed.Subscribe(_ => _calls.Add("missed"));
    }

    [Theory]
    [InlineData(0.016f)]
    [InlineData(0.5f)]
    public void It_walks_to_the_goal_and_may_go_on_from_there(float frame)
    {
        _agent.Go(new Vector2(2, 0.9f), _ => _agent.Go(new Vector2(-1, 0.9f), ok => _calls.Add($"back {ok}")));
        for (var time = 0f; time < 12; time += frame)
            FrameLoop.Step(frame);
        Assert.Equal(["started", "reached", "started", "reached", "back True"], _calls);
        Assert.InRange(Vector2.Distance(_agent.Transform.Position, new Vector2(-1, 0.9f)), 0, 0.1f);
        Assert.False(_agent.HasPath);
    }

    [Fact]
    public void A_goal_off_the_map_is_missed_without_a_step()
    {
        _agent.Go(new Vector2(9, 0.85f), ok => _calls.Add($"{ok}"));
        Run(1);
        Assert.Equal(["False", "missed"], _calls);
        Assert.Equal(0, _agent.Transform.Position.X);
    }

    [Fact]
    public void Switched_off_it_stands_still_and_refuses()
    {
        _agent.Go(new Vector2(2, 0.85f), _ => _calls.Add("answer"));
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

    [Theory]
    [InlineData(9, 2, 4.8f, 0.97f)]
    [InlineData(4.75f, 0.85f, 4.8f, 0.85f)]
    [InlineData(1, 0.9f, 1, 0.97f)]
    public void The_closest_edge_is_on_the_map(float x, float y, float edgeX, float edgeY)
    {
        var edge = _map.ClosestEdge(new Vector2(x, y));
        Assert.Equal(edgeX, edge.X, 0.0001f);
        Assert.Equal(edgeY, edge.Y, 0.0001f);
        Assert.True(_map.Contains(edge));
    }

    static void Run(float seconds)
    {
        for (var time = 0f; time < seconds; time += 0.05f)
            FrameLoop.Step(0.05f);
    }
}
