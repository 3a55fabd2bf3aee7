/*
 * Checks in a whole running game that dogs and the cleaning robot follow the orders kept by their
 * buildings. Orders belong to a building's instance data, found by its InstanceID, and they decide
 * which plans the helper's mind holds. Tests buy the building, hire the helper, let the player
 * wait until it has arrived, then change orders and compare plans or gems.
 */
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Actors;

[Collection("Loop")]
public sealed class HelperOrdersTests
{
    [Fact]
    public void TheDogDoesWhatItsHouseSaysAndEverythingWithoutOne()
    {
        using var game = new WholeGame();
        game.BeginFarm();
        Farms.AddGems(100000);
        Farms.Buy(game.Player, "HappyHouse", 2.3f);
        Farms.Current.Logic.CreateHappy(1).Forget("Hiring");
        game.Player.Wait(2);
        var (dog, house) = (Farms.Current.Logic.GetDog("Happy")!, Farms.Find("HappyHouse"));
        var orders = Farms.Current.Data.Contents.Context.HappyHouseController.GetInstanceData(house.InstanceID)!;
        // Taken before any order is given: a new house lets the dog do everything, which is also
        // what it must return to once the house is put away.
        var all = PlansOf(dog);

        orders.SetIsAutoCollectCrops(true);
        // This order replaces the one for crops, so only the plan for market goods is left beside
        // sleeping and idling.
        orders.SetIsAutoCollectMarketGoods(true);
        Assert.Equal(["Happy_CollectMarketGoods", "Happy_Sleep", "IdleLookAround"], PlansOf(dog));
        orders.Clear();
        Assert.Equal(["Happy_Sleep", "IdleLookAround"], PlansOf(dog));

        house.SetInstall(false);
        game.Player.Wait(2);
        Assert.Contains("Happy_CollectGem", all);
        Assert.Equal(all, PlansOf(dog));
    }

    [Fact]
    public void HappyBringsHisFriendWhereTheDogsHaveAHouse()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        farm.Logic.CreateHappy(2).Forget("Hiring");
        game.Player.Wait(3);
        // Without a house Happy comes alone, even after a long wait.
        Assert.Null(farm.Logic.GetDog("Buddy"));

        Farms.AddGems(1000);
        Farms.Buy(game.Player, "HappyHouse", 2.3f);
        game.Player.Wait(3);
        farm.Logic.CreateHappy(1).Forget("Hiring");
        game.Player.Wait(1);

        var (happy, buddy) = (farm.Logic.GetDog("Happy")!, farm.Logic.GetDog("Buddy")!);
        // Buddy arrives later but stays as long as Happy, whose time the second invitation has
        // extended.
        Assert.InRange(buddy.RemainLifeTime, happy.RemainLifeTime - 2, happy.RemainLifeTime + 2);
        // One building keeps separate orders for each dog under the same InstanceID, so clearing
        // Buddy's leaves Happy's plans alone.
        farm.Data.Contents.Context.BuddyHouseController.GetInstanceData(Farms.Find("HappyHouse").InstanceID)!.Clear();
        Assert.Equal(["Happy_Sleep", "IdleLookAround"], PlansOf(buddy));
        Assert.Contains("Happy_CollectGem", PlansOf(happy));
    }

    [Fact]
    public void ARobotThatIsSwitchedOffLeavesThePilesAndBringsHomeWhatItHas()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        Farms.AddGems(100000);
        Farms.Buy(game.Player, "RobotCleaner", 2.3f);
        FullFarm.Litter(game.Player, 8);
        farm.Logic.CreateRobotCleaner(1).Forget("Hiring");
        Assert.True(game.Player.WaitUntil(() => farm.Logic.GetRobotCleaner("RobotCleaner")?.Inventory.GetItemCount(EItemType.Gem) > 0, 60));
        var (robot, purse) = (farm.Logic.GetRobotCleaner("RobotCleaner")!, farm.Data.Player.Context.Inventory);
        // What the robot already carries is owed to the player; nothing more may be added after it
        // is switched off.
        var due = purse.GetItemCount(EItemType.Gem) + robot.Inventory.GetItemCount(EItemType.Gem);
        // The array keeps hold of these very piles, so one that is swept up later shows as no
        // longer valid.
        var piles = farm.Data.Props.GetPropsOfType<StagePropETC_Gem>().ToArray();

        farm.Data.Contents.Context.RobotCleanerController.GetInstanceData(Farms.Find("RobotCleaner").InstanceID)!.SetIsTurnOn(false);
        game.Player.Wait(30);

        Assert.Equal(due, purse.GetItemCount(EItemType.Gem));
        // Assert.All passes on an empty list, so there must be piles for the next check to mean
        // anything.
        Assert.NotEmpty(piles);
        Assert.All(piles, static pile => Assert.True(pile is { IsValid: true, IsReserved: false }));
    }

    [Theory]
    [InlineData(EBehaviorType.Work, true, false)]
    [InlineData(EBehaviorType.Idle, false, false)]
    [InlineData(EBehaviorType.Happy_ServeFoodCrops, false, true)]
    public void TheChoreOfAnOldSaveIsKept(EBehaviorType chore, bool anything, bool serves)
    {
        // The old form held a single chore. Reading it as the present type converts it, and saving
        // and reading once more shows that the converted orders last.
        var file = new SaveFile();
        file.Set("old", new Dictionary<string, EBehaviorType> { ["Chore"] = chore });
        file.Set("new", file.Get<Data_BuildingHappyHouse>("old"));
        var again = file.Get<Data_BuildingHappyHouse>("new");

        Assert.Equal((anything, serves), (again.IsAutoAnything, again.IsAutoDistributeCrops));
    }

    /// <summary>
    /// Reads the plan names out of the data the mind would save, in the order in which they are
    /// stored there.
    /// </summary>
    static string[] PlansOf(StageActorBase actor)
    {
        var saved = new StageActorRestoreData();
        actor.BehaviorAI.GetDataForRestore(saved);
        return [.. saved.BehaviorAI_Plans.SelectMany(static plan => plan.Keys)];
    }
}
