namespace SlimeFarm;

/// <summary>What the title shows of a save slot. It lies in the farm's own file and in every copy of it too.</summary>
public sealed class SaveFileProperies
{
    /// <summary>Real seconds.</summary>
    public float PlayTime { get; set; }

    public DateTime SaveDateTime { get; set; } = Clocks.LocalNow;

    public int SlotId { get; set; } = -1;

    public string SlotName { get; set; } = "";

    /// <summary>0 in a slot that was never saved.</summary>
    public int FarmLevel { get; set; }

    public int SlimeCount { get; set; }

    public int BuildingCount { get; set; }

    /// <summary>The name that a farm keeps until the player gives it one.</summary>
    public static string FirstNameOf(int slotId) => $"New Slot {slotId + 1}";

    /// <summary>A farm without a name of its own is called "new farm" in the player's language.</summary>
    public string GetShownName() =>
        SlotName == FirstNameOf(SlotId) ? $"{GameLocalization.GetDefault("New Slot")} {SlotId + 1}" : SlotName;

    public override string ToString() => $"Slot {SlotId} '{SlotName}': farm level {FarmLevel}, {PlayTime} s played, saved {SaveDateTime:s}";
}
