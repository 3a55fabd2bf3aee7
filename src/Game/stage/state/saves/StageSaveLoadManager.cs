using System.Security.Cryptography;
using System.Text;

namespace SlimeFarm;

/// <summary>Keeps the five save slots: their files, their summaries, and which one is played.</summary>
public sealed partial class StageSaveLoadManager
{
    public const int MaxSlots = 5;
    public const string SaveFileExtension = ".dat";
    public const string DefaultSaveFileName = "save.dat";
    public const string SaveRootKey = "GameStageDataRoot";

    /// <summary>The summary in a farm's own file and beside each of its backups.</summary>
    public const string MetaKey = "BackupMeta";

    const string LastSlotKey = "LastSaveSlotId";

    readonly IFiles _files;
    readonly SaveFile _summaries;
    readonly Dictionary<int, SaveFileProperies> _properties = [];

    public StageSaveLoadManager(IFiles files)
    {
        _files = files;
        MigrateLegacySaveFiles();
        _summaries = ReadSummaries();
        CurrentSlotId = _summaries.Get(LastSlotKey, 0);
    }

    /// <summary>-1 while no slot is chosen.</summary>
    public int CurrentSlotId { get; private set; }

    static string SummaryPath => Path.Combine(DataFolder.Saves, DefaultSaveFileName);

    public void SetCurrentSlotId(int slotId)
    {
        if (slotId != -1)
            CheckSlot(slotId);
        CurrentSlotId = slotId;
    }

    /// <summary>The same record every time: what is changed in it is saved with the slot.</summary>
    public SaveFileProperies GetSlotProperty(int slotId)
    {
        CheckSlot(slotId);
        if (!_properties.TryGetValue(slotId, out var known))
            _properties[slotId] = known = FindSummary(slotId);
        return known;
    }

    public List<SaveFileProperies> GetAllSlotsProperies() => [.. Enumerable.Range(0, MaxSlots).Select(GetSlotProperty)];

    /// <summary>The backups stay: whoever regrets it can be helped.</summary>
    public void DeleteSlot(int slotId)
    {
        CheckSlot(slotId);
        _properties.Remove(slotId);
        _summaries.Remove(GetSavePropertyKeyName(slotId));
        _summaries.Write(_files, SummaryPath);
        _files.Delete(PathOf(slotId));
    }

    /// <summary>Early versions of the game left the saves in the top of the data folder.</summary>
    void MigrateLegacySaveFiles()
    {
        string[] endings = ["", ".dat", ".bak", ".tmp", ".meta", ".bac"];
        foreach (var file in _files.List(DataFolder.Root))
        {
            var home = Path.Combine(DataFolder.Saves, Path.GetFileName(file));
            if (endings.Contains(Path.GetExtension(file).ToLowerInvariant()) && !_files.Exists(home))
                Try($"Moving '{file}' to the saves", () => MoveToSaves(file, home));
        }
    }

    void MoveToSaves(string file, string home)
    {
        _files.CreateFolder(DataFolder.Saves);
        _files.Move(file, home);
    }

    SaveFile ReadSummaries()
    {
        try
        {
            return SaveFile.Open(_files, SummaryPath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The summaries of the farms are lost and will be read from the farms: {e.Message}");
            return new SaveFile();
        }
    }

    /// <summary>A farm without a summary, or with a lost one, has kept it in its own file.</summary>
    SaveFileProperies FindSummary(int slotId)
    {
        var key = GetSavePropertyKeyName(slotId);
        if (_summaries.Has(key))
            return _summaries.Get<SaveFileProperies>(key);
        var summary = new SaveFileProperies { SlotId = slotId, SlotName = SaveFileProperies.FirstNameOf(slotId) };
        if (!_files.Exists(PathOf(slotId)))
            return summary;
        summary.FarmLevel = 1; // somebody lives there, even if nothing can be read
        var kept = GetFilesToLoad(slotId).Select(file => SummaryIn(ReadFarm(slotId, file)));
        Try($"Looking for the summary of slot {slotId}", () => summary = kept.FirstOrDefault(static found => found != null) ?? summary);
        return summary;
    }

    /// <summary>None in farms of the first versions.</summary>
    static SaveFileProperies? SummaryIn(SaveFile? farm) => farm?.Get<SaveFileProperies?>(MetaKey, null);

    static string PathOf(int slotId) => Path.Combine(DataFolder.Saves, GetSlotFileName(slotId));

    public static string GetSlotFileName(int slotId) =>
        Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes($"SAVE_RZ_{slotId}{SaveFileExtension}")));

    static string GetSavePropertyKeyName(int slotId) => $"SaveFileProperies_{slotId}{SaveFileExtension}";

    static void CheckSlot(int slotId)
    {
        if (slotId is < 0 or >= MaxSlots)
            throw new ArgumentOutOfRangeException(nameof(slotId), slotId, "There are five slots, 0 to 4.");
    }

    /// <summary>For what helps but must not stand in the way of playing or saving.</summary>
    static void Try(string doing, Action action)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            Log.Exception(e, doing);
        }
    }
}
