using System.Security.Cryptography;
using System.Text;

namespace SlimeFarm.Playtest;

/// <summary>
/// Starts a played farm again after a misfortune with its files, each time on a fresh copy of the disk: the game must stay playable, lose
/// nothing that was saved, and say what has happened.
/// </summary>
public sealed class DamagedSaves(string folder)
{
    static readonly (string Name, Func<byte[], byte[]> Damage)[] Damages =
    [
        ("cut short", static whole => whole[..(whole.Length / 2)]),
        ("empty", static _ => []),
        ("a bit turned", static whole => [.. whole[..^99], (byte)(whole[^99] ^ 1), .. whole[^98..]]),
        ("another slot's file", static _ => File.ReadAllBytes(Witness.SlotFile(1))),
    ];

    readonly List<string> _faults = [];

    /// <summary>Prints a table of what the player is told, and answers how many misfortunes did harm.</summary>
    public int Try()
    {
        SaveTwoFarms();
        var failures = 0;
        foreach (var (name, damage) in Damages)
            failures += Print(name, TryRepair(disk => disk.Write(Witness.SlotFile(0), damage(disk.Read(Witness.SlotFile(0))))));
        failures += Print("older files put back", TryRepair(PutBackOlderFiles));
        failures += Print("all copies too", TryTotalLoss());
        failures += Print("a newer version", TryNewerVersion());
        failures += Print("no room on the disk", TryClosedDisk(static disk =>
        {
            disk.DeleteFolder(StageSaveLoadManager.LocalBackupRootPath); // old backups would make room
            disk.Room = 100;
        }));
        failures += Print("no right to write", TryClosedDisk(static disk => disk.IsReadOnly = true));
        return failures;
    }

    /// <summary>After a kill a backup may be missing; misfortunes with files come to those who save and leave as usual.</summary>
    void SaveTwoFarms() =>
        Reopening.Open(folder, new Witness(folder), static player =>
        {
            Farms.Leave(player);
            Farms.Begin(player);
        });

    /// <summary>The farm comes back whole, and the player is told so once.</summary>
    string TryRepair(Action<MemoryFiles> damage)
    {
        var disk = CopyDisk();
        damage(disk);
        var first = Open(disk);
        var second = Open(disk);
        Check(first.IsPlayed && second.IsPlayed, "the farm is not played");
        Check(second.Message == "", "the player is told again");
        return first.Message;
    }

    /// <summary>A new farm begins, and the player knows why. What is left of the old one is kept.</summary>
    string TryTotalLoss()
    {
        var disk = CopyDisk();
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(IsOfFirstSlot))
            disk.Write(file, "rubbish"u8);
        var opened = Reopening.Open(folder, disk);
        var keptAside = disk.List(StageSaveLoadManager.SaveFolderAbsolutePath, "*.corrupt-*");
        Check(opened.IsPlayed && keptAside.Count == 1, "no new farm begins beside the old one");
        return opened.Message;
    }

    /// <summary>The farm waits untouched for the newer game; the others can be played.</summary>
    string TryNewerVersion()
    {
        var disk = CopyDisk();
        var newer = WithVersion(99, disk.Read(Witness.SlotFile(0)));
        disk.Write(Witness.SlotFile(0), newer);
        var opened = Open(disk, player => Farms.Load(player, 1));
        Check(!opened.IsPlayed && disk.Read(Witness.SlotFile(0)).SequenceEqual(newer), "the farm is not left alone");
        return opened.Message;
    }

    /// <summary>The player knows from the beginning, and may play. Saving works as soon as the disk takes something again.</summary>
    string TryClosedDisk(Action<MemoryFiles> close)
    {
        var (disk, message) = (CopyDisk(), "");
        close(disk);
        var opened = Open(disk, player =>
        {
            Farms.Current.Save(notiToUser: true).Forget("Saving on a closed disk");
            player.Wait(1);
            message = Reopening.AnswerMessage(player);
            (disk.Room, disk.IsReadOnly) = (int.MaxValue, false);
            Farms.Save();
        });
        Check(opened.IsPlayed, "the farm is not played");
        Check(opened.Message == message, "the player hears of it only when he saves");
        return message;
    }

    Reopening Open(MemoryFiles disk, Action<Player>? thenDo = null)
    {
        var opened = Reopening.Open(folder, disk, thenDo);
        if (opened.IsPlayed)
            _faults.AddRange(new Witness(folder).FindLosses(opened.Farm));
        return opened;
    }

    MemoryFiles CopyDisk()
    {
        var disk = new MemoryFiles();
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            disk.Write(file, File.ReadAllBytes(file));
        return disk;
    }

    void Check(bool holds, string fault)
    {
        if (!holds)
            _faults.Add(fault);
    }

    int Print(string misfortune, string message)
    {
        Check(message != "", "the player is told nothing");
        Console.WriteLine($"{misfortune,-20} {message}");
        foreach (var fault in _faults)
            Console.WriteLine("  " + fault);
        var failures = Math.Min(_faults.Count, 1);
        _faults.Clear();
        return failures;
    }

    static void PutBackOlderFiles(MemoryFiles disk)
    {
        disk.Copy(Witness.SlotFile(0) + FilesExtensions.BackupEnding, Witness.SlotFile(0));
        disk.Delete(StageSaveLoadManager.ToSavePath(StageSaveLoadManager.DefaultSaveFileName));
    }

    static bool IsOfFirstSlot(string file) => file.Contains(StageSaveLoadManager.GetSlotFileName(0));

    /// <summary>The same farm as a later game would write it.</summary>
    static byte[] WithVersion(int version, byte[] farm)
    {
        var text = Encoding.UTF8.GetString(farm);
        var body = text[(text.IndexOf('\n') + 1)..].Replace("\"Version\":1,\n", $"\"Version\":{version},\n");
        var checksum = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(body)));
        return Encoding.UTF8.GetBytes($"{{\"Checksum\":\"{checksum}\",\n{body}");
    }
}
