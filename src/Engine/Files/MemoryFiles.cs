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

    /// <summary>Another disk with the same files.</summary>
    public MemoryFiles Copy()
    {
        var copy = new MemoryFiles();
        lock (_lock)
        {
            foreach (var (path, content) in _files)
                copy._files.Add(path, content);
        }
        return copy;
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

    public byte[] ReadStart(string path, int count) => [.. Read(path).Take(count)];

    public byte[] ReadEnd(string path, int count) => [.. Read(path).TakeLast(count)];

    public void Write(string path, ReadOnlySpan<byte> content)
    {
        lock (_lock)
        {
            CheckRight();
            Remove(path);
            var written = Math.Min(Room, content.Length);
            Room -= written;
            _files[path] = content[..written].ToArray();
            if (written < content.Length)
                throw new IOException($"There is no room left for '{path}'.", DiskTrouble.NoRoom);
        }
    }

    public void Delete(string path)
    {
        lock (_lock)
        {
            if (!_files.ContainsKey(path))
                return;
            CheckRight();
            Remove(path);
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
            Remove(to);
            _files[to] = content;
        }
    }

    public IReadOnlyList<string> List(string folder, string pattern = "*")
    {
        lock (_lock)
            return [.. _files.Keys.Where(path => Path.GetDirectoryName(path) == folder && Matches(pattern, path))];
    }

    public IEnumerable<FolderEntry> Entries(string folder)
    {
        lock (_lock)
        {
            return [.. Inside(folder).Select(path => path[(folder.Length + 1)..].Split(Path.DirectorySeparatorChar) switch
            {
                [var file] => new FolderEntry(file, _files[path].Length),
                var parts => new FolderEntry(parts[0], 0, IsFolder: true),
            }).Distinct()];
        }
    }

    public void MoveFolder(string from, string to)
    {
        lock (_lock)
        {
            if (Inside(to).Length > 0)
                throw new IOException($"There is a '{to}' already.");
            foreach (var file in Inside(from))
                Move(file, to + file[from.Length..]);
        }
    }

    /// <summary>Folders need no making here: they are there as long as they hold a file.</summary>
    public void CreateFolder(string path) => CheckRight();

    public void DeleteFolder(string path)
    {
        lock (_lock)
        {
            CheckRight();
            foreach (var file in Inside(path))
                Remove(file);
        }
    }

    string[] Inside(string folder) =>
        [.. _files.Keys.Where(file => file.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal))];

    void Remove(string path)
    {
        if (_files.Remove(path, out var content))
            Room = (int)Math.Min((long)Room + content.Length, int.MaxValue);
    }

    static bool Matches(string pattern, string path) => FileSystemName.MatchesSimpleExpression(pattern, Path.GetFileName(path));

    byte[] Find(string path) => _files.GetValueOrDefault(path) ?? throw new FileNotFoundException($"There is no '{path}'.", path);

    void CheckRight()
    {
        if (IsReadOnly)
            throw new UnauthorizedAccessException("Nothing may be written here.");
    }
}
