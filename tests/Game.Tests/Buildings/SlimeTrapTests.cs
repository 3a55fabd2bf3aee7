/*
 * Drives a slime trap on a played farm from setting the bait to letting the guest out, and checks
 * the trap's record after each stretch of game time. The constructor builds the trap, calls into
 * the game go through PlayedFarm.Do, and PlayedFarm.Pass lets time run. After ComeBack the trap
 * has to be looked up again with Find, since Record goes by the instance held in _trap.
 */
using SlimeFarm.Game.Tests.Rules;
using static SlimeFarm.Data_BuildingSlimeTrap;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Traps with and without bait.</summary>
[Collection("Loop")]
public sealed class SlimeTrapTests
{
    readonly SlimeHouses _farm = new();
    StagePropBuilding _trap;

    public SlimeTrapTests() => _trap = _farm.Build(EBuildingType.SlimeTrap);

    /// <summary>
    /// Looked up anew at each read, so it follows _trap when a test assigns another building to it.
    /// </summary>
    Data_BuildingSlimeTrap Record => _farm.Contents.SlimeTrapController.GetInstanceData(_trap.InstanceID)!;

    [Theory]
    [InlineData(true, 240)]
    [InlineData(false, 1200)]
    public void ABaitedTrapWaitsThroughMovesAndLoads(bool hasFood, float attractTime)
    {
        PlayedFarm.Do(() => _trap.Get<StagePropBuilding_SlimeTrap>()!.SetFoodInTrap(hasFood ? SlimeHouses.Baguette : null, 0));
        PlayedFarm.Pass(5.1f);
        Assert.Equal((ETrapState.Trapped, 5, attractTime), (Record.State, Record.WaitDuration, Record.AttractTime));

        // The five seconds in storage must not count: the wait stands at 5 before and after them.
        PlayedFarm.Do(() => _trap.SetInstall(false));
        PlayedFarm.Pass(5);
        PlayedFarm.Do(() => _trap.SetInstall(true));
        Assert.Equal((ETrapState.Trapped, 5), (Record.State, Record.WaitDuration));

        _farm.ComeBack();
        _trap = _farm.Find(EBuildingType.SlimeTrap);
        PlayedFarm.Pass(3);
        // 5 seconds from before the load and 3 after it make 8; the range leaves room on both
        // sides.
        Assert.InRange(Record.WaitDuration, 6, 10);
        Assert.Equal(attractTime, Record.AttractTime);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGuestStaysUntilThePlayerOpens(bool isLoadedMeanwhile)
    {
        var before = _farm.Slimes.Count;
        // An unbaited trap attracts for 1200 seconds, so starting at 1199 leaves the guest just
        // one second away.
        PlayedFarm.Do(() => _trap.Get<StagePropBuilding_SlimeTrap>()!.SetFoodInTrap(null, 1199));
        PlayedFarm.Pass(1.1f);
        Assert.Equal((ETrapState.Captured, 1, 0), (Record.State, Record.Progress, Record.RemainTime));
        PlayedFarm.Do(() => Assert.False(_farm.Logic.TryFacilityInstall(_trap, false)));

        if (isLoadedMeanwhile)
            _farm.ComeBack();
        _trap = _farm.Find(EBuildingType.SlimeTrap);
        PlayedFarm.Do(_trap.OnMouseLeftUp);
        PlayedFarm.Pass(1);

        Assert.Equal((before + 1, ETrapState.Empty), (_farm.Slimes.Count, Record.State));
        Assert.Equal(Vector2.One, _trap.Viewer.VisualRoot.LocalScale); // it was opened while the lid still bounced
    }

    [Fact]
    public void TheBaitComesOutOfTheRestaurant()
    {
        var restaurant = _farm.Build(EBuildingType.Restaurant, x: -2);
        restaurant.Inventory.AddItem(EItemType.Food_Baguette, 1);
        PlayedFarm.Do(_trap.OnMouseLeftUp);

        PlayedFarm.Do(() => (Ui.Find("Baguette") as Pressable)!.Click());

        Assert.Equal((SlimeHouses.Baguette.guid, 0), (Record.FoodID, restaurant.Inventory.GetItemCount(EItemType.Food_Baguette)));
        Assert.Null(Ui.Find("Trap.NoBait"));
    }
}
