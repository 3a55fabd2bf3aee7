namespace SlimeFarm.Engine;

/// <summary>
/// What to do when the disk refuses. A virus scanner, a backup program or a synchronised folder may hold a file for a moment, so whatever
/// matters is tried again for a second.
/// </summary>
public static class DiskTrouble
{
    const int Attempts = 3;

    /// <summary>"There is no room left" on Windows, and on Linux and macOS.</summary>
    public static readonly int NoRoom = OperatingSystem.IsWindows() ? unchecked((int)0x80070070) : 28;

    /// <summary>"Your share of the disk is full" on Linux and macOS. Windows says that there is no room.</summary>
    static readonly int QuotaIsReached = OperatingSystem.IsLinux() ? 122 : 69;

    static readonly TimeSpan Pause = TimeSpan.FromSeconds(0.5);

    /// <summary>A lock, missing rights or a failing disk: it says nothing about the file.</summary>
    public static bool Is(Exception e) => e is UnauthorizedAccessException or IOException and not SaveFileException;

    public static bool IsNoRoom(Exception e) => e is IOException && (e.HResult == NoRoom || e.HResult == QuotaIsReached);

    /// <summary>Holds the calling thread up between the attempts, except where all work is done at once.</summary>
    public static T Insist<T>(Func<T> work)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return work();
            }
            catch (Exception e) when (Is(e) && !IsNoRoom(e) && attempt < Attempts)
            {
                if (!Worker.IsInline)
                    Thread.Sleep(Pause);
            }
        }
    }

    public static void Insist(Action work) => Insist(() =>
    {
        work();
        return true;
    });
}
