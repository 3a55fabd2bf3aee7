using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Crops under glass.</summary>
[Collection("Loop")]
public sealed class GreenHouseTests
{
    /// <summary>Takes ten seconds for each piece.</summary>
    static readonly CropData Carrots = new()
    {
        guid = "carrots", name = "Carrots", GrowRatePerSecond = 1, GrowRatePerSecondInGreenHouse = 0.1f, GrowResult = EItemType.Food_Carrot,
        RequiredBuildingLevel = { [EBuildingType.FarmHouse] = 1 }, PricePurchase = { [EItemType.Gem] = 30 },
    };

    readonly PlayedFarm _farm = new(static () => PlayedFarm.AddContent([EBuildingType.GreenHouse], Carrots));

    StagePropBuilding House => _farm.Find(EBuildingType.GreenHouse);

    Data_BuildingGreenHouseController Controller => _farm.Stage.Data.Contents.Context.GreenHouseController;

    int Ripe => House.Inventory.GetItemCount(EItemType.Food_Carrot);

    [Fact]
    public void TheChosenCropGrowsPieceByPieceUntilTheHouseIsFull()
    {
        ChooseCarrots();

        Grow(9);
        Assert.Equal((0, 0.9f), (Ripe, Controller.GetInstanceData(House.InstanceID)!.Growth), Near);
        Grow(1);
        Assert.Equal(1, Ripe);

        House.Inventory.AddItem(EItemType.Food_Wheat, 98);
        Grow(50);
        Assert.Equal(2, Ripe);
        ChooseCarrots(); // they grow there already
    }

    [Fact]
    public void EverythingRipeIsLaidOutAndNothingIsLostWhenTheFarmIsLeftMeanwhile()
    {
        House.Inventory.AddItem(EItemType.Food_Carrot, 20);
        PlayedFarm.Do(new BM_GreenHouseTakeoutCrop(House.InstanceID).Invoke);
        PlayedFarm.Pass(0.2f);
        Assert.InRange(Ripe, 1, 19);
        Assert.Equal(20, Ripe + Lying);

        PlayedFarm.PassUntil(() => Ripe == 0);
        PlayedFarm.Pass(1);
        Assert.Equal(20, Lying);
    }

    int Lying => _farm.Stage.Data.Props.GetPropsOfType<StagePropFood>().Count;

    static bool Near((int Ripe, float Growth) a, (int Ripe, float Growth) b) => a.Ripe == b.Ripe && MathF.Abs(a.Growth - b.Growth) < 0.001f;

    void ChooseCarrots()
    {
        PlayedFarm.Do(new BM_GreenHouseChangeCrop(House.InstanceID).Invoke);
        PlayedFarm.PassUntil(static () => Ui.Find("ui.farmfield.buycrop.carrots") != null);
        PlayedFarm.Do(((Pressable)Ui.Find("ui.farmfield.buycrop.carrots")!).Click);
        Assert.Equal(70, _farm.Player.Inventory.GetItemCount(EItemType.Gem));
    }

    void Grow(int seconds) => PlayedFarm.Do(() =>
    {
        for (var i = 0; i < seconds; i++)
            Controller.OnTickSec_ForSlowUpdate(1);
    });
}
