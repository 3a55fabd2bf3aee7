namespace SlimeFarm.Game.Tests.Stage;

[Collection("Loop")]
public sealed class StageObjectClaimTests
{
    readonly TestFarm _farm = new();

    [Fact]
    public void OnlyOneHoldsAnObject()
    {
        var (thing, a, b) = (_farm.Create(), _farm.Create(), _farm.Create());

        Assert.True(thing.TryReserve(a));
        Assert.True(thing.TryReserve(a));
        Assert.False(thing.TryReserve(b));
        thing.ClearReserveSafe(b);
        Assert.Same(a, thing.ReservedBy);
        thing.ClearReserveSafe(a);
        Assert.False(thing.IsReserved);
        Assert.Equal(["reserved", "reserved"], thing.Heard);

        thing.TryReserve(b);
        thing.ClearReserve();
        Assert.Equal("freed", thing.Heard[^1]);
    }

    [Fact]
    public void OnlyTheHolderBecomesTheOwnerAndStaysIt()
    {
        var (thing, a, b) = (_farm.Create(), _farm.Create(), _farm.Create());
        Assert.False(thing.SetOwner(a));

        thing.TryReserve(a);
        Assert.False(thing.SetOwner(b));
        Assert.True(thing.SetOwner(a));
        thing.ClearReserve();

        Assert.Equal(a.InstanceID, thing.OwnerInstanceId);
    }
}
