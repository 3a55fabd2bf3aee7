using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Rules;

/// <summary>Deals about which the player is asked: the farm lives on until he answers.</summary>
[Collection("Loop")]
public sealed class DealTests
{
    const int Plenty = 10_000_000;

    static GameStage Farm => Farms.Current;

    static GameItemInventory Purse => Farm.Data.Player.Context.Inventory;

    static GameStageDataContent Contents => Farm.Data.Contents.Context;

    static Data_BuildingSlimeBungalow Bungalow =>
        Contents.SlimeBungalowController.GetOrAddInstanceData(Farms.Find("SlimeBungalow").InstanceID)!;

    [Fact]
    public void WhoOrdersTwiceIsAskedAndPaysOnce()
    {
        using var game = new WholeGame();
        var gone = BeginWithoutOne(game);
        foreach (var (name, order, _) in Deals(gone))
        {
            Purse.SetItemCount(EItemType.Gem, Plenty);
            var orders = new[] { order(), order() };
            game.Player.Wait(0.5f);
            var asked = 0;
            for (; Services.Get<ManagerUI>().IsShow(EUIPanel.DialogBox) && asked < 3; asked++)
                Agree(game);

            Assert.True(orders.All(static one => one.IsCompletedSuccessfully), name);
            Assert.Equal((name, 1), (name, asked));
            Assert.True(Purse.GetItemCount(EItemType.Gem) < Plenty, name);
        }
        Assert.Single(Farm.Data.Actors.Slimes, one => one.InstanceID == gone);
    }

    [Fact]
    public void WhatHasChangedBeforeTheAnswerIsNotPaid()
    {
        using var game = new WholeGame();
        var gone = BeginWithoutOne(game);
        foreach (var (name, order, overtake) in Deals(gone))
        {
            Purse.SetItemCount(EItemType.Gem, Plenty);
            _ = order();
            game.Player.Wait(0.5f);
            overtake();
            Agree(game);

            Assert.Equal((name, Plenty), (name, Purse.GetItemCount(EItemType.Gem)));
        }
        Assert.DoesNotContain(Farm.Data.Actors.Slimes, one => one.InstanceID == gone);
    }

    [Fact]
    public void AnOpenPageOffersTheNextBedForItsOwnPrice()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 3);
        Farm.UI.ShowSlimeBungalow(Farms.Find("SlimeBungalow"));
        game.Player.Wait(0.5f);
        foreach (var button in (string[])["Bungalow.Resting", "BuySeat", "Ok"])
        {
            ((Pressable)Ui.Find(button)!).Click();
            game.Player.Wait(0.5f);
        }

        Assert.Equal(Farm.Logic.GetNextSlimeBungalowSeatCost(Bungalow), ((SlimeSeatCell)Ui.Find("BuySeat")!).ItemData!.BuySlotCost);
    }

    /// <summary>Whatever is asked about before it is paid: how it is ordered, and what may happen before the answer.</summary>
    static (string Name, Func<Task> Order, Action Overtake)[] Deals(int gone)
    {
        var master = Farm.Data.MasterData;
        var dish = master.FoodData.DataList.First(
            static food => food.PriceRecipe1 > 0 && !Contents.RestaurantController.HasRecipe(food.ItemType));
        var sceneries = Farm.Data.Player.Context.Background;
        var view = master.StageBackgroundDataList.First(view => view.GemPrice > 0 && !sceneries.IsPurchased(view));
        var stand = Contents.MarketBuildingController.GetOrAddInstanceData(Farms.Find("CropsStand").InstanceID)!;
        var merchant = master.Database.GetDataList<MarketData>().First(
            other => other.CallGemCost > 0 && other.Type != stand.CurrentMarketType);
        return
        [
            ("recall", () => Farm.Logic.SlimeRecall(gone), () => Contents.SlimeLeavedController.Remove(gone)),
            ("recipe", () => Farm.Logic.TryRestaurantBuyRecipe(dish), () => Contents.RestaurantController.AddRecipe(dish.ItemType)),
            ("scenery", () => Farm.Logic.TryBackgroundBuy(view.guid), () => sceneries.AddToPurchasedList(view.guid)),
            ("bed", Farm.Logic.TryBungalowAddSlot, Bungalow.AddNewSeat),
            ("merchant", () => Farm.Logic.TryCropsStandCallOtherTrader(merchant), () => stand.ChangeType(merchant.Type)),
        ];
    }

    /// <summary>A slime has been sold and may be called back.</summary>
    static int BeginWithoutOne(WholeGame game)
    {
        FullFarm.Begin(game.Player, slimes: 3);
        var slime = Farm.Data.Actors.Slimes[0];
        Farm.Logic.TrySlimeSell(slime, showEffect: false, saveInSlimeLeavedController: true);
        return slime.InstanceID;
    }

    static void Agree(WholeGame game)
    {
        ((Pressable)Ui.Find("Ok")!).Click();
        game.Player.Wait(1);
    }
}
