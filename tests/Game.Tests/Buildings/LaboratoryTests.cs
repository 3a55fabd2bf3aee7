using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Researches, and who makes use of them.</summary>
[Collection("Loop")]
public sealed class LaboratoryTests
{
    static readonly CropData Carrots = new()
    {
        guid = "carrots", GrowRatePerSecondInGreenHouse = 0.1f, GrowResult = EItemType.Food_Carrot,
    };

    readonly PlayedFarm _farm = new(AddContent);

    Data_BuildingSlimeLaboratory Laboratory => _farm.Stage.Data.Contents.Context.SlimeLaboratoryController
        .GetOrAddInstanceData(_farm.Find(EBuildingType.SlimeLaboratory).InstanceID)!;

    [Fact]
    public void AResearchIsPaidStepByStepAndOutlivesALoad()
    {
        var research = Laboratory.GetOrAddLaboratoryItem(ESlimeLabEffectType.GreenHouse_CropGrowthSpeedUp);
        Assert.Equal((0f, 0.5f, 60), (research.EffectValue, research.NextEffectValue, research.PriceForLevelup));

        Raise(research);
        Assert.Equal((1, 40, 25), (research.Level, Gems, Progress));
        Raise(research); // 70 gems are too many
        Assert.Equal((1, 40), (research.Level, Gems));

        _farm.ComeBack();
        _farm.Player.Inventory.AddItem(EItemType.Gem, 100);
        research = Laboratory.GetOrAddLaboratoryItem(ESlimeLabEffectType.GreenHouse_CropGrowthSpeedUp);
        Raise(research);
        Assert.Equal((2, 70, 50), (research.Level, Gems, Progress));
        Raise(research);
        Assert.Equal((2, 70, false, 1f), (research.Level, Gems, research.IsLevelUpAvailable, research.NextEffectValue));
    }

    [Fact]
    public void AGreenHouseIsAsQuickAndAsLargeAsResearchMakesIt()
    {
        var house = _farm.Find(EBuildingType.GreenHouse);
        var controller = _farm.Stage.Data.Contents.Context.GreenHouseController;
        Laboratory.GetOrAddLaboratoryItem(ESlimeLabEffectType.GreenHouse_CropGrowthSpeedUp).Level = 2;
        PlayedFarm.Do(() =>
        {
            controller.SetCropFoodData(house.InstanceID, Carrots);
            for (var i = 0; i < 10; i++)
                controller.OnTickSec_ForSlowUpdate(1);
            Assert.Equal(2, house.Inventory.GetItemCount(EItemType.Food_Carrot));
            for (var i = 0; i < 50; i++)
                controller.OnTickSec_ForSlowUpdate(1);
        });
        Assert.Equal(3, house.Inventory.GetItemCount(EItemType.Food_Carrot));
    }

    int Gems => _farm.Player.Inventory.GetItemCount(EItemType.Gem);

    int Progress => (int)_farm.Player.Statistics.Get(EStatisticsType.TotalResearchProgress);

    static void AddContent()
    {
        var speed = new SlimeLaboratoryData
        {
            guid = "speed up", EffectType = ESlimeLabEffectType.GreenHouse_CropGrowthSpeedUp,
            ValuePerLevel =
            {
                [0] = new(), [1] = new() { EffectValue = 0.5f, GemPrice = 60 }, [2] = new() { EffectValue = 1, GemPrice = 70 },
            },
        };
        var room = new SlimeLaboratoryData
        {
            guid = "room", EffectType = ESlimeLabEffectType.GreenHouse_CropStorageCapacityUp,
            ValuePerLevel = { [0] = new() { EffectValue = 3.9f }, [2] = new() { EffectValue = 10 } },
        };
        PlayedFarm.AddContent([EBuildingType.GreenHouse, EBuildingType.SlimeLaboratory], speed, room, Carrots);
    }

    static void Raise(Data_BuildingSlimeLaboratory.SlimeLaboratoryItem research) =>
        PlayedFarm.Do(new BM_SlimeLaboratoryLevelup(research).Invoke);
}
