namespace SlimeFarm.Game.Tests.Stage;

[Collection("Loop")]
public sealed class PointerTests
{
    static readonly Vector2 Far = new(3, 2);

    readonly TestFarm _farm = new();
    readonly TestProp _thing;

    public PointerTests()
    {
        _thing = _farm.Create();
        _farm.Point(Vector2.Zero);
    }

    [Fact]
    public void OnlyTheTopmostThingHears()
    {
        var above = _farm.Create();
        TestFarm.Step();
        TestFarm.Button(true);

        Assert.Equal(["enter", "exit"], _thing.Heard);
        Assert.Equal(["enter", "down"], above.Heard);
    }

    [Fact]
    public void TwoQuickClicksMakeADoubleClickAndAThirdBeginsAnew()
    {
        for (var i = 0; i < 3; i++)
        {
            TestFarm.Button(true);
            TestFarm.Button(false);
        }
        Assert.Equal(["enter", "down", "up", "down", "up", "double", "down", "up"], _thing.Heard);
    }

    [Fact]
    public void AStillHandPressesLongEvenWhenTheStageStandsStill()
    {
        Clocks.Scaled.Scale = 0;
        TestFarm.Button(true);
        TestFarm.Step(0.25f);
        TestFarm.Step(0.25f);
        TestFarm.Button(false);

        Assert.Equal(["enter", "down", "long", "up"], _thing.Heard);
    }

    [Fact]
    public void ADragBelongsToTheThingThatWasPressed()
    {
        TestFarm.Button(true);
        _farm.Point(Far);
        TestFarm.Step(0.5f);
        TestFarm.Button(false);

        Assert.Equal(["enter", "down", "exit", "drag", "drop", "up"], _thing.Heard);
    }

    [Fact]
    public void BlockedClicksEndADrag()
    {
        TestFarm.Button(true);
        _farm.Point(Far);
        _farm.Cursor.BlockGlobalClick(true);
        TestFarm.Step();
        TestFarm.Button(false);

        Assert.Equal(["enter", "down", "exit", "drag", "drop"], _thing.Heard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatIsSwitchedOffUnderTheFingerHearsNoMoreOfThePress(bool keepsItsHitBox)
    {
        TestFarm.Button(true);
        _thing.Viewer.EnableCollider(keepsItsHitBox);
        _thing.Viewer.EnableMouseEvent(!keepsItsHitBox);
        TestFarm.Step(0.25f);
        _farm.Point(Far);
        TestFarm.Button(false);

        Assert.Equal(["enter", "down", "exit"], _thing.Heard);
    }

    [Fact]
    public void WhatTakesNoClicksCanStillBeHeld()
    {
        _thing.Viewer.Collider.Get<StageObjectMouseEventListener>()!.UseLeftClick = false;
        TestFarm.Button(true);
        TestFarm.Step(0.25f);
        _farm.Point(Far);
        TestFarm.Button(false);

        Assert.Equal(["enter", "long", "exit"], _thing.Heard);
    }

    [Fact]
    public void ALessonLetsThroughOnlyWhatItNames()
    {
        var heard = new List<TutorialEvent>();
        var (bus, gate) = (new TutorialEventBus(), new TutorialInputGate());
        bus.OnEvent += heard.Add;
        gate.SetMode(TutorialInputMode.AllowOnlyIds);
        gate.SetAllowedEventTypes([TutorialEventType.WorldClicked]);
        TutorialBusRouter.SetCurrent(bus);
        TutorialGateRouter.SetCurrent(gate);
        try
        {
            TestFarm.Button(true);
            TestFarm.Button(false);
            Assert.Equal(["enter", "down"], _thing.Heard);

            _thing.Object.Add(new TutorialWorldId("Thing"));
            TestFarm.Step(1);
            TestFarm.Button(true);
            TestFarm.Button(false);
            Assert.Equal(["enter", "down", "down", "up"], _thing.Heard);
            Assert.Equal([new TutorialEvent(TutorialEventType.WorldClicked, "Thing", _thing)], heard);

            Input.FeedPointer(Input.Pointer, inside: false);
            TestFarm.Step(1);
            Assert.Equal("exit", _thing.Heard[^1]); // though the lesson does not name leaving
        }
        finally
        {
            TutorialBusRouter.Clear();
            TutorialGateRouter.Clear();
        }
    }
}
