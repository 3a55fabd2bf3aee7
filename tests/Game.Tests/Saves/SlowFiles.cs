using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Saves;

/// <summary>A disk in memory that, where the first farm lies, takes as long as a test wants, or fails.</summary>
sealed class SlowFiles : UnreliableFiles
{
    readonly MemoryFiles _files = new();

    public volatile bool IsSlow, IsBroken;

    protected override IFiles Reach(string path)
    {
        if (!path.StartsWith(Witness.SlotFile(0)))
            return _files;
        SpinWait.SpinUntil(() => !IsSlow);
        return IsBroken ? throw new IOException("The disk fails.") : _files;
    }
}
