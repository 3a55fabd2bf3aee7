namespace SlimeFarm;

/// <summary>The last farms of each slot, in a folder of their own: one for every save.</summary>
public sealed partial class StageSaveLoadManager
{
    public const int MaxLocalBackupCount = 30;

    const string MetaEnding = ".meta";

    /// <summary>How bringing back the newest backup ended.</summary>
    public enum RestoreLocalBackupResult { Succeeded, SkippedAlreadyLatest, Failed }

    /// <summary>The backups that can be dated, the newest first.</summary>
    public List<(string Path, DateTime Time)> GetLocalBackupList(int slotId) =>
        [.. GetDatedBackups(slotId).Where(static backup => backup.Time > DateTime.MinValue)];

    /// <summary>Puts the newest backup in the slot's place, if it is newer.</summary>
    public RestoreLocalBackupResult TryRestoreFromLocalBackup(int slotId)
    {
        if (GetLocalBackupList(slotId) is not [var newest, ..])
            return RestoreLocalBackupResult.Failed;
        if (GetSlotProperty(slotId).SaveDateTime >= newest.Time)
            return RestoreLocalBackupResult.SkippedAlreadyLatest;
        try
        {
            if (ReadFarm(slotId, newest.Path) is not { } farm)
                return RestoreLocalBackupResult.Failed;
            WriteFarm(PathOf(slotId), farm);
            _summaries.Set(GetSavePropertyKeyName(slotId), SummaryIn(farm));
            _summaries.Write(_files, SummaryPath);
            _properties.Remove(slotId);
            return RestoreLocalBackupResult.Succeeded;
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Bringing back '{newest.Path}' failed");
            return RestoreLocalBackupResult.Failed;
        }
    }

    void SaveLocalBackup(int slotId, SaveFileProperies summary)
    {
        var copy = Path.Combine(GetLocalBackupSlotDir(slotId), $"backup_{summary.SaveDateTime:yyyyMMdd_HHmmss}{SaveFileExtension}");
        _files.Copy(PathOf(slotId), copy);
        var meta = new SaveFile();
        meta.Set(MetaKey, summary);
        meta.Write(_files, copy + MetaEnding);
        PruneOldLocalBackups(slotId);
    }

    void PruneOldLocalBackups(int slotId)
    {
        foreach (var (path, _) in GetDatedBackups(slotId).Skip(MaxLocalBackupCount))
        {
            _files.Delete(path);
            _files.Delete(path + MetaEnding);
        }
        foreach (var unfinished in _files.List(GetLocalBackupSlotDir(slotId), "*" + FilesExtensions.UnfinishedEnding))
            _files.Delete(unfinished);
    }

    /// <summary>The newest first; what cannot be dated counts as the oldest.</summary>
    IEnumerable<(string Path, DateTime Time)> GetDatedBackups(int slotId) =>
        _files.List(GetLocalBackupSlotDir(slotId), "*" + SaveFileExtension)
            .Select(path => (path, GetBackupTime(path)))
            .OrderByDescending(static backup => backup.Item2);

    /// <summary>From the small file beside it: reading thirty farms would take its time.</summary>
    DateTime GetBackupTime(string path)
    {
        try
        {
            return SaveFile.Read(_files, path + MetaEnding).Get<SaveFileProperies>(MetaKey).SaveDateTime;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return DateTime.MinValue;
        }
    }

    static string GetLocalBackupSlotDir(int slotId) =>
        Path.Combine(DataFolder.LocalBackups, $"slot_{slotId}_{GetSlotFileName(slotId)}");
}
