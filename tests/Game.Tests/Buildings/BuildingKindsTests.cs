namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>A building whose line is missing or incomplete could be bought and would do nothing.</summary>
[Collection("Loop")]
public sealed class BuildingKindsTests
{
    [Fact]
    public void Every_kind_has_a_line() =>
        Assert.Empty(Enum.GetValues<EBuildingType>().Except([EBuildingType.None, .. BuildingKinds.All.Select(kind => kind.Type)]));

    [Fact]
    public void Every_kind_that_can_be_bought_stands_on_the_ground_and_answers_a_click()
    {
        using var game = new WholeGame();
        var forSale = Services.Get<MasterData>().Database.GetDataList<BuildingData>().Where(data => data.IsBuildable);

        Assert.All(forSale, data =>
        {
            Assert.True(Assets.Sprite("Building/" + BuildingTemplate.GetLabel(data))?.Footprint > 0, "its picture has no footprint");
            Assert.False(BuildingKinds.Of(data.eBuildingType) is { Page: null, Click: null }, "its line has neither Page nor Click");
            Assert.True(GameStageEffect.Strengths.ContainsKey(data.eBuildingType), "it is missing in GameStageEffect.Strengths");
        });
    }

    [Fact]
    public void Every_controller_is_saved_and_loaded_and_ticks_if_it_has_a_second()
    {
        var farm = new GameStageDataContent();

        Assert.Empty(Named(Written<Data_ControllerBase>().Except(farm.InLoadOrder.Concat(farm.AfterObjects).Select(c => c.GetType()))));
        Assert.Empty(Named(Written<Data_ControllerBase>().Where(HasSecond).Except(farm.InTickOrder.Select(c => c.GetType()))));

        static bool HasSecond(Type controller) =>
            controller.GetMethod(nameof(Data_ControllerBase.OnTickSec_ForSlowUpdate))!.DeclaringType != typeof(Data_ControllerBase);
    }

    [Fact]
    public void Every_component_that_is_named_after_a_kind_is_in_its_line() => Assert.Empty(BuildingKinds.All
        .Where(kind => kind.Component == null && Written<Component>().Any(type => type.Name == $"StagePropBuilding_{kind.Type}"))
        .Select(kind => kind.Type));

    static IEnumerable<Type> Written<T>() =>
        typeof(BuildingKinds).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(T)));

    static IEnumerable<string> Named(IEnumerable<Type> types) => types.Select(type => type.Name);
}
