using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>The rockets and lanterns over the arch.</summary>
[Collection("Loop")]
public sealed class LanternShowTests
{
    static StagePropBuilding Arch => Farms.Find("Luminarie");

    [Fact]
    public void AnArchThatWasStoredInMidShowFiresNothingUntilItStandsAgain()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        Arch.Get<StagePropBuilding_Luminarie>()!.InstanceData!.EventType = Data_BuildingLuminarie.EEventType.InProgress;
        var place = Arch.GetLocalPosition().X;
        Farms.Store("Luminarie");

        Farms.ComeBack(game.Player);
        game.Player.Wait(5);
        Assert.Empty(Arch.Object.GetAllInChildren<Firework>(includeInactive: true));

        Farms.Move(game.Player, "Luminarie", place);
        Assert.NotEmpty(Arch.Object.GetAllInChildren<Firework>());
    }
}
