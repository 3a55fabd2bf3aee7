namespace SlimeFarm;

/// <summary>A dog house or a robot's dock: as soon as it stands, its helpers come and hear what the player wants of them.</summary>
public sealed class StagePropBuilding_HelperHome : StageObjectComponent
{
    /// <summary>How far from the door they appear, so that they don't stand on each other.</summary>
    const float BesideTheDoor = 0.4f;

    /// <summary>By the names of their records.</summary>
    public required Dictionary<string, Func<GameStageDataContent, int, Data_BuildingHelperHome?>> Residents { get; init; }

    /// <summary>For templates.</summary>
    public static void BuildDogHouse(SceneObject thing, StageObjectSpriteViewer viewer) => thing.Add(new StagePropBuilding_HelperHome
    {
        Residents = new()
        {
            ["Happy"] = static (farm, house) => farm.HappyHouseController.GetOrAddInstanceData(house),
            ["Buddy"] = static (farm, house) => farm.BuddyHouseController.GetOrAddInstanceData(house),
        },
    });

    /// <summary>For templates.</summary>
    public static void BuildDock(SceneObject thing, StageObjectSpriteViewer viewer) => thing.Add(new StagePropBuilding_HelperHome
    {
        Residents = new() { ["RobotCleaner"] = static (farm, dock) => farm.RobotCleanerController.GetOrAddInstanceData(dock) },
    });

    protected override void OnAwake()
    {
        base.OnAwake();
        OnStanding(() =>
        {
            var side = BesideTheDoor;
            foreach (var name in Residents.Keys)
                MoveIn(name, side = -side).Forget($"Calling {name} home");
        });
    }

    async Task MoveIn(string name, float side)
    {
        if (Contents is not { } farm || !BuildingProp.IsInstanceReady || Residents[name](farm, BuildingProp.InstanceID) is not { } orders)
            return;
        if (await Stage.Logic.CallHelper(name, BuildingProp.GetLocalPosition().OffsetX(side)) is { } helper)
            helper.Follow(orders);
    }
}
