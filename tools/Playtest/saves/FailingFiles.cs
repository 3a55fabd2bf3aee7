namespace SlimeFarm.Playtest;

/// <summary>A disk that fails for some operations in a row, counted from the first.</summary>
public sealed class FailingFiles(IFiles disk, int firstFailure, int failures) : UnreliableFiles
{
    public int Operations { get; private set; }

    public int FirstFailure { get; set; } = firstFailure;

    protected override IFiles Reach(string path) =>
        Operations++ - FirstFailure is var at && at >= 0 && at < failures ? throw new IOException("The disk fails.") : disk;
}
