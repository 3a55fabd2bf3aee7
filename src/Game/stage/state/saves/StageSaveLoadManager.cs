using System.Security.Cryptography;
using System.Text;

namespace SlimeFarm;

/// <summary>
/// Keeps the five save slots: their files, their summaries, and which one is played. A farm's own file is the truth; the list of summaries
/// and the small files beside the backups only spare reading it, and what cannot be read in them counts as absent.
/// </summary>
public sealed partial class StageSaveLoadManager : IDisposable
{
    public const int MaxSlots = 5;
    public const string SaveFileExtension = ".dat";
    public const string DefaultSaveFileName = "save.dat";
    public const string SaveRootKey = "GameStageDataRoot";
    public const string SaveFolderRoot = "RUVSaves";

    /// <summary>The summary in a farm's own file and beside each of its backups.</summary>
    public const string MetaKey = "BackupMeta";

    const string LastSlotKey = "LastSaveSlotId";

    readonly IFiles _files;
    readonly KeptFile _summaries;
    readonly Dictionary<int, SaveFileProperies> _properties = [];

    public StageSaveLoadManager(IFiles files)
    {
        _files = files;
        MigrateLegacySaveFiles();
        _summaries = new KeptFile(files, ToSavePath(DefaultSaveFileName));
        Try("Looking for deleted farms", ForgetDeleted);
        CurrentSlotId = _summaries.TryGet<int>(LastSlotKey, out var last) && last is >= 0 and < MaxSlots ? last : 0;
    }

    public static string SaveFolderAbsolutePath => Path.Combine(DataFolder.Root, SaveFolderRoot);

    /// <summary>-1 while no slot is chosen.</summary>
    public int CurrentSlotId { get; private set; }

    public static string ToSavePath(string fileName) => Path.Combine(SaveFolderAbsolutePath, fileName);

    public static string GetSlotFileName(int slotId) =>
        Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes($"SAVE_RZ_{slotId}{SaveFileExtension}")));

    public static string GetSavePropertyKeyName(int slotId) => $"SaveFileProperies_{slotId}{SaveFileExtension}";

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
            _properties[slotId] = known = GetStoredSummary(slotId) ?? FindSummary(slotId);
        return known;
    }

    public List<SaveFileProperies> GetAllSlotsProperies() => [.. Enumerable.Range(0, MaxSlots).Select(GetSlotProperty)];

    public void InvalidateSlotPropertyCache(int slotId) => _properties.Remove(slotId);

    /// <summary>The name is on the disk at once; the date of the save stays. False when the disk refuses it for now.</summary>
    public bool RenameSlot(int slotId, string name)
    {
        var summary = GetSlotProperty(slotId);
        summary.SlotName = name;
        _summaries.Change(summaries =>
        {
            var renamed = summaries.TryGet<SaveFileProperies>(GetSavePropertyKeyName(slotId), out var stored) ? stored : summary;
            renamed.SlotName = name;
            summaries.Set(GetSavePropertyKeyName(slotId), renamed);
        });
        return _summaries.TrySave();
    }

    /// <summary>
    /// Throws when the disk refuses, and then the farm is still there. The backups stay: whoever regrets it can be helped. A mark beside
    /// them says that the farm was not lost.
    /// </summary>
    public void DeleteSlot(int slotId)
    {
        CheckSlot(slotId);
        DiskTrouble.Insist(() => TurnIntoMark(slotId));
        Try("Emptying the mark", () => _files.Write(DeletionMarkPath(slotId), []));
        InvalidateSlotPropertyCache(slotId);
        _summaries.Change(summaries => summaries.Remove(GetSavePropertyKeyName(slotId)));
        _summaries.TrySave();
    }

    /// <summary>A name that the disk has refused gets its last chance.</summary>
    public void Dispose() => _summaries.TrySave();

    /// <summary>Early versions of the game left the saves in the top of the data folder.</summary>
    public void MigrateLegacySaveFiles() => Try("Looking for saves of early versions", () =>
    {
        string[] endings = ["", ".dat", ".bak", ".tmp", ".meta", ".bac"];
        foreach (var file in _files.List(DataFolder.Root).Where(file => endings.Contains(Path.GetExtension(file).ToLowerInvariant())))
            Try($"Moving '{file}' to the saves", () => MoveToSaves(file));
    });

    void MoveToSaves(string file)
    {
        var home = ToSavePath(Path.GetFileName(file));
        if (_files.Exists(home))
            return;
        _files.CreateFolder(SaveFolderAbsolutePath);
        _files.Move(file, home);
    }

    /// <summary>In one step: a farm without a file is either deleted or lost.</summary>
    void TurnIntoMark(int slotId)
    {
        _files.CreateFolder(GetLocalBackupSlotDir(slotId));
        if (_files.Exists(SlotPath(slotId)))
            _files.Move(SlotPath(slotId), DeletionMarkPath(slotId), overwrite: true);
        else
            _files.Write(DeletionMarkPath(slotId), []);
    }

    /// <summary>The disk may have refused to take their summaries out of the list.</summary>
    void ForgetDeleted()
    {
        for (var slotId = 0; slotId < MaxSlots; slotId++)
        {
            var key = GetSavePropertyKeyName(slotId);
            if (IsDeleted(slotId) && !_files.Exists(SlotPath(slotId)))
                _summaries.Change(summaries => summaries.Remove(key));
        }
    }

    SaveFileProperies? GetStoredSummary(int slotId) =>
        _summaries.TryGet<SaveFileProperies>(GetSavePropertyKeyName(slotId), out var stored) && stored.SlotId == slotId
        && stored.FarmLevel > 0
            ? stored
            : null;

    /// <summary>A farm without a summary, or with a lost one, has kept it in its own file.</summary>
    SaveFileProperies FindSummary(int slotId)
    {
        var summary = new SaveFileProperies { SlotId = slotId, SlotName = SaveFileProperies.FirstNameOf(slotId) };
        Try($"Looking for the summary of slot {slotId}", () =>
        {
            if (!_files.Exists(SlotPath(slotId)))
                return;
            summary.FarmLevel = 1; // somebody lives there, even if nothing can be read
            summary = GetOwnSummary(slotId) ?? GetCopies(slotId).FirstOrDefault().Summary ?? summary;
        });
        return summary;
    }

    SaveFileProperies? GetOwnSummary(int slotId) => SummaryIn(Peek(SlotPath(slotId))) is { } own && own.SlotId == slotId ? own : null;

    /// <summary>None for whatever reason.</summary>
    SaveFile? Peek(string path)
    {
        try
        {
            return SaveFile.TryRead(_files, path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"'{path}' cannot be read: {e.Message}");
            return null;
        }
    }

    /// <summary>None in farms of the first versions.</summary>
    static SaveFileProperies? SummaryIn(SaveFile? file) =>
        file != null && file.TryGet<SaveFileProperies>(MetaKey, out var summary) ? summary : null;

    static string SlotPath(int slotId) => ToSavePath(GetSlotFileName(slotId));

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
