namespace SlimeFarm.Playtest;

/// <summary>A disk on which another program holds some files: a virus scanner, a synchronised folder.</summary>
public sealed class HeldFiles(IFiles disk, Func<string, bool> isHeld) : UnreliableFiles
{
    public bool IsReleased { get; set; }

    protected override IFiles Reach(string path) =>
        IsReleased || !isHeld(path) ? disk : throw new IOException($"Another program uses '{path}'.");
}
