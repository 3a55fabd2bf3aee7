/*
 * Answers questions about the current farm for the breeder, caretaker, diary and farmer, who
 * import these members statically. It stores nothing: each property starts again from
 * Farms.Current, so answers follow the farm as it changes. Standing finds a building by its type,
 * and the kitchen, the market and the researches use its InstanceID to look up their records.
 */
namespace SlimeFarm.Playtest;

/// <summary>What anybody can see of the farm that is played.</summary>
public static class Estate
{
    public static GameStage Farm => Farms.Current;

    public static MasterData Content => Farm.Data.MasterData;

    public static GameStageDataContent Records => Farm.Data.Contents.Context;

    public static int Gems => Farm.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem);

    /// <summary>Those in the bungalow too.</summary>
    public static IEnumerable<StageActor_Slime> Slimes => Farm.Data.Actors.Slimes;

    /// <summary>Nobody who is in bed or on the way out.</summary>
    public static StageActor_Slime[] SlimesAbout => Array.FindAll(
        Farm.Data.Actors.Slimes, static slime => slime is { IsValid: true, Context: { IsInBungalow: false, IsLeaved: false } });

    /// <summary>Without what lies in the store.</summary>
    public static IEnumerable<StagePropBuilding> Buildings =>
        Farm.Data.Props.GetPropsOfType<StagePropBuilding>().Where(static building => building.IsInstalled);

    /// <summary>None without a laboratory.</summary>
    public static IEnumerable<Data_BuildingSlimeLaboratory.SlimeLaboratoryItem> Researches =>
        Standing(EBuildingType.SlimeLaboratory) is { } laboratory
            ? Records.SlimeLaboratoryController.GetOrAddInstanceData(laboratory.InstanceID)!.LaboratoryItems.Values
            : [];

    public static IEnumerable<StageActor_Helper> Helpers => Farm.Data.Actors.GetActorsOfType<StageActor_Helper>();

    /// <summary>
    /// Call it only while a restaurant is installed: Standing gives null without one, and reading
    /// its InstanceID would then throw.
    /// </summary>
    public static Data_BuildingRestaurant Kitchen =>
        Records.RestaurantController.GetOrAddInstanceData(Standing(EBuildingType.Restaurant)!.InstanceID)!;

    /// <summary>None without a stand.</summary>
    public static Data_BuildingCropsStand? Market =>
        Standing(EBuildingType.CropsStand) is { } stand ? Records.MarketBuildingController.GetOrAddInstanceData(stand.InstanceID) : null;

    /// <summary>
    /// Food counts as a dish if it has at least one cooking ingredient, whether or not it can be
    /// cooked yet.
    /// </summary>
    public static IEnumerable<FoodData> Dishes => Content.FoodData.DataList.Where(static food => food.CookingIngredients.Count > 0);

    /// <summary>
    /// Both must hold: a slime asleep under another command doesn't count, nor does one with this
    /// command that isn't asleep.
    /// </summary>
    public static bool SleepsByTheFire(StageActor_Slime slime) =>
        slime.CommandRunner.CurrentCommand is VisitToCampfireForSleepCommand && slime.FSMBehavior.Is(EBehaviorType.Sleep);

    /// <summary>
    /// With several of a kind, it gives the first in the order of the farm's props; null if none is
    /// installed, even when one lies in the store.
    /// </summary>
    public static StagePropBuilding? Standing(EBuildingType type) => Buildings.FirstOrDefault(building => building.BuildingType == type);

    public static long Count(EStatisticsType type) => Farm.Data.Player.Context.Statistics.Get(type);

    /// <summary>What a merchant pays for a piece.</summary>
    public static int WorthOf(EItemType food) => Content.FoodData.GetFood(food)!.PriceSell.GetValueOrDefault(EItemType.Gem);
}
