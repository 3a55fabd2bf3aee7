using SlimeFarm.Game.Tests.Stage;

namespace SlimeFarm.Game.Tests.State;

[Collection("Loop")]
public sealed class PropRegistryTests
{
    readonly TestFarm _farm = new();

    GameStageDataProps Props => _farm.Data.Props;

    [Fact]
    public void PropsAreFiledUnderTheirExactClass()
    {
        var prop = _farm.Create();

        Assert.Equal([prop], Props.GetPropsOfType<TestProp>());
        Assert.Empty(Props.GetPropsOfType<StagePropBase>());
        Assert.True(Props.TryGet<TestProp>(prop.InstanceID, out _));

        prop.Despawn();
        Assert.Empty(Props.GetAll());
    }

    [Fact]
    public void TheNearestIsTheOldestOfEquallyNearOnes()
    {
        var first = _farm.Create(new Vector2(1, 0));
        _farm.Create(new Vector2(-1, 0));
        var near = _farm.Create(new Vector2(0.5f, 0));

        Assert.Same(near, Props.FindNearest<TestProp>(Vector2.Zero));
        Assert.Same(first, Props.FindNearest<TestProp>(Vector2.Zero, prop => prop != near));
        Assert.Same(near, Props.FindNearestInteractable<TestProp>(Vector2.Zero));
        Assert.Null(Props.FindNearestInteractable<TestProp>(Vector2.Zero, prop => prop != near)); // beyond its reach of 0.55
    }

    [Fact]
    public void ASuccessorTakesThePlaceOfTheOneWithItsId()
    {
        var old = _farm.Create();
        var root = _farm.Announce();
        root.Restore(new StagePropRestoreData { InstanceId = old.InstanceID, Renderer_localScale = Vector2.One });
        TestFarm.Step();

        Assert.Equal([root.ObjectBase!], Props.GetAll());
    }

    [Fact]
    public void OnePropThatFailsDoesNotStopTheOthers()
    {
        Templates.Register<LivingData>(_ => new Template(
            "Living", thing => thing.Add(new LivingProp { Viewer = StageObjectSpriteViewer.Build(thing, null) })));
        var (failing, living) = (CreateLiving(), CreateLiving());
        failing.Living = () =>
        {
            living.Despawn();
            throw new InvalidOperationException();
        };
        var seconds = 0;
        living.Living = () => seconds++;
        Props.RegisterTimeEvent();
        Props.RegisterTimeEvent();

        TestFarm.Step(1);
        TestFarm.Step(1);

        Assert.Equal(1, seconds); // removed within the first second, it still lived through that one
    }

    [Fact]
    public void AfterALoadNothingBelongsToSomebodyWhoIsGone()
    {
        var owner = _farm.Create();
        var (owned, lost, flying) = (Restored(owner.InstanceID, 0), Restored(12345, 0), Restored(owner.InstanceID, Yard.Terrace + 1));

        Props.ValidateAllPropState(_farm.Data.Actors);

        Assert.Equal((owner.InstanceID, 0, 0), (owned.OwnerInstanceId, lost.OwnerInstanceId, flying.OwnerInstanceId));
    }

    LivingProp CreateLiving()
    {
        var root = _farm.Announce(new LivingData());
        TestFarm.Step();
        return (LivingProp)root.ObjectBase!;
    }

    StageObjectBase Restored(int owner, float height)
    {
        var root = _farm.Announce();
        root.Restore(new StagePropRestoreData
        {
            InstanceId = _farm.Ids.GetNextId(0),
            OwnerInstanceId = owner,
            LocalPosition = new Vector2(0, height),
            Renderer_localScale = Vector2.One,
        });
        TestFarm.Step();
        return root.ObjectBase!;
    }

    sealed class LivingData : StagePropData;

    sealed class LivingProp : StagePropBase
    {
        public Action Living { get; set; } = static () => { };

        public override void OnTickSec_ForSlowUpdate(float deltaTime) => Living();
    }
}
