/*
 * Builds the commands that one slime of a company works through. Both buildings are looked up anew
 * on each call, and `index` gives the slime the same place in the row at either of them.
 */
namespace SlimeFarm;

/// <summary>They run from the farm house to the restaurant, eat out for free, and run back.</summary>
public sealed class CompanyAction_UseRestaurantCommand(Data_ContentSlimeCompany company) : CompanyAction(company)
{
    protected override IEnumerable<IStageCommand> CreateCommandQueue(StageActorBase slime, int index)
    {
        // Without both buildings the queue stays empty.
        if (!slime.Props.TryGetFirst(EBuildingType.FarmHouse, out var house)
            || !slime.Props.TryGetFirst(EBuildingType.Restaurant, out var restaurant))
            return [];
        var logic = slime.RootObj.GameStageData.GetContext().Logic;
        // The purchase is started but not awaited, so the wait of three seconds after it is the
        // time the dish has to arrive before `EatCommand`.
        return
        [
            GoTo(house), new WaitCommand(3), ShowHurry(slime), GoTo(restaurant, Hurry), new WaitCommand(1),
            new CallbackCommand(
                () => logic.TryBuyFoodInRestaurant(slime, restaurant, autoEat: false, checkGem: false).Forget("Eating out")),
            new WaitCommand(3), new EatCommand(), new WaitCommand(1), GoTo(house, Hurry),
        ];

        MoveToObjectCommand GoTo(StagePropBuilding building, float? pace = null) =>
            new(building, PlaceInRow(index), useBuildingOffset: true) { Pace = pace };
    }
}
