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
