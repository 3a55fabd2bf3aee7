using System.Runtime.InteropServices;

namespace SlimeFarm.Desktop;

/// <summary>Hears that the X server or Wayland's compositor has gone, as it does when the player logs out.</summary>
static partial class ScreenLoss
{
    /// <summary>The X library calls it, which keeps nothing alive.</summary>
    static Handler? _hear;

    delegate int Handler(nint display);

    /// <summary>Asked before events are read: what draws a window's title on Wayland may then turn in a circle for ever.</summary>
    public static bool HasCome(nint wayland) => wayland != 0 && GetError(wayland) != 0;

    /// <summary>The X library ends the program as soon as it has been answered: everything has to be safe by then.</summary>
    public static void Listen(Action saveAndEnd)
    {
        _hear = _ =>
        {
            saveAndEnd();
            return 0;
        };
        SetHandler(Marshal.GetFunctionPointerForDelegate(_hear));
    }

    [LibraryImport("libwayland-client.so.0", EntryPoint = "wl_display_get_error")]
    private static partial int GetError(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    private static partial nint SetHandler(nint handler);
}
