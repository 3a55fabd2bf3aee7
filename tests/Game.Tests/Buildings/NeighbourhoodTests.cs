using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>What depends on where the buildings of a real farm stand.</summary>
[Collection("Loop")]
public sealed class NeighbourhoodTests : IDisposable
{
    readonly WholeGame _game = new();

    Player Player => _game.Player;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void CropsGrowFasterToTheSongOfAScarecrowUntilItHasGone()
    {
        var farm = _game.BeginFarm();
        Farms.AddGems(100_000);
        Farms.Buy(Player, "FarmField", 2);
        Farms.Buy(Player, "Scarecrow", 2.65f);
        var (buffs, fields) = (Farms.Find("FarmField").BuffController, farm.Data.Contents.Context.FarmFieldController);
        farm.Data.Player.Context.InGameTime.DayProgress01 = 0.1f; // the evening has a pace of its own
        var alone = GetSeconds();
        Assert.True(Player.WaitUntil(() => buffs.HasBuffByTitle("Scarecrow"), 70));
        Assert.True(GetSeconds() < alone);

        Farms.Store("Scarecrow");

        Assert.True(Player.WaitUntil(() => buffs.ActiveBuffs.Count == 0, 100));

        float GetSeconds() => fields.GetYield(farm.Data.MasterData.CropData.DataList[0], fields.GetField(0)).Seconds;
    }

    [Fact]
    public void ALargerFarmHousePushesNobodyIntoAnybodysRoof()
    {
        var farm = _game.BeginFarm();
        Farms.AddGems(100_000);
        var house = Farms.Find("FarmHouse");
        foreach (var neighbour in (StagePropBuilding[])[Farms.Find("Windmill"), Farms.Find("Restaurant")])
        {
            neighbour.SetInstall(false);
            neighbour.SetLocalPosition(farm.Logic.FindFreePlace(neighbour.BuildingData, house.GetLocalPosition(), 3, 0.01f)!.Value);
            neighbour.SetInstall(true);
        }

        Farms.LevelUp("FarmHouse");
        Places.Press(Player, "LevelUp", "Ok");
        Assert.True(Player.WaitUntil(() => !house.IsValid));

        var buildings = farm.Data.Props.GetPropsOfType<StagePropBuilding>().Where(static one => one.Data.ShouldPersist).ToArray();
        Faults.AssertNone(
            from one in buildings
            from other in buildings
            where one != other && GameStageLogic.GetGap(one, other) < -0.001f
            select $"{one.Data} stands in {other.Data}");
    }

    [Theory]
    [InlineData(0.05f)]
    [InlineData(0.78f)] // nearly outside already
    public void WhoHidesABuildingThatThePlayerLooksAtStepsAside(float widths)
    {
        var farm = _game.BeginFarm();
        Farms.WelcomeNewSlimes();
        var (slime, mill) = (farm.Data.Actors.Slimes[0], Farms.Find("Windmill"));
        var (place, width) = (mill.GetPlaceInYard(), mill.Viewer.BodyWidth);
        slime.SetLocalPosition(place + new Vector2(widths * width, 0));
        slime.CommandRunner.Clear();
        slime.CommandRunner.Enqueue(new WaitCommand(60));
        var body = mill.Viewer.Collider.Bounds;
        Player.Point(Services.Get<ManagerCamera>().MainCamera.WorldToScreen(new Vector2(body.Center.X, body.Max.Y - 0.03f)));

        Assert.True(Player.WaitUntil(() => Vector2.Distance(slime.GetLocalPosition(), place) >= 0.8f * width, 10));
    }

    [Fact]
    public void TheOutlineOfTheNextBuildingLeadsToTheShopAndMakesWayForPlacing()
    {
        var farm = _game.BeginFarm();
        Farms.WelcomeNewSlimes();
        farm.Logic.SetupSilhouetteSystem();
        Player.Wait(1);
        var outline = Assert.Single(farm.View.GOObjectContainer.GetAllInChildren<StagePropBuilding_Preview>());
        Assert.False(farm.Data.Props.HasBuilding(outline.PreviewBuildingType));
        Assert.True(farm.Data.MasterData.PropData.TryGetBuildingData(outline.PreviewBuildingType, 1, out var kind));
        Assert.False(farm.Logic.IsCollidingWithOtherBuildings(kind, outline.Transform.LocalPosition));

        Player.Click(Services.Get<ManagerCamera>().MainCamera.WorldToScreen(outline.Viewer.Collider.Bounds.Center));
        Assert.True(Player.WaitUntil(() => farm.UI.ManagerUI.IsShow(EUIPanel.FarmHouseFacility)));

        Farms.Choose("FarmField");
        Player.Wait(0.2f);
        Assert.False(outline.IsAlive());
        Assert.Empty(Player.Errors);
    }
}
