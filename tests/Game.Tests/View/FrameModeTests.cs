using SlimeFarm.Playtest;
using static SlimeFarm.SpriteRendererFrameEdgeDetector;

namespace SlimeFarm.Game.Tests.View;

/// <summary>What a farm in a frame would be moved and scrolled with.</summary>
[Collection("Loop")]
public sealed class FrameModeTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly GameStageView _view;
    readonly List<string> _heard = [];

    public FrameModeTests()
    {
        _view = _game.BeginFarm().View;
        Services.Get<ManagerUI>().ShowMainCanvas(false);
        WorldMessageBroker.Publish(new ChangeFrameMode(true));
        _view.StageBackground.Frame.SetSize(new Vector2(4, 2));
    }

    Player Player => _game.Player;

    static Camera Camera => Services.Get<ManagerCamera>().MainCamera;

    SpriteRenderer Frame => _view.StageBackground.Frame.Renderer;

    [Theory]
    [InlineData(1.5f, 1.05f, EEdge.Top)]
    [InlineData(-1.99f, -0.99f, EEdge.Left)]
    [InlineData(0, -0.95f, EEdge.Bottom)]
    [InlineData(0, 0, null)]
    public void AnEdgeIsEnteredOnceAndLeftWhenTheDetectorStops(float x, float y, EEdge? edge)
    {
        var detector = new SpriteRendererFrameEdgeDetector(Frame, Camera);
        detector.OnEdgeIn += one => _heard.Add($"in {one}");
        detector.OnEdgeOut += one => _heard.Add($"out {one}");
        detector.Start();
        PointAt(new Vector2(x, y));
        detector.Stop();

        Assert.Equal(edge == null ? [] : [$"in {edge}", $"out {edge}"], _heard);
    }

    [Fact]
    public void TheTopEdgeDragsTheFarmAsFarAsItsFrameStaysInView()
    {
        new GameStageBackgroundFrameEdgeDetector(_view.StageBackground, Frame, Camera, _view.GOViewport).Start();
        PointAt(new Vector2(1.5f, 1));

        Player.Drag(Input.Pointer, Input.Pointer with { X = 0 });

        Assert.Equal(0, Camera.WorldToScreen(Frame.Bounds.Min).X, 1f);
    }

    [Fact]
    public void TheMiddleButtonAndTheWheelAreHeardOverTheSceneryOnly()
    {
        var (detector, way) = (new GameStageBackgroundDragDetector(Frame, Camera, _view.GOViewport), Vector2.Zero);
        detector.OnDragDelta += delta => way += delta;
        detector.OnDragEnd += (screen, _) => _heard.Add($"end {screen.X}");
        detector.Start();

        Player.Scroll(Vector2.One, 5);
        Player.Scroll(new Vector2(640, 400), 2);
        Input.FeedButton(PointerButton.Middle, true);
        Player.Step();
        Player.Point(new Vector2(670, 400));
        Input.FeedButton(PointerButton.Middle, false);
        Player.Step();

        Assert.Equal((new Vector2(30, 2), "end 30"), (way, Assert.Single(_heard)));
    }

    [Fact]
    public void ACornerOfTheScreenIsAtTwoEdgesWhileSomethingLiesThere()
    {
        var ground = new SceneObject("Everywhere").Add(new BoxCollider { Size = new Vector2(100) });
        var detector = new ScreenEdges { OnEnterTopEdge = () => _heard.Add("top"), OnExitLeftEdge = () => _heard.Add("left no more") };
        detector.SetCamera(Camera);
        detector.StartDetecting();

        Player.Point(new Vector2(49, 19));
        Player.Wait(0.3f);
        ground.Enabled = false;
        Player.Wait(0.3f);

        Assert.Equal(["top", "left no more"], _heard);
        Assert.InRange(detector.Looks, 8, 24);
    }

    public void Dispose() => _game.Dispose();

    void PointAt(Vector2 fromMiddle)
    {
        Player.Point(Camera.WorldToScreen(Frame.Bounds.Center + fromMiddle));
        Player.Wait(0.2f);
    }

    sealed class ScreenEdges : MouseEdgeScreenDetectorBase
    {
        public int Looks { get; private set; }

        protected override void OnDetectedLeftEdge() => Looks++;

        protected override void OnDetectedTopEdge() => Looks++;

        protected override void OnDetectedRightEdge() => Assert.Fail();

        protected override void OnDetectedBottomEdge() => Assert.Fail();
    }
}
