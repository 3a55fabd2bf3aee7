using static SlimeFarm.Playtest.Estate;

namespace SlimeFarm.Playtest;

/// <summary>Notes when each thing was new, when each building first did its work, and how long the farm was crowded.</summary>
public sealed class Diary
{
    /// <summary>So many slimes over the limit are no crowd yet.</summary>
    public const int Surplus = 4;

    readonly Dictionary<Record, double> _news = [];
    double _lastRoom, _lastLook;

    /// <summary>Buildings, houses, crops, dishes, researches and kinds of slimes, each with the second in which it was new.</summary>
    public IReadOnlyDictionary<Record, double> News => _news;

    /// <summary>Every single building, each field too: when it was put up, and when it first did its work.</summary>
    public Dictionary<StagePropBuilding, (double Built, double Used)> Works { get; } = [];

    /// <summary>When each step of a research was paid.</summary>
    public Dictionary<(ESlimeLabEffectType Type, int Level), double> Steps { get; } = [];

    public double LongestCrowd { get; private set; }

    /// <summary>For how many seconds each helper was there.</summary>
    public Dictionary<Record, double> Service { get; } = [];

    public void Look(double now)
    {
        foreach (var helper in Helpers)
            Service[helper.Data] = Service.GetValueOrDefault(helper.Data) + now - _lastLook;
        _lastLook = now;
        foreach (var seen in GetSights())
            _news.TryAdd(seen, now);
        foreach (var building in Buildings)
        {
            Works.TryAdd(building, (now, double.PositiveInfinity));
            if (Works[building].Used > now && IsOfUse(building))
                Works[building] = (Works[building].Built, now);
        }
        foreach (var research in Researches)
            Steps.TryAdd((research.EffectType, research.Level), now);
        if (Farm.Logic.GetActiveSlimeCount() <= Farm.Logic.GetAvailableActiveSlimeCount() + Surplus)
            _lastRoom = now;
        LongestCrowd = Math.Max(LongestCrowd, now - _lastRoom);
    }

    /// <summary>Whether it is seen to do what it is there for.</summary>
    static bool IsOfUse(StagePropBuilding building) => building.BuildingType switch
    {
        EBuildingType.FarmField => building.Get<StagePropBuilding_FarmField>()!.FarmField is { IsDone: true },
        EBuildingType.Windmill => !building.Inventory.IsEmpty,
        EBuildingType.Restaurant => Count(EStatisticsType.ItemsCookingSold) > 0,
        EBuildingType.SlimeTrap => Count(EStatisticsType.SlimesCapturedByTrap) > 0,
        EBuildingType.SlimeMerge => Count(EStatisticsType.SlimesFusion) > 0,
        EBuildingType.SlimeLaboratory => Researches.Any(static research => research.Level > 0),
        EBuildingType.HappyHouse => Helpers.Any(helper => helper is StageActor_NpcHappy && helper.FSMBehavior.Is(EBehaviorType.Sleep)
            && IsAt(helper, building)),
        EBuildingType.RobotCleaner => Helpers.Any(helper => helper is StageActor_RobotCleaner { CommandRunner.IsIdle: true }
            && IsAt(helper, building)),
        EBuildingType.Garden => Records.GardenController.GetInstanceData(building.InstanceID) is { IsReady: false },
        EBuildingType.LogBench => HasAnybody(EBehaviorType.UseLogBench),
        EBuildingType.Playground => HasAnybody(EBehaviorType.UsePlayground),
        EBuildingType.Scarecrow => Buildings.Any(static field => field.BuffController.HasBuffByTitle(nameof(EBuildingType.Scarecrow))),
        EBuildingType.Campfire => Slimes.Any(SleepsByTheFire),
        EBuildingType.FloweryPath or EBuildingType.PinwheelGarden or EBuildingType.Fountain or EBuildingType.Luminarie =>
            Slimes.Any(slime => slime.BuffController.HasBuffByTitle(building.BuildingType.ToString())),
        _ => false,
    };

    static bool IsAt(StageActor_Helper helper, StagePropBuilding home) =>
        home.GetSideDistance(helper.GetLocalPosition()) <= helper.GetInteractRange();

    static bool HasAnybody(EBehaviorType done) => Slimes.Any(slime => slime.Context.Statistics.BehaviorCount.ContainsKey(done));

    /// <summary>A dish counts when it is on the counter, a research with its first step.</summary>
    static IEnumerable<Record> GetSights() =>
    [
        .. Buildings.Select(static building => building.BuildingData),
        .. Slimes.Select(static slime => slime.SlimeData),
        .. Content.CropData.DataList.Where(static crop =>
            Records.FarmFieldController.DataInstanceDic.Values.Any(field => field.CropGuid == crop.guid)),
        .. Dishes.Where(static dish => Records.RestaurantController.HasRecipe(dish.ItemType)
            && Standing(EBuildingType.Restaurant)!.Inventory.HasItem(dish.ItemType, 1)),
        .. Researches.Where(static research => research.Level > 0).Select(static research => research.Research!),
    ];
}
