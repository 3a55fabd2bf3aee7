namespace SlimeFarm;

/// <summary>Whether the cleaner of a dock works. Switched off it only comes home.</summary>
public sealed class Data_BuildingRobotCleaner : Data_BuildingHelperHome
{
    public bool IsTurnOn { get; set; } = true;

    public override bool Allows(EBehaviorType behavior) => IsTurnOn || behavior == EBehaviorType.RobotCleaner_ReturnHome;
}

/// <summary>Keeps the cleaners' switches, by the id of their dock.</summary>
public sealed class Data_BuildingRobotCleanerController : Data_BuildingControllerBase<Data_BuildingRobotCleaner>;
