using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Buying, placing, moving, storing and levelling up.</summary>
[Collection("Loop")]
public sealed class FacilityTests
{
    readonly FieldFarm _farm = new();

    [Theory]
    [InlineData(0.5f, true)] // side by side with the first one
    [InlineData(0.49f, false)]
    [InlineData(2.25f, true)] // up to the edge of the ground
    [InlineData(2.26f, false)]
    public void ABuildingNeedsRoom(float x, bool isFree)
    {
        _farm.Buy(FieldFarm.Bench, 0);
        Assert.Equal(isFree, !_farm.Logic.IsCollidingWithOtherBuildings(FieldFarm.Bench, new Vector2(x, 0)));
    }

    [Fact]
    public void WhoCannotBuildThereTriesAgainAndWhoCannotPayStops()
    {
        _farm.Buy(FieldFarm.Bench, 0);
        Assert.False(Try(0.1f));
        _farm.Player.Inventory.SetItemCount(EItemType.Gem, 99);
        Assert.True(Try(1));
        Assert.Equal((99, 1), (_farm.Gems, _farm.Props.GetBuildingCount(EBuildingType.Library)));

        _farm.Player.Inventory.SetItemCount(EItemType.Gem, 500);
        Assert.True(Try(1));
        Assert.False(Try(2)); // two are enough
        Assert.Equal((400, 2), (_farm.Gems, _farm.Props.GetBuildingCount(EBuildingType.Library)));
    }

    [Fact]
    public void EveryFieldCostsMoreAndASmallFarmHasRoomForThree()
    {
        float[] places = [-2, -1, 1];
        foreach (var x in places)
            _farm.Buy(FieldFarm.Field, x);
        Assert.Equal(1000 - 60 - 120 - 350, _farm.Gems);
        Assert.False(PlayedFarm.Finish(() => _farm.Logic.TryPurchaseFacility(FieldFarm.Field, new Vector2(2, 0))));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AMoveThatIsGivenUpOrSavedChangesNothing(bool isInstalled)
    {
        var bench = _farm.Buy(FieldFarm.Bench, 0);
        bench.SetInstall(isInstalled);

        PlayedFarm.Do(() => _farm.Logic.PreviewFacilityMoving(bench));
        Assert.False(bench.IsInstalled);
        var saved = new StagePropRestoreData();
        bench.GetDataForRestore(saved);
        Assert.Equal(isInstalled, ((StagePropBuilding.PropInstanceProperties)saved.Payload!).Installed);
        PlayedFarm.Do(_farm.Logic.TryCancelWork);

        Assert.Equal((isInstalled, 0), (bench.IsInstalled, bench.GetLocalPosition().X));
    }

    [Fact]
    public void ABuildingInUseStaysWhereItIs()
    {
        var bench = _farm.Buy(FieldFarm.Bench, 0);
        bench.Object.Add<Busy>();
        PlayedFarm.Do(() => Assert.False(_farm.Logic.TryFacilityInstall(bench, false)));
        Assert.True(bench.IsInstalled);
    }

    [Fact]
    public void AStoredBuildingIsSetBackWhereItStood()
    {
        var bench = _farm.Buy(FieldFarm.Bench, 1);
        foreach (var installed in (bool[])[false, true])
        {
            PlayedFarm.Do(() => Assert.True(_farm.Logic.TryFacilityInstall(EBuildingType.Library, installed)));
            Assert.Equal(installed, bench.IsInstalled);
            Assert.Equal(installed, _farm.Logic.IsCollidingWithOtherBuildings(FieldFarm.Bench, Vector2.UnitX));
        }
    }

    [Fact]
    public void OnlyTheNearestNeighbourCountsAsConnected()
    {
        var bench = _farm.Buy(FieldFarm.Bench, 1);
        _farm.Buy(FieldFarm.Bench, 0.4f);
        Assert.Equal((false, true), (IsConnected(0.05f), IsConnected(0.15f)));

        _farm.Buy(FieldFarm.Field, 1.58f);
        Assert.False(IsConnected(0.15f));

        bool IsConnected(float margin) => _farm.Logic.IsConnectedWithBuildingRect(bench, EBuildingType.Library, margin);
    }

    [Fact]
    public void ALargerBuildingRemembersWhatTheOldOneKnew()
    {
        var bench = _farm.Buy(FieldFarm.Bench, 1);
        bench.ObjectName = "Old oak";

        Task<bool> levelUp = null!;
        PlayedFarm.Do(() => { levelUp = _farm.Logic.TryFacilityLevelUp(bench); });
        Press("LevelUp");
        Press("Ok");
        PlayedFarm.PassUntil(() => levelUp.IsCompleted);

        Assert.True(_farm.Props.TryGet(bench.InstanceID, out var larger));
        Assert.Equal((2, "Old oak", Vector2.One), (larger.BuildingData.BuildingLevel, larger.ObjectName, larger.Transform.LocalScale));
        Assert.Equal((600, 1), (_farm.Gems, _farm.Props.GetBuildingCount(EBuildingType.Library)));
    }

    static void Press(string button)
    {
        PlayedFarm.PassUntil(() => Ui.Find(button) != null);
        PlayedFarm.Do(((Pressable)Ui.Find(button)!).Click);
    }

    bool Try(float x) => PlayedFarm.Finish(() => _farm.Logic.TryPurchaseFacility(FieldFarm.Bench, new Vector2(x, 0)));

    sealed class Busy : Component, IStorageValidatable
    {
        public bool CanBeStored(out string reason)
        {
            reason = "Somebody sits here.";
            return false;
        }
    }
}
