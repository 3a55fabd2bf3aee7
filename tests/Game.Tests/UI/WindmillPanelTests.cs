using SlimeFarm.Game.Tests.Buildings;
using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>Caring for all fields at once.</summary>
[Collection("Loop")]
public sealed class WindmillPanelTests
{
    readonly PlayedFarm _farm = new(static () => PlayedFarm.AddContent(
        [EBuildingType.FarmField, EBuildingType.FarmField, EBuildingType.FarmField, EBuildingType.SlimeLaboratory], FieldFarm.Carrots,
        NewResearch(ESlimeLabEffectType.FarmField_BulkManagement_Ploting),
        NewResearch(ESlimeLabEffectType.FarmField_BulkManagement_Watering),
        NewResearch(ESlimeLabEffectType.FarmField_BulkManagement_Havesting)));

    [Fact]
    public void AllFieldsGetAtOnceWhatTheLaboratoryKnowsHowToDo()
    {
        var contents = _farm.Stage.Data.Contents.Context;
        var fields = _farm.Stage.Data.Props.GetPropsOfType<StagePropBuilding>()
            .Where(static building => building.BuildingType == EBuildingType.FarmField)
            .Select(building => contents.FarmFieldController.GetOrAddInstanceData(building.InstanceID)!).ToArray();
        var (dry, ripe) = (fields[0], fields[1]); // the third is empty
        dry.SetCrop(FieldFarm.Carrots, 4);
        ripe.SetCrop(FieldFarm.Carrots, 4);
        ripe.Progress = [1, 1, 1, 1]; // without ever having been watered

        using var loop = FrameLoop.Enter();
        WorldMessageBroker.Publish(new StagePropMouseUp(_farm.Find(EBuildingType.Windmill)));
        PlayedFarm.Pass(0.5f);
        Assert.Null(Ui.Find("WaterAll"));

        var laboratory = contents.SlimeLaboratoryController.GetOrAddInstanceData(_farm.Find(EBuildingType.SlimeLaboratory).InstanceID)!;
        laboratory.GetOrAddLaboratoryItem(ESlimeLabEffectType.FarmField_BulkManagement_Watering).Level = 1;
        PlayedFarm.Pass(1.5f);
        Assert.Equal((false, true, false), (IsEnabled("PlantAll"), IsEnabled("WaterAll"), IsEnabled("HarvestAll")));
        PlayedFarm.Click("WaterAll");
        Assert.Equal((true, false), (dry.IsWatered, IsEnabled("WaterAll")));

        laboratory.GetOrAddLaboratoryItem(ESlimeLabEffectType.FarmField_BulkManagement_Havesting).Level = 1;
        PlayedFarm.Pass(1.5f);
        PlayedFarm.Click("HarvestAll");
        Assert.True(ripe.IsEmpty());

        laboratory.GetOrAddLaboratoryItem(ESlimeLabEffectType.FarmField_BulkManagement_Ploting).Level = 1;
        PlayedFarm.Pass(1.5f);
        PlayedFarm.Click("PlantAll");
        PlayedFarm.Pass(0.5f);
        var price = Ui.Find<UIFarmFieldSelectCropItem>()!.EnumerateAll().OfType<Price>().Single();
        Assert.Equal($"{2 * FieldFarm.Carrots.GetPricePurhcaseByGem()}", price.EnumerateAll().OfType<Text>().Single().Value);
    }

    static bool IsEnabled(string name) => Ui.Find(name)!.IsEnabled;

    static SlimeLaboratoryData NewResearch(ESlimeLabEffectType type) => new()
    {
        guid = type.ToString(), EffectType = type, ValuePerLevel = { [0] = new(), [1] = new() { EffectValue = 1 } },
    };
}
