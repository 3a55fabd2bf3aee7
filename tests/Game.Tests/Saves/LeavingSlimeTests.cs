using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Saves;

[Collection("Loop")]
public sealed class LeavingSlimeTests
{
    [Fact]
    public void ASlimeThatWasSavedOnItsWayOutCanBeCalledBack()
    {
        using var game = new WholeGame();
        var slime = game.BeginFarm().Data.Actors.Slimes[0];
        var (id, name) = (slime.InstanceID, slime.ObjectName = "Wobble");
        slime.Context.IsLeaved = true;
        Farms.Current.Logic.TrySlimeLeave(slime);

        Farms.ComeBack(game.Player);

        Assert.Null(Farms.Current.Data.Actors.Get(id));
        var left = Farms.Current.Data.Contents.Context.SlimeLeavedController.GetInstanceData(id);
        Assert.Equal(name, left?.RestoreData?.ObjectName);
    }
}
