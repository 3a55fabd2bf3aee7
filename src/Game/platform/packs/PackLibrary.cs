using System.Security.Cryptography;
using R3;

namespace SlimeFarm;

/// <summary>
/// The packs on this machine. Each is one flat folder, named by its id, which a player copies to hand it to a friend. Every sound pack has
/// its record, subscribed or not: a farm that is loaded cannot show what has none.
/// </summary>
public sealed class PackLibrary
{
    const string MineKey = "MyPacks", SubscribedKey = "SubscribedPacks";

    readonly IFiles _files;
    readonly Preferences _preferences;
    readonly GameDatabase _database;
    readonly PackRecords _records;

    /// <summary>None for a pack that was refused.</summary>
    readonly Dictionary<ulong, Pack?> _packs = [];

    HashSet<ulong> _mine = [], _subscribed = [];

    public PackLibrary(IFiles files, Preferences preferences, GameDatabase database)
    {
        (_files, _preferences, _database, _records) = (files, preferences, database, new PackRecords(database));
        Reload();
    }

    /// <summary>Packs have come, gone or changed.</summary>
    public Signal<Unit> Changed { get; } = new();

    public string UGCRootPath { get; } = DataFolder.Shared;

    /// <summary>Why the folder could not be listed the last time; none when it could.</summary>
    public string? Problem { get; private set; }

    public Pack? Find(ulong id) => _packs.GetValueOrDefault(id);

    public bool IsMine(ulong id) => _mine.Contains(id);

    public string FolderOf(ulong id) => Path.Combine(UGCRootPath, $"{id}");

    /// <summary>The newest first, and what was refused last.</summary>
    public IEnumerable<SteamSubscribedItemInfo> List(Func<ulong, bool> wanted) =>
        _packs.Keys.Where(wanted).OrderByDescending(id => Find(id)?.Meta.TimeUpdated).ThenBy(static id => id).Select(Describe);

    public bool IsSubscribed(ulong id) => _subscribed.Contains(id);

    /// <summary>Looks at the folder anew.</summary>
    public void Reload()
    {
        (_mine, _subscribed) = (ReadIds(_preferences.GetText(MineKey)), ReadIds(_preferences.GetText(SubscribedKey)));
        if (FindFolders() is not { } found)
            return;
        foreach (var id in _packs.Keys.Except(found.Keys).ToArray())
            Drop(id);
        ReadAll(found);
        Changed.Publish(Unit.Default);
    }

    /// <summary>Shows the pack's thing in the shops, or takes it out of them.</summary>
    public void SetSubscribed(ulong id, bool isSubscribed)
    {
        Remember(SubscribedKey, _subscribed, id, isSubscribed);
        _records.Find(id)?.IsListUp = isSubscribed;
    }

    /// <summary>Makes a pack, or with its <paramref name="id"/> replaces one. When that fails, everything is as it was.</summary>
    public async Task<bool> Publish(ulong id, DataSteamUGCMeta meta, SteamUGCContent content, DataSteamUGCDecorationPack? farm = null)
    {
        id = id != 0 ? id : DrawId();
        var (folder, fresh) = (FolderOf(id), FolderOf(id) + FilesExtensions.UnfinishedEnding);
        try
        {
            await Worker.Run(() => DiskTrouble.Insist(() =>
            {
                _files.DeleteFolder(fresh);
                new PackWriter(_files, fresh).Write(meta, content, farm);
            }));
            var problem = "";
            if (!DiskTrouble.Insist(() => PackReader.TryRead(_files, _database, fresh, id, out _, out problem)))
                throw new IOException("Nobody could load it: " + problem);
            Remember(MineKey, _mine, id, true); // now, as a pack without an owner could never be changed
            SetSubscribed(id, true);
            DiskTrouble.Insist(() => Replace(folder, fresh));
        }
        catch (Exception e) when (DiskTrouble.Is(e))
        {
            Log.Warning($"The pack {id} was not written: {e.Message}");
            TryDelete(fresh);
            return false;
        }
        (content.ContentFolderPath, content.PreviewPath) = (folder, Path.Combine(folder, Pack.PreviewFile));
        ReadAll(new Dictionary<ulong, bool> { [id] = false });
        Changed.Publish(Unit.Default);
        return true;
    }

    /// <summary>Only the player's own packs.</summary>
    public bool Delete(ulong id)
    {
        if (!IsMine(id) || !TryDelete(FolderOf(id)))
            return false;
        Remember(MineKey, _mine, id, false);
        SetSubscribed(id, false);
        Drop(id);
        Changed.Publish(Unit.Default);
        return true;
    }

    /// <summary>Shows a pack's folder in the system's file manager; for id 0 the folder of all.</summary>
    public void Open(ulong id = 0)
    {
        _files.CreateFolder(UGCRootPath);
        Services.Get<IWindow>().Open(Find(id) == null ? UGCRootPath : FolderOf(id)); // a refused one may be a link to anything
    }

    /// <summary>Their ids, and which of them are links. Where there are too many, those in use go first.</summary>
    Dictionary<ulong, bool>? FindFolders()
    {
        Problem = null;
        try
        {
            return DiskTrouble.Insist(() =>
            {
                PutBackOldPacks();
                return _files.Entries(UGCRootPath).Where(static entry => entry.IsFolder && PackGuid.ParseId(entry.Name) != 0)
                    .Select(static entry => (Id: PackGuid.ParseId(entry.Name), entry.IsLink))
                    .OrderByDescending(entry => IsMine(entry.Id) || IsSubscribed(entry.Id)).ThenBy(static entry => entry.Id)
                    .Take(PackLimits.Packs).ToDictionary();
            });
        }
        catch (Exception e) when (DiskTrouble.Is(e))
        {
            Log.Warning("The folder of packs cannot be read: " + (Problem = e.Message));
            return null;
        }
    }

    /// <summary>A game that ended in the middle of an update has left the old pack beside its place, and nothing in it.</summary>
    void PutBackOldPacks()
    {
        foreach (var folder in _mine.Select(FolderOf))
        {
            var old = folder + FilesExtensions.BackupEnding;
            if (!_files.Entries(old).Any() || _files.Entries(folder).Any())
                continue;
            _files.DeleteFolder(folder);
            _files.MoveFolder(old, folder);
        }
    }

    /// <summary>Those that the disk keeps back are waited for together: many of them must not hold up the game for long.</summary>
    void ReadAll(Dictionary<ulong, bool> found)
    {
        var left = new Dictionary<ulong, bool>(found);
        try
        {
            DiskTrouble.Insist(() => ReadRest(left));
        }
        catch (Exception e) when (DiskTrouble.Is(e))
        {
            Log.Warning($"The packs {string.Join(", ", left.Keys)} cannot be read now: {e.Message}");
            foreach (var id in left.Keys)
                _packs.TryAdd(id, null);
        }
    }

    void ReadRest(Dictionary<ulong, bool> left)
    {
        Exception? trouble = null;
        foreach (var (id, isLink) in left)
        {
            try
            {
                Read(id, isLink);
                left.Remove(id);
            }
            catch (Exception e) when (DiskTrouble.Is(e))
            {
                trouble = e;
            }
        }
        if (trouble != null)
            throw trouble;
    }

    void Read(ulong id, bool isLink)
    {
        var problem = "it is a link";
        if (!isLink && PackReader.TryRead(_files, _database, FolderOf(id), id, out var pack, out problem))
        {
            _records.Put(_packs[id] = pack);
            _records.Find(id)?.IsListUp = IsSubscribed(id);
            return;
        }
        if (!_packs.TryGetValue(id, out var before) || before != null)
            Log.Warning($"The pack {id} is refused: {problem}.");
        _packs[id] = null;
        _records.Remove(id);
    }

    void Drop(ulong id)
    {
        _packs.Remove(id);
        _records.Remove(id);
    }

    SteamSubscribedItemInfo Describe(ulong id)
    {
        var pack = Find(id);
        var meta = pack?.Meta ?? new DataSteamUGCMeta();
        return new SteamSubscribedItemInfo
        {
            Title = meta.Title,
            Description = meta.Description,
            OwnerName = meta.OwnerName,
            TimeUpdated = meta.TimeUpdated,
            IsUnknownContents = pack == null,
            SteamMetaJson = PackJson.Write(new DataSteamUGCSteamMeta(id, meta.Kind)),
            Status = { IsInstalled = pack != null, IsSubscribed = IsSubscribed(id) },
        };
    }

    /// <summary>The old pack stays beside its place until the new one is there.</summary>
    void Replace(string folder, string fresh)
    {
        if (!_files.Entries(folder).Any())
        {
            _files.DeleteFolder(folder);
            _files.MoveFolder(fresh, folder);
            return;
        }
        var old = folder + FilesExtensions.BackupEnding;
        _files.DeleteFolder(old);
        _files.MoveFolder(folder, old);
        try
        {
            _files.MoveFolder(fresh, folder);
        }
        catch (Exception e) when (DiskTrouble.Is(e))
        {
            _files.MoveFolder(old, folder);
            throw;
        }
        TryDelete(old);
    }

    bool TryDelete(string folder)
    {
        try
        {
            DiskTrouble.Insist(() => _files.DeleteFolder(folder));
            return true;
        }
        catch (Exception e) when (DiskTrouble.Is(e))
        {
            Log.Warning($"'{folder}' cannot be deleted: {e.Message}");
            return false;
        }
    }

    /// <summary>Not the game's own chance: two players must never draw the same.</summary>
    ulong DrawId()
    {
        var id = BitConverter.ToUInt64(RandomNumberGenerator.GetBytes(sizeof(ulong)));
        return id == 0 || _packs.ContainsKey(id) ? DrawId() : id;
    }

    static HashSet<ulong> ReadIds(string text) => [.. text.Split(',').Select(PackGuid.ParseId).Where(static id => id != 0)];

    void Remember(string key, HashSet<ulong> ids, ulong id, bool isAmong)
    {
        if (isAmong ? !ids.Add(id) : !ids.Remove(id))
            return;
        _preferences.Change(key, text => string.Join(',', isAmong ? ReadIds(text).Append(id) : ReadIds(text).Where(other => other != id)));
        _preferences.Save();
    }
}
