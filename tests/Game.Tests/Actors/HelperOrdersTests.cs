using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Actors;

[Collection("Loop")]
public sealed class HelperOrdersTests
{
    [Fact]
    public void The_dog_does_what_its_house_says_and_everything_without_one()
    {
        using var game = new WholeGame();
        game.BeginFarm();
        Farms.AddGems(100000);
        Farms.Buy(game.Player, "HappyHouse", 2.3f);
        Farms.Current.Logic.CreateHappy(1).Forget("Hiring");
        game.Player.Wait(2);
        var (dog, house) = (Farms.Current.Logic.GetDog("Happy")!, Farms.Find("HappyHouse"));
        var orders = Farms.Current.Data.Contents.Context.HappyHouseController.GetInstanceData(house.InstanceID)!;
        var all = PlansOf(dog);

        orders.SetIsAutoCollectCrops(true);
        orders.SetIsAutoCollectMarketGoods(true);
        Assert.Equal(["Happy_CollectMarketGoods", "Happy_Sleep", "IdleLookAround"], PlansOf(dog));
        orders.Clear();
        Assert.Equal(["Happy_Sleep", "IdleLookAround"], PlansOf(dog));

        house.SetInstall(false);
        game.Player.Wait(2);
        Assert.Contains("Happy_CollectGem", all);
        Assert.Equal(all, PlansOf(dog));
    }

    [Theory]
    [InlineData(EBehaviorType.Work, true, false)]
    [InlineData(EBehaviorType.Idle, false, false)]
    [InlineData(EBehaviorType.Happy_ServeFoodCrops, false, true)]
    public void The_chore_of_an_old_save_is_kept(EBehaviorType chore, bool anything, bool serves)
    {
        var file = new SaveFile();
        file.Set("old", new Dictionary<string, EBehaviorType> { ["Chore"] = chore });
        file.Set("new", file.Get<Data_BuildingHappyHouse>("old"));
        var again = file.Get<Data_BuildingHappyHouse>("new");

        Assert.Equal((anything, serves), (again.IsAutoAnything, again.IsAutoDistributeCrops));
    }

    static string[] PlansOf(StageActorBase actor)
    {
        var saved = new StageActorRestoreData();
        actor.BehaviorAI.GetDataForRestore(saved);
        return [.. saved.BehaviorAI_Plans.SelectMany(static plan => plan.Keys)];
    }
}
