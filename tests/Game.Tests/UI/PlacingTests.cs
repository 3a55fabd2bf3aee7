using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>A building hangs from the pointer.</summary>
[Collection("Loop")]
public sealed class PlacingTests
{
    [Fact]
    public void WhatIsInTheWayLightsUpAndIsNamed()
    {
        using var game = new WholeGame();
        var house = game.BeginFarm().Presenter.GetFarmHouse()!;
        Farms.AddGems(1000);
        Farms.Choose("LogBench");
        game.Player.Click(Places.Find("FarmHouse"));
        game.Player.Wait(0.5f);
        Assert.Contains(Ui.EnumerateVisible().OfType<Text>(), static text => text.Value.StartsWith("In the way: Farm house."));
        Assert.Equal(1, house.Viewer.ShaderState.OutlineBase!.Alpha);

        game.Player.Press(Key.Escape);
        Assert.Equal(0, house.Viewer.ShaderState.OutlineBase.Alpha);
    }
}
