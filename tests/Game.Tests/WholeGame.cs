using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests;

/// <summary>The whole game as it is shipped, from its real start-up, without a window. <see cref="Farms"/> plays it.</summary>
sealed class WholeGame : IDisposable
{
    readonly IDisposable _loop;

    /// <param name="data">The player's folder; without one he is new.</param>
    public WholeGame(string? data = null, PlatformLayer? platform = null, string? content = null)
    {
        Player = new Player(new Vector2(1280, 720), data: data, platform: platform, content: content);
        _loop = FrameLoop.Enter();
        Player.WaitUntil(Farms.IsTitleShown);
    }

    public Player Player { get; }

    /// <summary>Begins a new farm without lessons.</summary>
    public GameStage BeginFarm()
    {
        Farms.Begin(Player);
        return Farms.Current;
    }

    public void Dispose()
    {
        _loop.Dispose();
        Player.Dispose();
    }
}
