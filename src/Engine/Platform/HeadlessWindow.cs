using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>No window at all: notes what it was asked, so that tests and tools can look.</summary>
public sealed class HeadlessWindow : IWindow
{
    public bool HasFocus { get; set; } = true;

    public bool IsMinimized { get; set; }

    public string SystemLanguage { get; set; } = "en";

    public string FirstLanguage => SystemLanguage;

    public string Clipboard { get; set; } = "";

    public WindowPlace Place { get; set; }

    public int MonitorCount { get; set; } = 1;

    public int CurrentMonitor { get; set; }

    public bool IsOnTop { get; private set; }

    public bool IsTyping { get; private set; }

    public int FrameRate { get; private set; } = 60;

    public List<string> Opened { get; } = [];

    /// <summary>What the player chooses the next times he is asked for files; after that he calls it off.</summary>
    public Queue<string[]> Choices { get; } = [];

    public bool HasChooser { get; set; } = true;

    public Task<IReadOnlyList<string>> ChooseFiles(string title, string kind, string[] endings, bool many) => HasChooser
        ? Task.FromResult<IReadOnlyList<string>>(Choices.TryDequeue(out var chosen) ? chosen : [])
        : Task.FromException<IReadOnlyList<string>>(new IOException("The system has no file chooser."));

    public void MoveToMonitor(int index) => CurrentMonitor = index;

    public void SetAlwaysOnTop(bool onTop) => IsOnTop = onTop;

    public void SetFrameRate(int framesPerSecond, bool verticalSync) => FrameRate = framesPerSecond;

    public void SetTextInput((Vector2 Position, Vector2 Size)? area) => IsTyping = area != null;

    public void SetPointer(SKBitmap picture, Vector2 tip) { }

    public void Open(string address) => Opened.Add(address);
}
