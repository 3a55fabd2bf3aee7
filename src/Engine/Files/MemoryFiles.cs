using System.IO.Enumeration;

namespace SlimeFarm.Engine;

/// <summary>A disk in memory for tests and long runs. It can run full in the middle of a write, or refuse to be written.</summary>
public sealed class MemoryFiles : IFiles
{
    readonly SortedDictionary<string, byte[]> _files = new(StringComparer.Ordinal);
    readonly Lock _lock = new();

    /// <summary>Bytes that can still be written. The write that needs more leaves the part that fits, and fails.</summary>
    public int Room { get; set; } = int.MaxValue;

    /// <summary>Without the right to write, nothing can be changed.</summary>
    public bool IsReadOnly { get; set; }

    public IReadOnlyList<string> Paths
    {
        get
        {
            lock (_lock)
                return [.. _files.Keys];
        }
    }

    public bool Exists(string path)
    {
        lock (_lock)
            return _files.ContainsKey(path);
    }

    public byte[] Read(string path)
    {
        lock (_lock)
            return [.. Find(path)];
    }

    public void Write(string path, ReadOnlySpan<byte> content)
    {
        lock (_lock)
        {
            CheckRight();
            var written = Math.Min(Room, content.Length);
            Room -= written;
            _files[path] = content[..written].ToArray();
            if (written < content.Length)
                throw new IOException($"There is no room left for '{path}'.");
        }
    }

    public void Delete(string path)
    {
        lock (_lock)
        {
            CheckRight();
            _files.Remove(path);
        }
    }

    public void Move(string from, string to, bool overwrite = false)
    {
        lock (_lock)
        {
            CheckRight();
            var content = Find(from);
            if (!overwrite && _files.ContainsKey(to))
                throw new IOException($"There is a '{to}' already.");
            _files.Remove(from);
            _files[to] = content;
        }
    }

    public IReadOnlyList<string> List(string folder, string pattern = "*")
    {
        lock (_lock)
            return [.. _files.Keys.Where(path => Path.GetDirectoryName(path) == folder && Matches(pattern, path))];
    }

    /// <summary>Folders need no making here: they are there as long as they hold a file.</summary>
    public void CreateFolder(string path) => CheckRight();

    public void DeleteFolder(string path)
    {
        lock (_lock)
        {
            CheckRight();
            var inside = path + Path.DirectorySeparatorChar;
            foreach (var file in _files.Keys.Where(file => file.StartsWith(inside, StringComparison.Ordinal)).ToArray())
                _files.Remove(file);
        }
    }

    static bool Matches(string pattern, string path) => FileSystemName.MatchesSimpleExpression(pattern, Path.GetFileName(path));

    byte[] Find(string path) => _files.GetValueOrDefault(path) ?? throw new FileNotFoundException($"There is no '{path}'.", path);

    void CheckRight()
    {
        if (IsReadOnly)
            throw new UnauthorizedAccessException("Nothing may be written here.");
    }
}
