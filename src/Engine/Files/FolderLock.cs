namespace SlimeFarm.Engine;

/// <summary>Keeps a second program out of a folder. The system holds the lock, so it ends with the process, however that ends.</summary>
public sealed class FolderLock : IDisposable
{
    /// <summary>"Somebody else has it" on Linux, macOS and Windows.</summary>
    static readonly int Busy = OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsLinux() ? 11 : 35;

    readonly FileStream? _file;

    /// <summary>Where nothing can be written, nothing can be overwritten either: such a folder counts as free.</summary>
    public FolderLock(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            _file = new FileStream(Path.Combine(folder, "running.lock"), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            IsTaken = e.HResult == Busy;
        }
    }

    /// <summary>Another program was there first.</summary>
    public bool IsTaken { get; }

    public void Dispose() => _file?.Dispose();
}
