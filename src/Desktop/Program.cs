using System.Diagnostics;
using SlimeFarm;
using SlimeFarm.Desktop;

// The program that the player starts: one window, one game, one loop.
using var log = new LogFile(DataFolder.Logs);
var game = default(GameMain);
try
{
    using var window = new DesktopWindow(GameMain.Title, 1280, 720);
    using var speakers = new Speakers();
    game = new GameMain(window);
    game.Start();
    window.CloseRequested += game.RequestQuit;

    var clock = Stopwatch.StartNew();
    var last = clock.Elapsed;
    while (!game.HasEnded)
    {
        window.ReadEvents();
        var now = clock.Elapsed;
        game.Step((float)Math.Min((now - last).TotalSeconds, GameMain.LongestFrame));
        last = now;
        window.Show(game.Draw);
    }
    return 0;
}
catch (Exception e)
{
    Log.Exception(e, "The game had to stop");
    DesktopWindow.ShowError(GameMain.Title, log.File);
    return 1;
}
finally
{
    game?.Dispose();
}
