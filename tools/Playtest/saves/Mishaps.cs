namespace SlimeFarm.Playtest;

/// <summary>A disk that fails and a clock that is wrong: neither may cost a finished save, or put an older farm in its place.</summary>
public sealed class Mishaps(SavedFarm farm)
{
    /// <summary>Each operation of a start, a load and a save fails: once, and with all after it.</summary>
    public int TryDiskErrors()
    {
        var counter = new FailingFiles(farm.CopyDisk(), 0, 0);
        farm.Open(counter, static _ => EarnAndSave());
        var findings = new Findings("disk errors");
        for (var at = 0; at < counter.Operations; at++)
        {
            findings.Try($"operation {at} fails", () => FailDisk(at, 1));
            findings.Try($"all from operation {at} on fail", () => FailDisk(at, int.MaxValue));
        }
        return findings.Conclude();
    }

    /// <summary>More saves than there are backups, on a clock that was set wrong; then the newest one is asked for in every way.</summary>
    public int TryWrongClocks()
    {
        var findings = new Findings("wrong clocks");
        foreach (var hours in new[] { -1, -24 * 365, 24 * 365 })
        {
            findings.Try($"{hours} hours", () => SetClock(hours, static _ => { }, isTold: false));
            findings.Try($"{hours} hours, damaged", () =>
                SetClock(hours, static disk => disk.Write(Witness.SlotFile(0), []), isTold: true));
            findings.Try($"{hours} hours, saves gone", () =>
                SetClock(hours, static disk => disk.DeleteFolder(StageSaveLoadManager.SaveFolderAbsolutePath), isTold: true));
        }
        return findings.Conclude();
    }

    string? FailDisk(int at, int failures)
    {
        var (disk, isSaved) = (farm.CopyDisk(), false);
        var first = farm.Open(new FailingFiles(disk, at, failures), _ => isSaved = EarnAndSave());
        if (!first.IsPlayed && (failures == 1 || first.Message == ""))
            return "the farm is not opened: " + first.Message;
        if (disk.Paths.Any(static path => path.Contains(".corrupt-")))
            return "a healthy file was moved aside";
        return Expect(disk, farm.Whole.Purse + (isSaved ? 1 : 0), isTold: false);
    }

    string? SetClock(int hours, Action<MemoryFiles> thenDo, bool isTold)
    {
        const int saves = StageSaveLoadManager.MaxLocalBackupCount + 2;
        var disk = farm.CopyDisk();
        farm.Open(disk, _ =>
        {
            var saved = Farms.Current.SaveFileProperies!.SaveDateTime;
            for (var i = 1; i <= saves; i++)
            {
                Clocks.Wall = new StoppedWall(saved.AddHours(i < saves ? hours : -2).AddSeconds(i));
                EarnAndSave();
            }
        });
        thenDo(disk);
        return Expect(disk, farm.Whole.Purse + saves, isTold);
    }

    string? Expect(MemoryFiles disk, int purse, bool isTold)
    {
        var opened = farm.Open(disk, static _ => { });
        var found = opened.Holdings;
        if ((found.Purse, found.Slimes, found.Buildings) != (purse, farm.Whole.Slimes, farm.Whole.Buildings))
            return $"{found} instead of {purse} gems";
        return isTold == (opened.Message != "") ? null : $"the player is told '{opened.Message}'";
    }

    static bool EarnAndSave()
    {
        Farms.AddGems(1);
        return Farms.Current.Save(notiToUser: false).Result; // here the disk works within the call
    }
}
