namespace SlimeFarm.Game.Tests.Stage;

[Collection("Loop")]
public sealed class StageObjectRootTests
{
    readonly TestFarm _farm = new();

    [Fact]
    public void TheObjectComesWithTheNextFrameAsItWasSavedAndReserved()
    {
        var holder = _farm.Create();
        var root = _farm.Announce(at: new Vector2(1, 0));
        var drawn = root.InstanceID;
        root.Restore(new StagePropRestoreData { InstanceId = 77, ObjectName = "Bob", LocalPosition = new Vector2(2, 0) });
        root.SetReserver(holder);
        Assert.Null(root.ObjectBase);

        TestFarm.Step();

        var made = root.ObjectBase!;
        Assert.Equal((77, "Bob", new Vector2(2, 0)), (made.InstanceID, made.ObjectName, made.GetLocalPosition()));
        Assert.True(made.IsInstanceReady);
        Assert.Same(holder, made.ReservedBy);
        Assert.NotEqual(0, drawn);
        Assert.Equal(1, _farm.Ids.IssuedCount); // the holder's: the id that was drawn for nothing is free again
    }

    [Fact]
    public void ASuccessorKeepsTheIdOfTheOneItReplaces()
    {
        var old = _farm.Create();
        var next = _farm.Announce();
        next.Restore(new StagePropRestoreData { InstanceId = old.InstanceID });

        old.Despawn();
        Assert.Equal(1, _farm.Ids.IssuedCount);

        TestFarm.Step();
        next.ObjectBase!.Despawn();
        Assert.Equal(0, _farm.Ids.IssuedCount);
    }

    [Fact]
    public void OnlyIdsOfObjectsThatComeBackAreSaved()
    {
        _farm.Announce();
        _farm.Announce(new TestData { ShouldPersist = false });
        var (file, loaded) = (new SaveFile(), new StageObjectIDGen());

        _farm.Ids.SaveToFile(file);
        loaded.LoadToFile(file);

        Assert.Equal((2, 1), (_farm.Ids.IssuedCount, loaded.IssuedCount));
    }

    [Fact]
    public void ARecordWithoutTemplateLeavesARootThatCanBeRemoved()
    {
        Templates.Clear();
        var root = _farm.Announce();
        TestFarm.Step();
        Assert.True(root.IsCreationFailed);

        root.Despawn();

        Assert.False(root.IsAlive());
        Assert.Equal(0, _farm.Ids.IssuedCount);
    }

    [Fact]
    public void AnObjectTellsItsEndOnceAndHoldsNothingAnyMore()
    {
        var (holder, held) = (_farm.Create(), _farm.Create());
        held.TryReserve(holder);
        var ends = 0;
        holder.OnDespawnEvent += () => ends++;

        holder.Despawn();
        holder.Despawn();

        Assert.Equal(1, ends);
        Assert.False(holder.IsValid);
        Assert.False(held.IsReserved);
    }
}
