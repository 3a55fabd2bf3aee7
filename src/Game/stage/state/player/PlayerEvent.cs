namespace SlimeFarm;

/// <summary>What the player did. Saves hold the numbers: append, never renumber.</summary>
public enum EPlayerEventType
{
    UIPanelOpen,
    FacilityBuild,
    FacilityLevelup,
    FarmFieldPlant,
    FarmFieldWatering,
    FarmFieldHarvest,
    ItemAdd,
    ItemConsume,
    SlimeGet,
    SlimePetted,
}

/// <summary>One line in the log of what the player did.</summary>
public sealed class PlayerEvent
{
    public PlayerEvent() { }

    public PlayerEvent(EPlayerEventType type) => Type = type;

    public EPlayerEventType Type { get; set; }

    /// <summary>On the log's own clock.</summary>
    public float Time { get; set; }

    public EUIPanel UIPanelType { get; set; }

    public EBuildingType BuildingType { get; set; }

    public EItemType ItemType { get; set; }

    public int ItemCount { get; set; }
}
