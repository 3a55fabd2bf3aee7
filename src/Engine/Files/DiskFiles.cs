namespace SlimeFarm.Engine;

/// <summary>The files of this machine.</summary>
public sealed class DiskFiles : IFiles
{
    public bool Exists(string path) => File.Exists(path);

    public byte[] Read(string path) => File.ReadAllBytes(path);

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

    public void Move(string from, string to, bool overwrite = false) => File.Move(from, to, overwrite);

    public IReadOnlyList<string> List(string folder, string pattern = "*")
    {
        if (!Directory.Exists(folder))
            return [];
        var found = Directory.GetFiles(folder, pattern);
        Array.Sort(found, StringComparer.Ordinal);
        return found;
    }

    public void CreateFolder(string path) => Directory.CreateDirectory(path);

    public void DeleteFolder(string path)
    {
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
    }
}
