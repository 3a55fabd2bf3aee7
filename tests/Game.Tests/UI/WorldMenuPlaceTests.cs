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
            Assert.False(menu.ScreenBounds.IntersectsWith(Ui.Find(UIWorldFarmhouseGemCounter.ControlName)!.ScreenBounds), kind);
            game.Player.Press(Key.Escape);
            game.Player.Wait(0.3f);
        }
    }
}
