namespace SlimeFarm.Game.Tests.Stage;

[Collection("Loop")]
public sealed class StagePropBuildingTests
{
    readonly TestFarm _farm = new();

    [Fact]
    public void ABuildingInTheStoreIsSavedButNotTouched()
    {
        var building = Build();
        var clicks = 0;
        using var listening = WorldMessageBroker.Receive<StagePropMouseUp>().Subscribe(_ => clicks++);
        building.OnMouseLeftUp();
        building.SetInstall(false);
        building.OnMouseLeftUp();
        Assert.Equal(1, clicks);

        var saved = new StagePropRestoreData();
        building.GetDataForRestore(saved);
        building.Despawn();
        var installs = new List<bool>();
        var restored = Build(saved, b => b.OnInstalled += installs.Add);

        Assert.False(restored.IsInstalled || restored.Object.Active);
        Assert.Equal([false], installs);
        Assert.Equal(saved.InstanceId, restored.InstanceID);
    }

    [Fact]
    public void AClickOnAnyBuildingCountsUpToTheSameHeight()
    {
        var box = Build().Viewer.Collider;
        Assert.Equal((0.6f, 0.3f), (box.Size.Y, box.Offset.Y));
    }

    StagePropBuilding Build(StagePropRestoreData? saved = null, Action<StagePropBuilding>? made = null)
    {
        var data = new BuildingData { eBuildingType = EBuildingType.LogBench, title = "LogBench" };
        Templates.Register(data, new Template("Bench", thing =>
        {
            var building = thing.Add(new StagePropBuilding { Viewer = StageObjectSpriteViewer.Build(thing, null) });
            made?.Invoke(building);
        }));
        var root = _farm.Announce(data);
        if (saved != null)
            root.Restore(saved);
        TestFarm.Step();
        return (StagePropBuilding)root.ObjectBase!;
    }
}
