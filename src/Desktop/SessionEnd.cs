using System.Runtime.InteropServices;

namespace SlimeFarm.Desktop;

/// <summary>
/// Hears when Windows logs the player out or shuts down. It says so to windows only, and ends the program as soon as they have answered:
/// everything has to be safe by then.
/// </summary>
static partial class SessionEnd
{
    const int WindowProcedure = -4;
    const uint MayItEnd = 0x0011, ItEnds = 0x0016;

    /// <summary>Windows calls it, which keeps nothing alive.</summary>
    static Procedure? _hear;

    delegate nint Procedure(nint window, uint message, nint first, nint second);

    /// <param name="window">Its handle.</param>
    /// <param name="save">Another program may still keep the session from ending, and then the game goes on.</param>
    /// <param name="saveAndEnd">The last thing that the program does for certain.</param>
    public static void Listen(nint window, Action save, Action saveAndEnd)
    {
        nint before = 0;
        _hear = (to, message, first, second) =>
        {
            if (message == MayItEnd)
                save();
            else if (message == ItEnds && first != 0)
                saveAndEnd();
            else
                return CallWindowProc(before, to, message, first, second);
            return 1;
        };
        before = SetWindowLongPtr(window, WindowProcedure, Marshal.GetFunctionPointerForDelegate(_hear));
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int index, nint value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint procedure, nint window, uint message, nint first, nint second);
}
