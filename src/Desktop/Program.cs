using System.Diagnostics;
using SlimeFarm;
using SlimeFarm.Desktop;

// The program that the player starts: one window, one game, one loop.
if (ContentFolder.IsMissing)
{
    DesktopWindow.ShowMessage(GameMain.Title, """
        Unpack the whole zip first, then start SlimeFarm in its folder.
        먼저 압축을 모두 푼 다음, 그 폴더에 있는 SlimeFarm을 실행해 주세요.
        """);
    return 3;
}
using var claim = new FolderLock(DataFolder.Root);
if (claim.IsTaken)
{
    DesktopWindow.ShowMessage(GameMain.Title, GameMain.GetTextBeforeStart("AlreadyRunning"));
    return 2;
}
using var signals = new EndSignals();
using var log = new LogFile(DataFolder.Logs);
var game = default(GameMain);
try
{
    using var window = new DesktopWindow(GameMain.Title, new Vector2(1280, 720), GameMain.FindWindowPlace());
    using var speakers = new Speakers();
    game = new GameMain(window);
    game.Start();
    if (Assets.Sprite("App/icon") is { } icon)
        window.SetIcon(icon);
    window.CloseRequested += game.RequestQuit;
    if (OperatingSystem.IsWindows())
        SessionEnd.Listen(window.Handle, game.SaveNow, game.SaveAndEnd);
    if (DesktopWindow.IsOnX11)
    {
        ScreenLoss.Listen(() =>
        {
            signals.GiveTime(); // a logout sends one as well
            if (!game.HasEnded) // or it is saved already
                game.SaveAndEnd();
        });
    }

    var clock = Stopwatch.StartNew();
    var last = clock.Elapsed;
    while (!game.HasEnded && !signals.HaveCome() && !ScreenLoss.HasCome(window.Wayland))
    {
        window.ReadEvents();
        var now = clock.Elapsed;
        game.Step((float)Math.Min((now - last).TotalSeconds, GameMain.LongestFrame));
        last = now;
        window.Show(game.Draw);
    }
    if (!game.HasEnded)
        game.SaveAndEnd();
    return 0;
}
catch (Exception e)
{
    Log.Exception(e, "The game had to stop");
    game?.SaveAndEnd();
    var advice = game is { HasContent: false }
        ? """
            Some of its files are missing or damaged: unpack the whole zip again.
            게임 파일이 빠졌거나 망가졌어요. 압축을 처음부터 다시 풀어 주세요.

            """
        : "";
    DesktopWindow.ShowMessage(GameMain.Title, $"The game had to stop. {advice}What happened is written in\n{log.File}");
    return 1;
}
finally
{
    game?.Dispose();
}
