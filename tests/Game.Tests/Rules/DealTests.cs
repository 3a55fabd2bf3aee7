using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Rules;

/// <summary>Deals about which the player is asked: the farm lives on until he answers.</summary>
[Collection("Loop")]
public sealed class DealTests
{
    const int Plenty = 10_000_000;

    static GameStage Farm => Farms.Current;

    static GameItemInventory Purse => Farm.Data.Player.Context.Inventory;

    [Fact]
    public void WhoOrdersTwiceIsAskedAndPaysOnce()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 3);
        var master = Farm.Data.MasterData;
        var slime = Farm.Data.Actors.Slimes[0];
        var gone = slime.InstanceID;
        Farm.Logic.TrySlimeSell(slime, showEffect: false, saveInSlimeLeavedController: true);
        var dish = master.FoodData.DataList.First(food => food.PriceRecipe1 > 0
            && !Farm.Data.Contents.Context.RestaurantController.HasRecipe(food.ItemType));
        var view = master.StageBackgroundDataList.First(
            view => view.GemPrice > 0 && !Farm.Data.Player.Context.Background.IsPurchased(view));
        (string Name, Func<Task> Order)[] deals =
        [
            ("recall", () => Farm.Logic.SlimeRecall(gone)),
            ("recipe", () => Farm.Logic.TryRestaurantBuyRecipe(dish)),
            ("scenery", () => Farm.Logic.TryBackgroundBuy(view.guid)),
            ("bed", Farm.Logic.TryBungalowAddSlot),
        ];
        foreach (var (name, order) in deals)
        {
            Purse.SetItemCount(EItemType.Gem, Plenty);
            var orders = new[] { order(), order() };
            game.Player.Wait(0.5f);
            var asked = 0;
            for (; Services.Get<ManagerUI>().IsShow(EUIPanel.DialogBox) && asked < 3; asked++)
            {
                ((Pressable)Ui.Find("Ok")!).Click();
                game.Player.Wait(1);
            }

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
        FullFarm.Begin(game.Player, slimes: 3);
        var slime = Farm.Data.Actors.Slimes[0];
        Farm.Logic.TrySlimeSell(slime, showEffect: false, saveInSlimeLeavedController: true);
        Purse.SetItemCount(EItemType.Gem, Plenty);

        _ = Farm.Logic.SlimeRecall(slime.InstanceID);
        game.Player.Wait(0.5f);
        Farm.Data.Contents.Context.SlimeLeavedController.Remove(slime.InstanceID);
        ((Pressable)Ui.Find("Ok")!).Click();
        game.Player.Wait(1);

        Assert.Equal(Plenty, Purse.GetItemCount(EItemType.Gem));
        Assert.DoesNotContain(Farm.Data.Actors.Slimes, one => one.InstanceID == slime.InstanceID);
    }
}
