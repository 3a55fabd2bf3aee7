namespace SlimeFarm;

/// <summary>The chore of one dog of the house.</summary>
public sealed class Data_BuildingHappyHouse : Data_BuildingHelperHome
{
    /// <summary>Work is whatever there is to do, Idle is nothing at all.</summary>
    public EBehaviorType Chore { get; set; } = EBehaviorType.Work;

    public override bool Allows(EBehaviorType behavior) =>
        Chore == EBehaviorType.Work || behavior == Chore || behavior is EBehaviorType.Sleep or EBehaviorType.IdleLookAround;
}

/// <summary>Keeps what the dogs are to do, by the id of their house.</summary>
public sealed class Data_BuildingHappyHouseController : Data_BuildingControllerBase<Data_BuildingHappyHouse>;
