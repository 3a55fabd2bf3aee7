using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm.Engine;

/// <summary>
/// A small file of values that has to outlive every misfortune. Beside it lies a copy for the day on which it is damaged. What cannot be
/// read is never written over: it is read again later, and what has changed meanwhile is changed there too. Any thread may use it.
/// </summary>
public sealed class KeptFile
{
    readonly IFiles _files;
    readonly string _path;
    readonly Lock _lock = new();

    /// <summary>Those that are not on the disk yet.</summary>
    readonly List<Action<SaveFile>> _changes = [];

    SaveFile _known = new();

    public KeptFile(IFiles files, string path)
    {
        (_files, _path) = (files, path);
        Try("read", () => DiskTrouble.Insist(Read));
    }

    /// <summary>Until then a value that is missing may still turn up.</summary>
    public bool IsRead { get; private set; }

    SaveFile Values
    {
        get
        {
            if (!IsRead)
                Try("read", Read);
            return _known;
        }
    }

    public bool Has(string key)
    {
        lock (_lock)
            return Values.Has(key);
    }

    /// <summary>A value of another kind counts as missing.</summary>
    public bool TryGet<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        lock (_lock)
            return Values.TryGet(key, out value);
    }

    public void Change(Action<SaveFile> change)
    {
        lock (_lock)
        {
            change(_known);
            _changes.Add(change);
        }
    }

    /// <summary>Brings all changes to the disk. When it refuses they wait for the next time, and the answer is false.</summary>
    public bool TrySave()
    {
        lock (_lock)
        {
            if (_changes.Count > 0 && Try("written", () => DiskTrouble.Insist(Write)))
            {
                _changes.Clear();
                Try("copied", () => _known.Write(_files, _path + FilesExtensions.BackupEnding));
            }
            return _changes.Count == 0;
        }
    }

    void Write()
    {
        if (!IsRead)
            Read();
        _known.Write(_files, _path);
    }

    void Read()
    {
        var values = SaveFile.TryRead(_files, _path) ?? SaveFile.TryRead(_files, _path + FilesExtensions.BackupEnding) ?? new SaveFile();
        foreach (var change in _changes)
            change(values);
        (_known, IsRead) = (values, true);
    }

    bool Try(string what, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"'{_path}' cannot be {what}: {e.Message}");
            return false;
        }
    }
}
