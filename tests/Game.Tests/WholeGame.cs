using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests;

/// <summary>The whole game as it is shipped, from its real start-up, without a window. <see cref="Farms"/> plays it.</summary>
sealed class WholeGame : IDisposable
{
    static readonly Vector2 WindowSize = new(1280, 720);

    /// <param name="data">The player's folder; without one he is new.</param>
    public WholeGame(string? data = null, PlatformLayer? platform = null, string? content = null)
    {
        Player = new Player(WindowSize, data: data, platform: platform, content: content);
        Player.WaitUntil(Farms.IsTitleShown);
    }

    public Player Player { get; }

    /// <summary>
    /// Starts the game with the test's own records, no pictures and a disk in memory, and leaves its stage empty.
    /// The next start clears it away.
    /// </summary>
    public static void StartWith(params Record[] records)
    {
        Worker.IsInline = true;
        Screen.Size = WindowSize;
        Record[] needed = [new PlayerData { name = "Default", guid = "player" }, new SettingsData { name = "Default", guid = "settings" }];
        var database = new GameDatabase([.. records, .. needed.ExceptBy(records.Select(static r => r.GetType()), static r => r.GetType())]);
        new GameMain(new HeadlessWindow(), new MemoryFiles()) { OwnRecords = database }.Start();
        Assets.Clear(); // or their sizes would decide the tests
        Rng.Seed(1);
    }

    /// <summary>Begins a new farm without lessons.</summary>
    public GameStage BeginFarm()
    {
        Farms.Begin(Player);
        return Farms.Current;
    }

    /// <summary>An error in the log fails the test; one that expects it takes it out of <see cref="Player.Errors"/>.</summary>
    public void Dispose()
    {
        Player.Dispose();
        Assert.True(Player.Errors.Count == 0, string.Join('\n', Player.Errors));
    }
}
