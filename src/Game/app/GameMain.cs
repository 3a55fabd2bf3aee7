using SkiaSharp;

namespace SlimeFarm;

/// <summary>
/// The whole game without its window. Whoever owns it calls <see cref="Step"/> and <see cref="Draw"/>: the program, the tests and the
/// playtest tool.
/// </summary>
public sealed class GameMain : IApplication, IDisposable
{
    public const string Title = "Slime Farm";

    /// <summary>
    /// After a longer break (a moved window, a sleeping machine) the game goes on as if only this many seconds had passed.
    /// </summary>
    public const double LongestFrame = 0.1;

    internal const string WindowPlaceKey = "WindowPlace";

    readonly IWindow _window;
    readonly string _content;
    readonly PlatformLayer _platform;
    readonly ForceWindowAlphaFeature _windowAlpha = new(new ForceWindowAlphaFeature.Settings());
    GameMainFSM? _states;

    readonly IFiles _files;
    bool _wasMinimized;

    public GameMain(IWindow window, IFiles? files = null, string? content = null, PlatformLayer? platform = null)
    {
        _window = window;
        _files = files ?? new DiskFiles();
        _content = content ?? ContentFolder.Find();
        _platform = platform ?? PlatformLayer.Desktop(window);
    }

    /// <summary>For tests: records in place of the shipped ones. The start-up then ends before the title, which needs those.</summary>
    public GameDatabase? OwnRecords { get; init; }

    public GameMainFSM States => _states ?? throw new InvalidOperationException("The game has not started.");

    /// <summary>The content could be read. The first state does that, and stays where it fails.</summary>
    public bool HasContent => _states is { Current: not GameMainFSMState_000_Init };

    /// <summary>Between title and farm nobody looks into an empty stage.</summary>
    public Curtain Curtain { get; } = new();

    /// <summary>The player has left the game; the window may close.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>A text in the player's language, for a program that ends before its game has started.</summary>
    public static string GetTextBeforeStart(string key)
    {
        GameLocalization.Load(Path.Combine(ContentFolder.Find(), "text"));
        GameLocalization.SetLocale((ELanguage)ReadPreferences().GetInt(nameof(GameTitleSettingData.TitleSetting_Language)));
        return GameLocalization.GetDefault(key);
    }

    /// <summary>Where the player has left the window; none the first time.</summary>
    public static WindowPlace? FindWindowPlace() => WindowPlace.Parse(ReadPreferences().GetText(WindowPlaceKey));

    /// <summary>Begins with the first start-up state.</summary>
    public void Start()
    {
        FrameLoop.Reset();
        UIMessageBroker.Reset();
        WorldMessageBroker.Reset();
        TutorialBusRouter.Clear();
        TutorialGateRouter.Clear();
        BuildingLightContainer.Clear();
        GameLocalization.LocaleChanged.Clear();
        Assets.Load(_content);
        Services.Add(this);
        Services.Add<IApplication>(this);
        Services.Add(_window);
        Services.Add(_files);
        _platform.Install();
        AnalyticsService.Initialize();
        Services.Add(new AttPermissionRequest(_platform.Tracking));
        _states = new GameMainFSM(this);
        _states.ChangeTo<GameMainFSMState_000_Init>();
        if (!HasContent)
            throw new InvalidDataException("The baked content is damaged or incomplete.");
    }

    public void Step(float seconds)
    {
        FrameLoop.Step(seconds);
        States.Update();
        SaveWhenMinimized();
    }

    public void Draw(SKCanvas canvas)
    {
        var restore = _windowAlpha.Begin(canvas);
        canvas.Clear(SKColors.Black);
        if (Services.TryGet<ManagerCamera>(out var camera))
            StageView.Draw(canvas, Screen.Size, camera.MainCamera);
        Ui.Draw(canvas);
        canvas.RestoreToCount(restore);
    }

    /// <summary>The player wants to leave: a running farm is saved first, and he is asked when that fails.</summary>
    public void RequestQuit() => QuitAsync().Forget("Quitting the game");

    public void Quit()
    {
        HasEnded = true;
        SavePreferences(); // who leaves the game to log out may have no screen any more when the window closes
    }

    /// <summary>The system ends the program, or it has failed: everything is saved now, and nobody is asked. Never throws.</summary>
    public void SaveAndEnd()
    {
        HasEnded = true;
        SaveNow();
    }

    /// <summary>Saves a running farm and the preferences without another frame. Never throws.</summary>
    public void SaveNow()
    {
        try
        {
            if (Services.TryGet<ManagerStage>(out var stage))
                stage.StoreCurrentAtOnce();
            SavePreferences();
        }
        catch (Exception e)
        {
            Log.Exception(e, "The last save failed");
        }
    }

    public void Dispose()
    {
        _windowAlpha.Dispose();
        Services.Clear();
    }

    static Preferences ReadPreferences() => new(new DiskFiles(), DataFolder.Preferences);

    void SavePreferences()
    {
        if (!Services.TryGet<Preferences>(out var preferences))
            return;
        preferences.Set(WindowPlaceKey, _window.Place.ToString());
        preferences.Save();
    }

    /// <summary>Nobody looks any more, and the system may end the game without asking.</summary>
    void SaveWhenMinimized()
    {
        if (_window.IsMinimized && !_wasMinimized && Services.TryGet<ManagerStage>(out var stage))
            stage.StoreCurrent().Forget("Saving the farm of a minimized game");
        _wasMinimized = _window.IsMinimized;
    }

    async Task QuitAsync()
    {
        if (Services.TryGet<ManagerStage>(out var stage) && !await stage.TryLeave())
            return;
        Quit();
    }
}
