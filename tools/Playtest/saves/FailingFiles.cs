namespace SlimeFarm.Playtest;

/// <summary>A disk that fails for some operations in a row, counted from the first.</summary>
public sealed class FailingFiles(IFiles disk, int firstFailure, int failures) : IFiles
{
    public int Operations { get; private set; }

    public int FirstFailure { get; set; } = firstFailure;

    IFiles Disk => Operations++ - FirstFailure is var at && at >= 0 && at < failures ? throw new IOException("The disk fails.") : disk;

    public bool Exists(string path) => Disk.Exists(path);

    public byte[] Read(string path) => Disk.Read(path);

    public void Write(string path, ReadOnlySpan<byte> content) => Disk.Write(path, content);

    public void Delete(string path) => Disk.Delete(path);

    public void Move(string from, string to, bool overwrite = false) => Disk.Move(from, to, overwrite);

    public IReadOnlyList<string> List(string folder, string pattern = "*") => Disk.List(folder, pattern);

    public byte[] ReadStart(string path, int count) => Disk.ReadStart(path, count);

    public byte[] ReadEnd(string path, int count) => Disk.ReadEnd(path, count);

    public IEnumerable<FolderEntry> Entries(string folder) => Disk.Entries(folder);

    public void MoveFolder(string from, string to) => Disk.MoveFolder(from, to);

    public void CreateFolder(string path) => Disk.CreateFolder(path);

    public void DeleteFolder(string path) => Disk.DeleteFolder(path);
}
