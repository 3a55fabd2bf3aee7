namespace SlimeFarm;

/// <summary>What the title shows of a save slot. It lies in the farm's own file and in every copy of it too.</summary>
public sealed class SaveFileProperies
{
    /// <summary>Real seconds.</summary>
    public float PlayTime { get; set; }

    public DateTime SaveDateTime { get; set; } = Clocks.LocalNow;

    public int SlotId { get; set; } = -1;

    public string SlotName { get; set; } = GameLocalization.GetDefault("New Slot");

    /// <summary>0 in a slot that was never saved.</summary>
    public int FarmLevel { get; set; }

    public int SlimeCount { get; set; }

    public int BuildingCount { get; set; }

    /// <summary>Tells a farm from those that lived in its slot before; empty in farms of the first version.</summary>
    public string FarmId { get; set; } = "";

    /// <summary>Rises with every save of the slot, whatever the clock says; 0 in saves of the first version.</summary>
    public long SaveNumber { get; set; }

    /// <summary>The moment of the save without summer time and time zones; none in saves of the first version.</summary>
    public DateTime? SaveTimeUtc { get; set; }

    /// <summary>Less than 0 when the clock was set back.</summary>
    public double SecondsSinceSave =>
        (SaveTimeUtc is { } saved ? Clocks.Wall.GetUtcNow().UtcDateTime - saved : Clocks.LocalNow - SaveDateTime).TotalSeconds;

    public bool IsNewerThan(SaveFileProperies other) =>
        SaveNumber > 0 && other.SaveNumber > 0 ? SaveNumber > other.SaveNumber : SaveDateTime > other.SaveDateTime;

    /// <summary>This summary as it will be if the save that begins now succeeds.</summary>
    public SaveFileProperies ForSave(long number, int farmLevel)
    {
        var next = (SaveFileProperies)MemberwiseClone();
        (next.SaveDateTime, next.SaveTimeUtc) = (Clocks.LocalNow, Clocks.Wall.GetUtcNow().UtcDateTime);
        (next.SaveNumber, next.FarmLevel) = (number, farmLevel);
        return next;
    }

    /// <summary>Takes over which save of which farm it is. Name and time of play may have gone on since.</summary>
    public void Follow(SaveFileProperies saved) => (SaveDateTime, SaveTimeUtc, SaveNumber, FarmLevel, FarmId) =
        (saved.SaveDateTime, saved.SaveTimeUtc, saved.SaveNumber, saved.FarmLevel, saved.FarmId);

    /// <summary>The name that a farm keeps until the player gives it one.</summary>
    public static string FirstNameOf(int slotId) => $"New Slot {slotId + 1}";

    /// <summary>A farm without a name of its own is called "new farm" in the player's language.</summary>
    public string GetShownName() =>
        SlotName == FirstNameOf(SlotId) ? $"{GameLocalization.GetDefault("New Slot")} {SlotId + 1}" : SlotName;

    public override string ToString() => $"Slot {SlotId} '{SlotName}': farm level {FarmLevel}, {PlayTime} s played, saved {SaveDateTime:s}";
}
