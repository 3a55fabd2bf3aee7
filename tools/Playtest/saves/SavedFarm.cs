namespace SlimeFarm.Playtest;

/// <summary>A farm with every building and a few saves behind it, on a disk in memory of which each misfortune gets a copy.</summary>
public sealed class SavedFarm
{
    const int Slimes = 4, Saves = 3;

    readonly MemoryFiles _disk = new();

    public SavedFarm(string folder)
    {
        Folder = folder;
        using (var player = new Player(new Vector2(1280, 720), data: folder, files: _disk))
        {
            FullFarm.Begin(player, Slimes);
            player.Wait(5);
            for (var i = 1; i <= Saves; i++)
            {
                Clocks.Wall = new StoppedWall(new DateTime(2026, 5, 1, 8, i, 0));
                Farms.Save();
            }
        }
        Whole = Open(CopyDisk(), static _ => { }).Holdings;
    }

    public string Folder { get; }

    /// <summary>What it has in each of its saves.</summary>
    public Holdings Whole { get; }

    public MemoryFiles CopyDisk() => _disk.Copy();

    /// <summary>Starts the farm; what follows is only done when it plays.</summary>
    public Reopening Open(IFiles disk, Action<Player> thenDo) => Reopening.Open(Folder, disk, player =>
    {
        if (!Farms.IsPlaying())
            return;
        thenDo(player);
    });
}
