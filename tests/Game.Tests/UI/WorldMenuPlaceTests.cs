using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>Where the menus over buildings stand.</summary>
[Collection("Loop")]
public sealed class WorldMenuPlaceTests
{
    [Fact]
    public void NoMenuLiesOnTheGemCountOfACrowdedFarm()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        game.Player.Wait(2);
        Farms.WelcomeNewSlimes();
        foreach (var kind in new[] { "FarmHouse", "Restaurant", "Windmill" })
        {
            game.Player.Hold(Places.Find(kind));
            game.Player.Wait(0.5f);
            var menu = Ui.EnumerateVisible().OfType<UIWorldBuildingController>().Single();
            Assert.False(menu.ScreenBounds.IntersectsWith(Ui.Find<UIWorldFarmhouseGemCounter>()!.Counter.ScreenBounds), kind);
            game.Player.Press(Key.Escape);
            game.Player.Wait(0.3f);
        }
    }

    [Fact]
    public void AFieldSaysNothingWhereItsButtonIs()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        Farms.Build(game.Player, "FarmField", -2.3f);
        farm.Data.Contents.Context.FarmFieldController.GetField(0)!.SetCrop(farm.Data.MasterData.CropData.DataList[0], 6);
        var words = Farms.Find("FarmField").Get<StagePropBuilding_FarmField>()!.ProgressNote;
        game.Player.Point(Places.Find("FarmField"));
        game.Player.Wait(1.5f);
        Assert.True(words.IsShown);

        farm.UI.BuildingMenus.ToggleFieldMenu(Farms.Find("FarmField"));
        game.Player.Wait(0.5f);
        Assert.Equal((true, false), (Ui.Find("Fields.Water")?.IsShown, words.IsShown));

        game.Player.Press(Key.Escape);
        Assert.True(words.IsShown);
    }

    [Fact]
    public void AHarvestIsToldBeforeTheNextPlantingIsOffered()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        Farms.Build(game.Player, "FarmField", -2.3f);
        var field = farm.Data.Contents.Context.FarmFieldController.GetField(0)!;
        field.SetCrop(farm.Data.MasterData.CropData.DataList[0], 6);
        field.Progress = [1, 1, 1, 1, 1, 1];
        game.Player.Wait(1.5f);

        game.Player.Click(Places.Find("FarmField"));
        game.Player.Wait(1);
        Assert.Equal((true, null), (field.IsEmpty(), Ui.Find("Fields.Plant")));

        game.Player.Wait(2);
        Assert.NotNull(Ui.Find("Fields.Plant"));
    }
}
