namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>A building whose line is missing or incomplete could be bought and would do nothing.</summary>
[Collection("Loop")]
public sealed class BuildingKindsTests
{
    [Fact]
    public void EveryKindHasALine() =>
        Assert.Empty(Enum.GetValues<EBuildingType>().Except([EBuildingType.None, .. BuildingKinds.All.Select(kind => kind.Type)]));

    [Fact]
    public void EveryKindThatCanBeBoughtStandsOnTheGroundAndAnswersAClick()
    {
        using var game = new WholeGame();
        var forSale = Services.Get<MasterData>().Database.GetDataList<BuildingData>().Where(data => data.IsBuildable);

        Assert.All(forSale, data =>
        {
            Assert.True(Assets.Sprite("Building/" + BuildingTemplate.GetLabel(data))?.Footprint > 0, "its picture has no footprint");
            Assert.False(BuildingKinds.Of(data.eBuildingType) is { Page: null, Click: null }, "its line has neither Page nor Click");
        });
    }

    [Fact]
    public void EveryControllerIsSavedAndLoadedAndTicksIfItHasASecond()
    {
        var farm = new GameStageDataContent();

        Assert.Empty(Named(Written<Data_ControllerBase>().Except(farm.InLoadOrder.Concat(farm.AfterObjects).Select(c => c.GetType()))));
        Assert.Empty(Named(Written<Data_ControllerBase>().Where(HasSecond).Except(farm.InTickOrder.Select(c => c.GetType()))));

        static bool HasSecond(Type controller) =>
            controller.GetMethod(nameof(Data_ControllerBase.OnTickSec_ForSlowUpdate))!.DeclaringType != typeof(Data_ControllerBase);
    }

    [Fact]
    public void EveryComponentThatIsNamedAfterAKindIsInItsLine() => Assert.Empty(BuildingKinds.All
        .Where(kind => kind.Component == null && Written<Component>().Any(type => type.Name == $"StagePropBuilding_{kind.Type}"))
        .Select(kind => kind.Type));

    static IEnumerable<Type> Written<T>() =>
        typeof(BuildingKinds).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(T)));

    static IEnumerable<string> Named(IEnumerable<Type> types) => types.Select(type => type.Name);
}
