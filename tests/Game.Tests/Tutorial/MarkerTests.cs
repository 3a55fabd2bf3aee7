using SlimeFarm.Game.Tests.Buildings;
using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Tutorial;

/// <summary>A lesson marks the place of a building, which is half a unit wide.</summary>
[Collection("Loop")]
public sealed class MarkerTests
{
    readonly FieldFarm _farm = new();

    [Theory]
    [InlineData(1.2f, true)]
    [InlineData(1.6f, false)]
    public void WhoClicksIntoTheMarkBuildsExactlyThere(float x, bool isBuilt)
    {
        var mark = new BuildingData
        {
            guid = "mark", title = "Mark", eBuildingType = EBuildingType.PreviewForInstall, ShouldPersist = false,
        };
        var lesson = new PropAddAction { PropData = mark, BuildingType = EBuildingType.FarmField, SpawnPosition = new Vector3(1, 0, 0) };
        PlayedFarm.Do(() => lesson.RunAsync(TutorialContext.For(_farm.Stage), default).Forget("Marking a place"));
        PlayedFarm.Pass(0.3f);

        Assert.Equal(isBuilt, PlayedFarm.Finish(() => _farm.Logic.TryPurchaseFacility(FieldFarm.Field, new Vector2(x, 0))));

        Assert.Equal(isBuilt, _farm.Props.TryGetFirst(EBuildingType.FarmField, out var field));
        Assert.Equal(isBuilt ? 1 : null, field?.GetLocalPosition().X);
    }
}
