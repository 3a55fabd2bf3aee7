using System.Runtime.InteropServices;

namespace SlimeFarm.Engine;

/// <summary>The files of this machine.</summary>
public sealed partial class DiskFiles : IFiles
{
    /// <summary>Throws when it cannot tell: a farm behind a locked door is not an empty slot.</summary>
    public bool Exists(string path)
    {
        try
        {
            return !File.GetAttributes(path).HasFlag(FileAttributes.Directory);
        }
        catch (IOException e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return false;
        }
    }

    /// <summary>What has no length, such as a link to a device, is empty: it might never end.</summary>
    public byte[] Read(string path) => ReadStart(path, Array.MaxLength);

    public byte[] ReadStart(string path, int count) => ReadPart(path, count, atEnd: false);

    public byte[] ReadEnd(string path, int count) => ReadPart(path, count, atEnd: true);

    /// <summary>In small parts: whoever has written a large file need not hold it twice.</summary>
    public bool Holds(string path, ReadOnlySpan<byte> content)
    {
        using var stream = File.OpenRead(path);
        Span<byte> part = stackalloc byte[4096];
        for (int count; (count = stream.Read(part)) > 0; content = content[count..])
        {
            if (!content.StartsWith(part[..count]))
                return false;
        }
        return content.IsEmpty;
    }

    public void Write(string path, ReadOnlySpan<byte> content)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            CreateFolder(folder);
        using var stream = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        stream.Write(content);
        stream.Flush(flushToDisk: true);
    }

    public void Delete(string path)
    {
        if (Exists(path))
            File.Delete(path);
    }

    public void Move(string from, string to, bool overwrite = false)
    {
        File.Move(from, to, overwrite);
        FlushFolder(Path.GetDirectoryName(Path.GetFullPath(to))!);
    }

    public IReadOnlyList<string> List(string folder, string pattern = "*")
    {
        if (!Directory.Exists(folder))
            return [];
        var found = Directory.GetFiles(folder, pattern);
        Array.Sort(found, StringComparer.Ordinal);
        return found;
    }

    public IEnumerable<FolderEntry> Entries(string folder) => Directory.Exists(folder)
        ? new DirectoryInfo(folder).EnumerateFileSystemInfos().Select(static entry => new FolderEntry(
            entry.Name, entry is FileInfo { LinkTarget: null } file ? file.Length : 0, entry is DirectoryInfo, entry.LinkTarget != null))
        : [];

    public void CreateFolder(string path) => Directory.CreateDirectory(path);

    public void MoveFolder(string from, string to) => Directory.Move(from, to);

    public void DeleteFolder(string path)
    {
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
    }

    /// <summary>On Unix a new name outlives a power cut only when its folder is flushed. Failing at it is no harm.</summary>
    static void FlushFolder(string path)
    {
        const int readOnly = 0;
        if (OperatingSystem.IsWindows())
            return;
        var folder = Open(path, readOnly);
        if (folder < 0)
            return;
        Sync(folder);
        Close(folder);
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Sync(int file);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int file);

    static byte[] ReadPart(string path, int count, bool atEnd)
    {
        using var stream = File.OpenRead(path);
        if (!stream.CanSeek)
            return [];
        var part = new byte[Math.Min(count, stream.Length)];
        stream.Position = atEnd ? stream.Length - part.Length : 0;
        stream.ReadExactly(part);
        return part;
    }
}
