namespace SlimeFarm.Playtest;

/// <summary>
/// The disk under a game that will be ended hard. It keeps each file that gets into the first slot, so that the farm which comes back can
/// be judged.
/// </summary>
public sealed class Witness(string folder) : UnreliableFiles
{
    readonly DiskFiles _disk = new();
    readonly string _begun = Path.Combine(folder, "Witness", "begun"), _finished = Path.Combine(folder, "Witness", "finished");

    /// <summary>The busy game has saved at least once.</summary>
    public bool HasSeenSaves => _disk.Exists(_finished);

    public static string SlotFile(int slot) => StageSaveLoadManager.ToSavePath(StageSaveLoadManager.GetSlotFileName(slot));

    /// <summary>
    /// Where the farm differs from the last finished save. One that was about to be finished is as good, and counts as finished then.
    /// </summary>
    public List<string> FindLosses(SaveFile farm)
    {
        if (_disk.Exists(_begun) && Compare(_begun, farm).Count == 0)
            _disk.Move(_begun, _finished, overwrite: true);
        _disk.Delete(_begun);
        return HasSeenSaves ? Compare(_finished, farm) : [];
    }

    public override void Move(string from, string to, bool overwrite = false)
    {
        if (to == SlotFile(0))
            _disk.Replace(_begun, _disk.Read(from));
        _disk.Move(from, to, overwrite);
        if (to == SlotFile(0))
            _disk.Move(_begun, _finished, overwrite: true);
    }

    protected override IFiles Reach(string path) => _disk;

    /// <summary>Loading changes a farm by its own rules, so the save is loaded too: from a disk that holds nothing else.</summary>
    List<string> Compare(string save, SaveFile farm)
    {
        var disk = new MemoryFiles();
        disk.Write(SlotFile(0), _disk.Read(save));
        return FarmComparison.Compare(Reopening.Open(folder, disk).Farm, farm);
    }
}
