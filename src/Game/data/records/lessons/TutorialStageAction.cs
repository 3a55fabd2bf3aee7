namespace SlimeFarm;

/// <summary>Brings slimes to the farm.</summary>
public sealed partial class AddSlimeAction : TutorialAction
{
    public SlimeData? SlimeData { get; set; }

    public Vector3 SpawnPosition { get; set; }

    public int SpawnCount { get; set; } = 1;

    public ERarity InitialRarity { get; set; }

    /// <summary>As for things; but slimes keep to the yard by themselves.</summary>
    public bool ClampPositionInMap { get; set; } = true;

    /// <summary>Sparkles and a word when a slime has landed.</summary>
    public bool PlaySpawnEffect { get; set; } = true;

    /// <summary>Greets the first one of its kind with a card of honour.</summary>
    public bool ShowNewSlimeUI { get; set; } = true;

    /// <summary>Seconds between two slimes.</summary>
    public float SpawnDelay { get; set; }

    public string CustomTutorialWorldId { get; set; } = "";

    public Dictionary<EItemType, int> Inventory { get; set; } = [];
}

/// <summary>Puts things on the farm, or the outline of a building that is to be placed.</summary>
public sealed partial class PropAddAction : TutorialAction
{
    public StagePropData? PropData { get; set; }

    /// <summary>What an outline shows.</summary>
    public EBuildingType BuildingType { get; set; }

    public Vector3 SpawnPosition { get; set; }

    public int SpawnCount { get; set; } = 1;

    public bool ClampPositionInMap { get; set; } = true;

    public bool PlaySpawnEffect { get; set; }

    public EEffects SpawnEffectType { get; set; } = EEffects.SlimeGetNew;

    /// <summary>Seconds between two things.</summary>
    public float SpawnDelay { get; set; } = 0.1f;

    /// <summary>Where several things lie around the position.</summary>
    public Vector2 RandomOffsetRange { get; set; } = new(-1, 1);

    public string CustomUserDataString { get; set; } = "";

    public string CustomTutorialWorldId { get; set; } = "";
}

/// <summary>Picks up what lies on the farm.</summary>
public sealed partial class PropPickUpAction : TutorialAction
{
    public EItemType ItemType { get; set; }
}

/// <summary>Takes out of the player's hand what he is placing.</summary>
public sealed partial class StopPlacingAction : TutorialAction;

/// <summary>Takes all buildings of a kind away.</summary>
public sealed partial class PropRemoveAction : TutorialAction
{
    public StagePropData? PropData { get; set; }
}

/// <summary>Puts a part of the farm back to its beginning.</summary>
public sealed partial class DataResetAction : TutorialAction
{
    public enum EResetDataType { None, FarmField }

    public EResetDataType resetDataType { get; set; }
}
