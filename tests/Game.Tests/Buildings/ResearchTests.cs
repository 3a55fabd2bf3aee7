using SlimeFarm.Playtest;
using static SlimeFarm.ESlimeLabEffectType;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>A research costs thousands of gems: each must do something.</summary>
[Collection("Loop")]
public sealed class ResearchTests
{
    static GameStage Farm => Farms.Current;

    static GameStageDataContent Contents => Farm.Data.Contents.Context;

    [Fact]
    public void EveryResearchIsWorthItsGems()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        Farm.Data.Player.Context.InGameTime.DayProgress01 = 0.1f; // the kitchen rests at night
        var slime = Farm.Data.Actors.Slimes[0];
        var gains = new Dictionary<ESlimeLabEffectType, Func<float>>
        {
            [Economy_GemGeneration] = () => slime.GetProduceGemAmountPerSecond(1),
            [Economy_GemCapacityUp] = () => slime.GetMaxGemCount(),
            [Economy_SlimeSellPrice] = () => slime.GetPriceSellByGem(),
            [Restaurant_MultiCooking] = static () => Contents.RestaurantController.GetMaxCookingSlot(),
            [Restaurant_CookingSpeedUp] = static () => Cook(seconds: 1).Progress,
            [Restaurant_LuckyDubbleProduce] = static () => CountNew("Restaurant", static () => Cook(seconds: 1000)),
            [UnlockFunction_CropsStandCallOtherTrader] = () => ShowsMerchants(game.Player),
            [GreenHouse_CropGrowthSpeedUp] = static () => CountNew("GreenHouse", static () => Grow(seconds: 600)),
            [GreenHouse_LuckyDubbleProduce] = static () => CountNew("GreenHouse", static () => Grow(seconds: 600)),
            [GreenHouse_CropStorageCapacityUp] = static () => CountNew("GreenHouse", static () => Grow(seconds: 10000)),
            [FarmField_BulkManagement_Ploting] = () => Offers(game.Player, "PlantAll"),
            [FarmField_BulkManagement_Watering] = () => Offers(game.Player, "WaterAll"),
            [FarmField_BulkManagement_Havesting] = () => Offers(game.Player, "HarvestAll"),
        };
        var laboratory = Contents.SlimeLaboratoryController.GetOrAddInstanceData(Farms.Find("SlimeLaboratory").InstanceID)!;

        using var loop = FrameLoop.Enter();
        foreach (var research in Services.Get<MasterData>().Database.GetDataList<SlimeLaboratoryData>())
        {
            var kind = research.EffectType;
            Assert.True(gains.TryGetValue(kind, out var gain), $"{nameof(ResearchTests)} has no line that says what {kind} gives");
            var item = laboratory.GetOrAddLaboratoryItem(kind);
            var before = gain();
            item.Level = research.ValuePerLevel.Keys.Max();
            Assert.True(gain() > before, $"{kind} does nothing");
            item.Level = 0;
        }
    }

    /// <summary>Bakes one bread, as far as it comes.</summary>
    static CookingSlot Cook(int seconds)
    {
        var bread = Farm.Data.MasterData.FoodData.GetFood(EItemType.Food_Baguette)!;
        foreach (var (type, count) in bread.CookingIngredients)
            Farms.Find("Windmill").Inventory.AddItem(type, count);
        Farm.Logic.TryRestaurantStartCooking(bread, 1);
        var order = Contents.RestaurantController.GetInstanceData(Farms.Find("Restaurant").InstanceID)!.CookingSlotsList[^1];
        Pass(Contents.RestaurantController, seconds);
        Farm.Logic.TryRestaurantCancelCooking(order);
        return order;
    }

    static void Grow(int seconds)
    {
        Contents.GreenHouseController.SetCropFoodData(Farms.Find("GreenHouse").InstanceID, Farm.Data.MasterData.CropData.DataList[0]);
        Pass(Contents.GreenHouseController, seconds);
    }

    static void Pass(Data_ControllerBase controller, int seconds)
    {
        for (var i = 0; i < seconds; i++)
            controller.OnTickSec_ForSlowUpdate(1);
    }

    static int CountNew(string building, Action make)
    {
        var stock = Farms.Find(building).Inventory;
        stock.Initialize(new Dictionary<EItemType, int>());
        make();
        return stock.GetTotalCount();
    }

    static int ShowsMerchants(Player player)
    {
        Farm.UI.ShowCropsStand(Farms.Find("CropsStand"));
        player.Wait(0.5f);
        ((Pressable)Ui.Find("CallMerchant")!).Click();
        Services.Get<ManagerUI>().TryGetView<UIPanelBuildingCropsStandView>(EUIPanel.BuildingCropsStand, out var page);
        var isShown = page!.ShowsTraders;
        page.HideImmediately();
        return isShown ? 1 : 0;
    }

    /// <summary>Whether the windmill has a button for all fields.</summary>
    static int Offers(Player player, string button)
    {
        Farm.UI.ShowWindmill(Farms.Find("Windmill"));
        player.Wait(0.5f);
        var isOffered = Ui.Find(button) != null;
        Farm.UI.ManagerUI.HideAll(EUIPanel.WorldHUD);
        return isOffered ? 1 : 0;
    }
}
