using System.Runtime.InteropServices;

namespace SlimeFarm.Desktop;

/// <summary>
/// Hears that the X server has gone, as it does when the player logs out. The X library ends the program as soon as it has been answered:
/// everything has to be safe by then.
/// </summary>
static partial class ScreenLoss
{
    /// <summary>The X library calls it, which keeps nothing alive.</summary>
    static Handler? _hear;

    delegate int Handler(nint display);

    public static void Listen(Action saveAndEnd)
    {
        _hear = _ =>
        {
            saveAndEnd();
            return 0;
        };
        SetHandler(Marshal.GetFunctionPointerForDelegate(_hear));
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    private static partial nint SetHandler(nint handler);
}
