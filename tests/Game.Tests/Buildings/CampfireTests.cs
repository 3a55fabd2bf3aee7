using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>What a fire costs.</summary>
[Collection("Loop")]
public sealed class CampfireTests
{
    [Theory]
    [InlineData(9, 500, 500, true)]
    [InlineData(10, 500, 400, true)]
    [InlineData(25, 500, 300, true)]
    [InlineData(10, 99, 99, false)]
    public void AFireIsPaidForEveryTenSecondsOrGoesOut(int seconds, int gems, int left, bool isBurning)
    {
        var farm = new SlimeHouses();
        var campfire = farm.Build(EBuildingType.Campfire);
        farm.Purse.SetItemCount(EItemType.Gem, gems);
        var fires = farm.Contents.CampfireController;
        PlayedFarm.Do(() =>
        {
            fires.ToggleCampfireState(campfire.InstanceID);
            for (var i = 0; i < seconds; i++)
                fires.OnTickSec_ForSlowUpdate(1);
        });
        Assert.Equal((left, isBurning), (farm.Purse.GetItemCount(EItemType.Gem), fires.GetInstanceData(campfire.InstanceID)!.IsBurning));
    }
}
