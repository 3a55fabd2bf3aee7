using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>The farm house's list of what the player owns.</summary>
[Collection("Loop")]
public sealed class MyBuildingsTests
{
    readonly PlayedFarm _farm = new();

    [Theory]
    [InlineData(new[] { "Ok" }, 0)]
    [InlineData(new[] { "Next", "Next", "Ok" }, 1)]
    [InlineData(new[] { "Next", "Cancel" }, -1)]
    public void OfSeveralBuildingsTheConfirmedOneIsChosen(string[] clicks, int wanted)
    {
        using var loop = FrameLoop.Enter();
        StagePropBuilding[] buildings = [_farm.Find(EBuildingType.FarmHouse), _farm.Find(EBuildingType.Windmill)];
        StagePropBuilding? chosen = null;
        _farm.Stage.UI.ShowBuildingSelector(true, buildings, building => chosen = building);

        foreach (var click in clicks)
        {
            _farm.Stage.Managers.UI.Refresh();
            PlayedFarm.Click(click);
        }
        Assert.Equal(wanted, Array.IndexOf(buildings, chosen));
    }

    [Fact]
    public void TheGridIsRememberedAndOpensABuilding()
    {
        using var loop = FrameLoop.Enter();
        PlayedFarm.Click("Hud.Home", "ViewType", "Close", "Hud.Home", "OwnedWindmill");

        Assert.Equal(1, Services.Get<Preferences>().GetInt("CurrentViewType"));
        Assert.True(_farm.Stage.Managers.UI.IsShow(EUIPanel.BuildingWindmill));
        Assert.False(_farm.Stage.Managers.UI.IsShow(EUIPanel.FarmHouseFacility));
    }
}
