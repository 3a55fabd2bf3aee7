using Copy = (string Path, SlimeFarm.SaveFileProperies? Summary);

namespace SlimeFarm;

/// <summary>The last farms of each slot, in a folder of their own: one for every save. Their numbers order them, not the clock.</summary>
public sealed partial class StageSaveLoadManager
{
    public const int MaxLocalBackupCount = 30;

    const string MetaEnding = ".meta";

    /// <summary>So many of each farm never make room for anything.</summary>
    const int FewestBackups = 3;

    /// <summary>How bringing back the newest backup ended.</summary>
    public enum RestoreLocalBackupResult { Succeeded, SkippedAlreadyLatest, Failed }

    public static string LocalBackupRootPath => Path.Combine(DataFolder.Root, "LocalBackup");

    public static string GetLocalBackupSlotDir(int slotId) => Path.Combine(LocalBackupRootPath, $"slot_{slotId}_{GetSlotFileName(slotId)}");

    public static string GetLocalBackupFilePathWithTimestamp(int slotId, DateTime time) =>
        Path.Combine(GetLocalBackupSlotDir(slotId), $"backup_{time:yyyyMMdd_HHmmss}{SaveFileExtension}");

    /// <summary>The backups of the farm that lives in the slot, the newest first; none when the folder cannot be listed.</summary>
    public List<(string Path, DateTime Time)> GetLocalBackupList(int slotId)
    {
        var list = new List<(string, DateTime)>();
        Try($"Listing the backups of slot {slotId}", () =>
            list.AddRange(OfThisFarm(slotId, GetBackups(slotId)).Select(static backup => (backup.Path, backup.Summary!.SaveDateTime))));
        return list;
    }

    public string? GetLatestLocalBackupFilePath(int slotId) => GetLocalBackupList(slotId) is [var newest, ..] ? newest.Path : null;

    /// <summary>The slot's file is older than its backups, as after copying it from elsewhere, or gone with its folder.</summary>
    public bool HasNewerBackup(int slotId)
    {
        var isNewer = false;
        Try($"Comparing slot {slotId} with its backups", () =>
            isNewer = !HasCopyToTry && GetLatestLocalBackupFilePath(slotId) is { } path && IsAheadOfSlot(slotId, GetBackupSummary(path)));
        return isNewer;
    }

    /// <summary>Puts the newest backup in the slot's place, if it is newer.</summary>
    public RestoreLocalBackupResult TryRestoreFromLocalBackup(int slotId)
    {
        try
        {
            if (GetLatestLocalBackupFilePath(slotId) is not { } path
                || SaveFile.TryRead(_files, path) is not { } farm || !ValidateFile(slotId, farm)
                || (SummaryIn(farm) ?? GetBackupSummary(path)) is not { } summary)
                return RestoreLocalBackupResult.Failed;
            if (!IsAheadOfSlot(slotId, summary))
                return RestoreLocalBackupResult.SkippedAlreadyLatest;
            WriteFarm(slotId, farm);
            SaveSlotProperties(summary);
            InvalidateSlotPropertyCache(slotId);
            return RestoreLocalBackupResult.Succeeded;
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Bringing back the backup of slot {slotId} failed");
            return RestoreLocalBackupResult.Failed;
        }
    }

    /// <summary>A damaged or missing file of a known farm is not behind: loading repairs it, and says so.</summary>
    bool IsAheadOfSlot(int slotId, SaveFileProperies? backup)
    {
        if (backup == null)
            return false;
        if (!_files.Exists(SlotPath(slotId)))
            return GetStoredSummary(slotId) == null;
        return Peek(SlotPath(slotId)) is { } own && ValidateFile(slotId, own)
            && backup.IsNewerThan(SummaryIn(own) ?? GetSlotProperty(slotId));
    }

    void SaveLocalBackup(SaveFile farm, SaveFileProperies summary)
    {
        var slotId = summary.SlotId;
        var copy = GetLocalBackupFilePathWithTimestamp(slotId, summary.SaveDateTime);
        WithRoom(() => farm.Write(_files, copy));
        var meta = new SaveFile();
        meta.Set(MetaKey, summary);
        DiskTrouble.Insist(() => meta.Write(_files, copy + MetaEnding));
        _files.Delete(DeletionMarkPath(slotId)); // the newest backup is of a living farm again
        Log.Info($"[LocalBackup] 슬롯{slotId} 백업 완료: {copy} / SaveDateTime: {summary.SaveDateTime:yyyy-MM-dd HH:mm:ss}");
        PruneOldLocalBackups(slotId);
    }

    void PruneOldLocalBackups(int slotId)
    {
        foreach (var (path, _) in GetBackups(slotId).Skip(MaxLocalBackupCount))
            DeleteBackup(path);
        foreach (var unfinished in _files.List(GetLocalBackupSlotDir(slotId), "backup_*" + FilesExtensions.UnfinishedEnding))
            _files.Delete(unfinished);
    }

    void DeleteBackup(string path)
    {
        _files.Delete(path);
        _files.Delete(path + MetaEnding);
        Log.Info("[LocalBackup] 오래된 백업 삭제: " + path);
    }

    /// <summary>Where the disk has no room for what must be written, the oldest backups of all farms give way one by one.</summary>
    void WithRoom(Action write)
    {
        while (true)
        {
            try
            {
                DiskTrouble.Insist(write);
                return;
            }
            catch (IOException e) when (DiskTrouble.IsNoRoom(e))
            {
                var spare = Enumerable.Range(0, MaxSlots).SelectMany(slotId => GetBackups(slotId).Skip(FewestBackups)).ToList();
                if (spare.Count == 0)
                    throw;
                DeleteBackup(spare.MinBy(static backup => backup.Summary?.SaveDateTime).Path);
            }
        }
    }

    /// <summary>A folder that cannot be listed must not keep the player from his farm.</summary>
    long GetHighestBackupNumber(int slotId)
    {
        var highest = 0L;
        Try($"Listing the backups of slot {slotId}", () => highest = GetBackups(slotId).FirstOrDefault().Summary?.SaveNumber ?? 0);
        return highest;
    }

    /// <summary>
    /// What a damaged farm may come back from, the newest first: its backups and the copy beside its file. Throws when the disk hides them,
    /// or the farm would be given up for lost.
    /// </summary>
    IEnumerable<Copy> GetCopies(int slotId)
    {
        var beside = SlotPath(slotId) + FilesExtensions.BackupEnding;
        var copies = GetBackups(slotId)
            .Select(backup => backup with { Summary = backup.Summary ?? SummaryIn(SaveFile.TryRead(_files, backup.Path)) });
        if (SaveFile.TryRead(_files, beside) is { } farm)
            copies = copies.Append((beside, SummaryIn(farm) ?? new SaveFileProperies { SlotId = slotId, SaveDateTime = default }));
        return OfThisFarm(slotId, NewestFirst(copies));
    }

    /// <summary>When nothing else tells which farm lives in the slot, it is that of the newest copy, unless that was deleted.</summary>
    IEnumerable<Copy> OfThisFarm(int slotId, List<Copy> copies)
    {
        var farm = GetOwnSummary(slotId) ?? GetStoredSummary(slotId) ?? (IsDeleted(slotId) ? null : copies.FirstOrDefault().Summary);
        return farm == null ? [] : copies.Where(copy => copy.Summary?.FarmId == farm.FarmId);
    }

    List<Copy> GetBackups(int slotId) =>
        NewestFirst(_files.List(GetLocalBackupSlotDir(slotId), "*" + SaveFileExtension).Select(path => (path, GetBackupSummary(path))));

    /// <summary>From the small file beside it: reading thirty farms would take its time.</summary>
    SaveFileProperies? GetBackupSummary(string path) => SummaryIn(Peek(path + MetaEnding));

    bool IsDeleted(int slotId) => _files.Exists(DeletionMarkPath(slotId));

    static string DeletionMarkPath(int slotId) => Path.Combine(GetLocalBackupSlotDir(slotId), "deleted");

    /// <summary>What has no summary counts as the oldest.</summary>
    static List<Copy> NewestFirst(IEnumerable<Copy> copies) =>
        [.. copies.OrderByDescending(static copy => (copy.Summary?.SaveNumber, copy.Summary?.SaveDateTime))];
}
