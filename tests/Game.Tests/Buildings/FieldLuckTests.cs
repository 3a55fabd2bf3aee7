using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>The offers of the day, and what a field's history earns.</summary>
[Collection("Loop")]
public sealed class FieldLuckTests
{
    const EItemType A = EItemType.Crop_Carrot;

    [Theory]
    [InlineData("abcdefghijabcd", 4)] // ten kinds, always changing
    [InlineData("aaaaaaaaaaaaaa", 2)] // a long run
    [InlineData("abcdaaaaaaaaaa", 3)] // four kinds and a long run
    [InlineData("abcdefghijabcdefghij", 1)] // not the seventh
    [InlineData("abcdefg", 1)] // too early
    public void PlantingWithAPlanPaysOff(string history, int multiple) =>
        Assert.Equal(multiple, GameStageLogic.CalculateBonusMultipleByCropHistory(
            new Data_FarmField { HistoryPlotType = [.. history.Select(crop => A + (crop - 'a'))] }));

    [Fact]
    public void WhatAFieldForgetsNeverCountsAgain()
    {
        var (field, diary) = (new Data_FarmField(), new Data_FarmField());
        Rng.Seed(1);
        for (var planting = 0; planting < 400; planting++)
        {
            var crop = new CropData { guid = "crop", ItemType = A + Rng.Shared.Range(0, planting % 90 < 30 ? 1 : 6) };
            field.SetCrop(crop, 1);
            diary.HistoryPlotType.Add(crop.ItemType);
            Assert.Equal(
                GameStageLogic.CalculateBonusMultipleByCropHistory(diary), GameStageLogic.CalculateBonusMultipleByCropHistory(field));
        }
        Assert.InRange(field.HistoryPlotType.Count, 1, 100);
    }

    [Fact]
    public void PoorOffersMakeABetterOneLikelierUntilItHasCome()
    {
        BuffData poor = new() { guid = "poor", title = "Poor" }, best = new() { guid = "best", title = "Best" };
        var plants = new PlantData
        {
            name = "Default", guid = "plants", WeightByTier = { [1] = 1, [4] = 0 },
            PlotBuffs = { [1] = new() { [poor] = 1 }, [4] = new() { [best] = 1 } },
            ProbabilityModifier = { [2] = 0, [3] = 0, [4] = 1_000_000 },
        };
        var (master, offer) = (new MasterData(new GameDatabase([poor, best, plants])), new Data_FarmFieldBuff());
        Rng.Seed(1);

        var days = Enumerable.Range(0, 4).Select(_ => offer.RefreshBuff(master, farmLevel: 4, forceTier: 0) ? offer.BuffId : "");

        Assert.Equal(["poor", "best", "poor", "best"], days.ToArray());
    }

    [Fact]
    public void AGapInTheTablesCostsOnlyTheOffer()
    {
        var plants = new PlantData { name = "Default", guid = "plants", WeightByTier = { [1] = 1 } };
        var offer = new Data_FarmFieldBuff();

        Assert.True(offer.RefreshBuff(new MasterData(new GameDatabase([plants])), farmLevel: 2, forceTier: 0));
        Assert.False(offer.IsValid());
    }

    [Fact]
    public void AFieldThatHarvestsItselfWhileTheFarmIsLoadedLosesNothing()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        Farms.WelcomeNewSlimes();
        Farms.AddGems(10_000);
        Farms.Buy(game.Player, "FarmField", 2);
        var field = farm.Data.Contents.Context.FarmFieldController.GetField(0)!;
        var crop = farm.Data.MasterData.CropData.DataList[0];
        farm.Presenter.StopTimer();
        field.SetCrop(crop, crop.PlotCount);
        field.GrowUp(1e6f, 1, true);
        field.AutomateRemains = 2;
        var due = field.GetGrowResult().Count + Farms.Find("Windmill").Inventory.GetItemCount(crop.GrowResult);

        Farms.ComeBack(game.Player);
        farm = Farms.Current;
        foreach (var hungry in farm.Data.Actors.GetAll().ToArray())
            hungry.Despawn();
        game.Player.Wait(4);

        field = farm.Data.Contents.Context.FarmFieldController.GetField(0)!;
        var lying = farm.Data.Props.GetPropsOfType<StagePropFood>().Count(food => food.FoodData.ItemType == crop.GrowResult);
        Assert.Equal(due, lying + Farms.Find("Windmill").Inventory.GetItemCount(crop.GrowResult));
        Assert.Equal((1, true, false), (field.AutomateRemains, field.IsActive(), field.IsDone));
        Assert.Empty(game.Player.Errors);
    }

    [Fact]
    public void AnOfferWaitsForItsCrop()
    {
        var buff = new BuffData { guid = "buff", title = "Buff", ContentModifiers = { ["Replot"] = 2 } };
        var wheat = new CropData { guid = "wheat", title = "Wheat" };
        var carrots = new CropData { guid = "carrot", title = "Carrot", RequiredBuildingLevel = { [EBuildingType.FarmHouse] = 9 } };
        var plants = new PlantData
        {
            name = "Default", guid = "plants", WeightByTier = { [1] = 1 }, PlotBuffs = { [1] = new() { [buff] = 1 } },
            ProbabilityModifier = { [2] = 1, [3] = 1, [4] = 1 },
        };
        var master = Services.Add(new MasterData(new GameDatabase([buff, wheat, carrots, plants])));
        var field = new Data_FarmField();
        Assert.False(field.TodayBuff.RefreshBuff(master, farmLevel: 1, forceTier: 0));
        while (!field.TodayBuff.IsValid())
            Assert.True(field.TodayBuff.RefreshBuff(master, farmLevel: 2, forceTier: 1));

        field.SetCrop(carrots, 4);
        Assert.Equal((true, null), (field.TodayBuff.IsValid(), field.CurrentBuffData));
        field.SetCrop(wheat, 4);
        Assert.Equal((false, buff, 2), (field.TodayBuff.IsValid(), field.CurrentBuffData, field.AutomateRemains));

        field.Clear();
        Assert.Equal(buff, field.CurrentBuffData);
        field.UseAutomateRemains();
        field.UseAutomateRemains();
        Assert.Null(field.CurrentBuffData);
    }
}
