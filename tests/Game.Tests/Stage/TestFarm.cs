namespace SlimeFarm.Game.Tests.Stage;

/// <summary>A bare stage on which single objects can be tried out, frame by frame.</summary>
sealed class TestFarm
{
    readonly SceneObject _container = new("Container");

    public TestFarm()
    {
        WholeGame.StartWith();
        Templates.Clear();
        Templates.Register<TestData>(_ =>
            new Template("Thing", thing => thing.Add(new TestProp { Viewer = StageObjectSpriteViewer.Build(thing, null) })));
        Ids = Services.Get<StageObjectIDGen>();
        Camera = Services.Get<ManagerCamera>().MainCamera;
        Cursor = Services.Get<ManagerCursor>();
        Data = new GameStageData(null!, Services.Get<MasterData>());
        _container.Add<GameStageMouseEventDispatcher>();
        Step();
    }

    public StageObjectIDGen Ids { get; }

    public Camera Camera { get; }

    public ManagerCursor Cursor { get; }

    public GameStageData Data { get; }

    public static void Step(float seconds = 0.02f) => FrameLoop.Step(seconds);

    /// <summary>A root whose object comes with the next frame.</summary>
    public StageObjectRoot Announce(StageObjectData? data = null, Vector2 at = default)
    {
        var root = new SceneObject("Root", _container).Add<StageObjectRoot>();
        root.Init(data ?? new TestData(), _container.Transform, new NavMap(), Data, at, Vector2.One);
        return root;
    }

    /// <summary>A thing of one unit's size.</summary>
    public TestProp Create(Vector2 at = default)
    {
        var root = Announce(at: at);
        Step();
        return (TestProp)root.ObjectBase!;
    }

    public void Point(Vector2 at)
    {
        Input.FeedPointer(Camera.WorldToScreen(at));
        Step();
    }

    public static void Button(bool down)
    {
        Input.FeedButton(PointerButton.Left, down);
        Step();
    }
}

/// <summary>A record without content.</summary>
sealed class TestData : StagePropData;

/// <summary>Writes down what it hears.</summary>
sealed class TestProp : StagePropBase
{
    public List<string> Heard { get; } = [];

    public override void OnMouseEnter() => Heard.Add("enter");

    public override void OnMouseExit() => Heard.Add("exit");

    public override void OnMouseLeftDown() => Heard.Add("down");

    public override void OnMouseLeftUp() => Heard.Add("up");

    public override void OnMouseLongPress() => Heard.Add("long");

    public override void OnDoubleClick(bool leftControl) => Heard.Add("double");

    public override void OnDragStart() => Heard.Add("drag");

    public override void OnDragEnd() => Heard.Add("drop");

    protected override void OnReserved(StageObjectBase reservedBy) => Heard.Add("reserved");

    protected override void OnClearReserved(StageObjectBase? oldReserver) => Heard.Add("freed");
}
