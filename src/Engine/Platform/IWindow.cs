using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>The narrow door to the desktop: the window and the few things that the game asks of the system.</summary>
public interface IWindow
{
    bool HasFocus { get; }

    bool IsMinimized { get; }

    /// <summary>Two letters, "ko" or "en": Korean for Korean systems, else English.</summary>
    string SystemLanguage { get; }

    /// <summary>The code of the language that the system prefers above all, whether the game speaks it or not.</summary>
    string FirstLanguage { get; }

    string Clipboard { get; set; }

    /// <summary>Where the next start should open it.</summary>
    WindowPlace Place { get; }

    int MonitorCount { get; }

    int CurrentMonitor { get; }

    void MoveToMonitor(int index);

    void SetAlwaysOnTop(bool onTop);

    /// <summary>With vertical sync the display decides how many frames there are, else <paramref name="framesPerSecond"/>.</summary>
    void SetFrameRate(int framesPerSecond, bool verticalSync);

    /// <summary>Text can be typed and composed near this part of the window (pixels); null ends typing.</summary>
    void SetTextInput((Vector2 Position, Vector2 Size)? area);

    /// <summary>Gives the mouse pointer a picture (BGRA, not premultiplied); its tip is the point that clicks.</summary>
    void SetPointer(SKBitmap picture, Vector2 tip);

    /// <summary>Opens an address, a mail link or a folder with the program that the player uses for it.</summary>
    void Open(string address);

    /// <summary>Lets the player choose files of a kind: none when he calls it off, an I/O error when the system has no chooser.</summary>
    Task<IReadOnlyList<string>> ChooseFiles(string title, string kind, string[] endings, bool many);
}
