namespace SlimeFarm.Playtest;

/// <summary>A disk on which something happens before an operation reaches the real one.</summary>
public abstract class UnreliableFiles : IFiles
{
    public bool Exists(string path) => Reach(path).Exists(path);

    public byte[] Read(string path) => Reach(path).Read(path);

    public byte[] ReadStart(string path, int count) => Reach(path).ReadStart(path, count);

    public byte[] ReadEnd(string path, int count) => Reach(path).ReadEnd(path, count);

    public void Write(string path, ReadOnlySpan<byte> content) => Reach(path).Write(path, content);

    public void Delete(string path) => Reach(path).Delete(path);

    public virtual void Move(string from, string to, bool overwrite = false) => Reach(to).Move(from, to, overwrite);

    public IReadOnlyList<string> List(string folder, string pattern = "*") => Reach(folder).List(folder, pattern);

    public IEnumerable<FolderEntry> Entries(string folder) => Reach(folder).Entries(folder);

    public void CreateFolder(string path) => Reach(path).CreateFolder(path);

    public void MoveFolder(string from, string to) => Reach(to).MoveFolder(from, to);

    public void DeleteFolder(string path) => Reach(path).DeleteFolder(path);

    /// <summary>The disk below, or an exception in its place.</summary>
    protected abstract IFiles Reach(string path);
}
