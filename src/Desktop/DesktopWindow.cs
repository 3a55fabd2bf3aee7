/*
 * Opens one SDL window, drawn by the graphics card or else in memory, and joins it to the static
 * Input and Screen. ReadEvents empties the event queue, passes the events on and then follows
 * where the window stands; Show draws a frame and paces the loop, by vertical sync or by the
 * clock. SDL counts the mouse and text areas in window units and the game in pixels, so the pixel
 * density converts between them. The constructor starts SDL, and Dispose ends it after the
 * picture, the pointer and the window are gone.
 */
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace SlimeFarm.Desktop;

/// <summary>The window: turns its events into <see cref="Input"/>, shows pictures and does what the game asks of the system.</summary>
sealed unsafe class DesktopWindow : IWindow, IDisposable
{
    static readonly Vector2 Smallest = new(640, 360);

    /// <summary>How much of a small screen the first window takes, at most.</summary>
    const float LargestPart = 0.9f;

    const float IconSize = 128;

    /// <summary>A window that is being maximised has its new size before it says so.</summary>
    const ulong SettledMilliseconds = 500;

    readonly SDL_Window* _window;
    readonly Picture _picture;
    /// <summary>
    /// Null until SetPointer has succeeded. It is owned here, and destroyed when it is replaced or
    /// at the end.
    /// </summary>
    SDL_Cursor* _pointer;
    double _frameSeconds = 1 / 60.0;
    /// <summary>
    /// In nanoseconds of SDL's clock; 0 at first, so the first frame does not wait.
    /// </summary>
    ulong _nextFrame;
    /// <summary>
    /// The area seen last, settled or not; empty while the window is maximised.
    /// </summary>
    SKRectI _area;
    ulong _areaSince;
    /// <summary>
    /// True only if sync was asked for and the picture could switch it on.
    /// </summary>
    bool _verticalSync;

    /// <param name="title">What its bar says.</param>
    /// <param name="size">In pixels of a screen that enlarges nothing; on others it is as large to the eye.</param>
    /// <param name="left">Where it was left the last time.</param>
    public DesktopWindow(string title, Vector2 size, WindowPlace? left = null)
    {
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"); // the program listens itself
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new InvalidOperationException("No window can be opened here: " + SDL_GetError());
        // The screens can be asked only once SDL has started. Without a remembered place this
        // stays empty until FollowPlace fills it.
        Place = left?.FitInto(FindScreens()) ?? default;
        var place = left == null ? Anywhere(size * FindScale(size)) : Place;
        _window = Open(title, place, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var gpu = _window == null ? null : GpuPicture.TryCreate(_window);
        // Either the window did not open or the card cannot be used. The OpenGL window is given up
        // for a second one without that flag, which the picture in memory draws into.
        if (gpu == null)
        {
            if (_window != null)
                SDL_DestroyWindow(_window);
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"); // or the pixels would go through the emulated card after all
            _window = Open(title, place, 0);
            if (_window == null)
                throw new InvalidOperationException("The window could not be opened: " + SDL_GetError());
        }
        _picture = gpu ?? (Picture)new MemoryPicture(_window);
        Log.Info(gpu != null ? "Drawing with the graphics card." : "No usable graphics card: drawing in memory.");
        SDL_SetWindowMinimumSize(_window, (int)Smallest.X, (int)Smallest.Y);
        // The window may have the focus already, before any event is read.
        HasFocus = SDL_GetWindowFlags(_window).HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);
        SetFrameRate(60, verticalSync: true);
        // The first frame needs a size, and no event may come to tell it.
        ReadSize();
    }

    /// <summary>The player wants to close the window; the game may save first.</summary>
    public event Action? CloseRequested;

    public static bool IsOnX11 => SDL_GetCurrentVideoDriver() == "x11";

    /// <summary>What Windows knows it by; 0 elsewhere.</summary>
    public nint Handle => SDL_GetPointerProperty(SDL_GetWindowProperties(_window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);

    /// <summary>The connection to the screen; 0 but on Wayland.</summary>
    public nint Wayland => SDL_GetPointerProperty(SDL_GetWindowProperties(_window), SDL_PROP_WINDOW_WAYLAND_DISPLAY_POINTER, 0);

    public bool HasFocus { get; private set; }

    public bool IsMinimized { get; private set; }

    /// <summary>
    /// The first language in the player's order that is Korean or English: "fr, ko" gives ko, "fr"
    /// alone gives en.
    /// </summary>
    public string SystemLanguage => PreferredLanguages().Find(language => language is "ko" or "en") ?? "en";

    public string FirstLanguage => PreferredLanguages().FirstOrDefault("en");

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>
    /// The last settled area of the normal window, and whether it is maximised now. Maximising
    /// keeps the area; minimising changes nothing.
    /// </summary>
    public WindowPlace Place { get; private set; }

    public int MonitorCount
    {
        get
        {
            using var monitors = SDL_GetDisplays();
            return Math.Max(1, monitors?.Count ?? 0);
        }
    }

    /// <summary>
    /// An index into SDL's list of screens, as MoveToMonitor takes it; 0 if the window's screen is
    /// not found.
    /// </summary>
    public int CurrentMonitor
    {
        get
        {
            using var monitors = SDL_GetDisplays();
            var current = SDL_GetDisplayForWindow(_window);
            for (var i = 0; i < (monitors?.Count ?? 0); i++)
            {
                if (monitors![i] == current)
                    return i;
            }
            return 0;
        }
    }

    public static void ShowMessage(string title, string message)
    {
        Console.Error.WriteLine(message); // there may be no screen for a box
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);
    }

    public void MoveToMonitor(int index)
    {
        using var monitors = SDL_GetDisplays();
        SDL_Rect area;
        // An index out of range, or a screen that does not tell its bounds, leaves the window
        // where it is.
        if (monitors == null || index < 0 || index >= monitors.Count || !SDL_GetDisplayUsableBounds(monitors[index], &area))
            return;
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        // On an area 1920 wide, a window of 1280 gets 320 to its left. One larger than the area
        // starts at its corner, so that its title bar is not pushed off the top.
        SDL_SetWindowPosition(_window, area.x + Math.Max(0, (area.w - width) / 2), area.y + Math.Max(0, (area.h - height) / 2));
    }

    public void SetAlwaysOnTop(bool onTop) => SDL_SetWindowAlwaysOnTop(_window, onTop);

    public void SetFrameRate(int framesPerSecond, bool verticalSync)
    {
        // A rate of 0 or less counts as 1, which avoids dividing by zero.
        _frameSeconds = 1.0 / Math.Max(1, framesPerSecond);
        // The call stands first because it must run for switching off too; the second half then
        // makes the result false.
        _verticalSync = _picture.TrySetVerticalSync(verticalSync) && verticalSync;
    }

    public void SetTextInput((Vector2 Position, Vector2 Size)? area)
    {
        if (area is not { } place)
        {
            SDL_StopTextInput(_window);
            return;
        }
        // From pixels to window units: at a density of 1.5, pixel 300 becomes 200.
        var density = SDL_GetWindowPixelDensity(_window);
        var rect = new SDL_Rect
        {
            x = (int)(place.Position.X / density),
            y = (int)(place.Position.Y / density),
            w = (int)(place.Size.X / density),
            h = (int)(place.Size.Y / density),
        };
        // The area is set first, so that the input method knows its place when text input starts.
        SDL_SetTextInputArea(_window, &rect, 0);
        SDL_StartTextInput(_window);
    }

    /// <summary>Windows takes it from the program itself, in all the sizes that it wants.</summary>
    public void SetIcon(Sprite icon)
    {
        if (OperatingSystem.IsWindows())
            return;
        // The surface below only borrows these pixels, so the picture must outlive it.
        using var picture = SpritePainter.Paint(icon, IconSize / icon.Size.Width);
        var surface = Wrap(picture);
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }

    public void SetPointer(SKBitmap picture, Vector2 tip)
    {
        var surface = Wrap(picture);
        if (IsOnX11)
            SDL_PremultiplySurfaceAlpha(surface, false); // SDL leaves this to us, but only there
        var pointer = SDL_CreateColorCursor(surface, (int)tip.X, (int)tip.Y);
        SDL_DestroySurface(surface);
        if (pointer == null)
            return; // the system's arrow points as well
        // The new pointer is put to use before the old one is destroyed, so the one on the screen
        // is not freed.
        SDL_SetCursor(pointer);
        if (_pointer != null)
            SDL_DestroyCursor(_pointer);
        _pointer = pointer;
    }

    public void Open(string address)
    {
        // A rooted path is turned into a file URI, which also escapes its blanks; anything else
        // goes to the system as it stands.
        if (!SDL_OpenURL(Path.IsPathRooted(address) ? new Uri(address).AbsoluteUri : address))
            Log.Warning("The system could not open an address: " + SDL_GetError());
    }

    public Task<IReadOnlyList<string>> ChooseFiles(string title, string kind, string[] endings, bool many) =>
        FileChooser.Show(_window, title, kind, endings, many);

    public void ReadEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Read(e);
        // Runs even when no event came, because an area settles by time passing.
        FollowPlace();
    }

    /// <summary>Draws one frame and waits until it is time for the next.</summary>
    public void Show(Action<SKCanvas> draw)
    {
        if (!IsMinimized)
            _picture.Show((int)Screen.Size.X, (int)Screen.Size.Y, draw);
        // Drawing with sync has waited already. A minimised window draws nothing, so it needs the
        // clock, or the loop would spin.
        if (_verticalSync && !IsMinimized)
            return;
        var now = SDL_GetTicksNS();
        if (_nextFrame > now)
            SDL_DelayNS(_nextFrame - now);
        // At 60 frames a second, a frame due at 100 ms puts the next at 116.7. If it is already
        // 130, the next is due at 146.7: lost frames are not made up in a burst.
        _nextFrame = Math.Max(_nextFrame, now) + (ulong)(_frameSeconds * 1e9);
    }

    public void Dispose()
    {
        // The picture draws into the window, so it goes first; SDL itself must go last.
        _picture.Dispose();
        if (_pointer != null)
            SDL_DestroyCursor(_pointer);
        SDL_DestroyWindow(_window);
        SDL_Quit();
    }

    /// <summary>How much larger than usual the system shows everything, as far as the window then fits on the screen.</summary>
    static float FindScale(Vector2 size)
    {
        var screen = SDL_GetPrimaryDisplay();
        var scale = SDL_GetDisplayContentScale(screen);
        SDL_Rect room;
        if (scale <= 0 || !SDL_GetDisplayUsableBounds(screen, &room))
            return 1;
        // With a scale of 2, a size of 1280×720 and room for 1920×1040, the height decides: 0.9 *
        // 1040 / 720 = 1.3. On a small screen the result can fall below 1.
        return Math.Min(scale, LargestPart * Math.Min(room.w / size.X, room.h / size.Y));
    }

    /// <summary>What each screen leaves to windows.</summary>
    static List<SKRectI> FindScreens()
    {
        using var screens = SDL_GetDisplays();
        var areas = new List<SKRectI>();
        SDL_Rect room;
        for (var i = 0; i < (screens?.Count ?? 0); i++)
        {
            // A screen without readable bounds is left out, so places in this list need not match
            // monitor indexes.
            if (SDL_GetDisplayUsableBounds(screens![i], &room))
                areas.Add(SKRectI.Create(room.x, room.y, room.w, room.h));
        }
        return areas;
    }

    /// <summary>The system finds a place for it.</summary>
    static WindowPlace Anywhere(Vector2 size) => new(
        SKRectI.Create((int)SDL_WINDOWPOS_UNDEFINED, (int)SDL_WINDOWPOS_UNDEFINED, (int)size.X, (int)size.Y), IsMaximized: false);

    /// <summary>
    /// Gives null when SDL fails, which the constructor checks. The place is part of the creation,
    /// so the window need not be moved afterwards.
    /// </summary>
    static SDL_Window* Open(string title, WindowPlace place, SDL_WindowFlags flags)
    {
        flags |= SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (place.IsMaximized)
            flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        var wishes = SDL_CreateProperties();
        SDL_SetStringProperty(wishes, SDL_PROP_WINDOW_CREATE_TITLE_STRING, title);
        SDL_SetNumberProperty(wishes, SDL_PROP_WINDOW_CREATE_FLAGS_NUMBER, (long)flags);
        SDL_SetNumberProperty(wishes, SDL_PROP_WINDOW_CREATE_X_NUMBER, place.Area.Left);
        SDL_SetNumberProperty(wishes, SDL_PROP_WINDOW_CREATE_Y_NUMBER, place.Area.Top);
        SDL_SetNumberProperty(wishes, SDL_PROP_WINDOW_CREATE_WIDTH_NUMBER, place.Area.Width);
        SDL_SetNumberProperty(wishes, SDL_PROP_WINDOW_CREATE_HEIGHT_NUMBER, place.Area.Height);
        var window = SDL_CreateWindowWithProperties(wishes);
        SDL_DestroyProperties(wishes);
        return window;
    }

    void FollowPlace()
    {
        var state = SDL_GetWindowFlags(_window);
        if (state.HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED))
            return;
        // The normal area in Place is kept. Emptying _area makes the area after a restore count as
        // new, so it has to settle again.
        if (state.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED))
        {
            (Place, _area) = (Place with { IsMaximized = true }, default);
            return;
        }
        int x, y, width, height;
        SDL_GetWindowPosition(_window, &x, &y);
        SDL_GetWindowSize(_window, &width, &height);
        var area = SKRectI.Create(x, y, width, height);
        // An area first seen at 1000 ms is stored from 1500 on, if it has not changed by then;
        // each change starts the wait anew.
        if (area != _area)
            (_area, _areaSince) = (area, SDL_GetTicks());
        else if (SDL_GetTicks() >= _areaSince + SettledMilliseconds)
            Place = new WindowPlace(area, IsMaximized: false);
    }

    /// <summary>
    /// Copies nothing, so the surface must be destroyed before the bitmap. The format expects 32
    /// bits a pixel, with blue first in memory on little-endian machines.
    /// </summary>
    static SDL_Surface* Wrap(SKBitmap picture) => SDL_CreateSurfaceFrom(
        picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, picture.GetPixels(), picture.RowBytes);

    void Read(in SDL_Event e)
    {
        switch (e.Type)
        {
            // SDL also sends this when its last window is asked to close. Nothing is closed here:
            // the listener decides.
            case SDL_EventType.SDL_EVENT_QUIT:
                CloseRequested?.Invoke();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                ReadSize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                IsMinimized = true;
                break;
            // A minimised window can come back maximised, so either event ends that state.
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                IsMinimized = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                HasFocus = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                HasFocus = false;
                // Without the focus the releases of held keys go elsewhere, and the keys would
                // seem to stay down.
                Input.ReleaseAll();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                Input.FeedPointer(Input.Pointer, inside: false);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                FeedPointer(e.motion.x, e.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                // The position goes first, so that the click counts where it happened.
                FeedPointer(e.button.x, e.button.y);
                FeedButton(e.button.Button, e.button.down);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // A system that scrolls the other way round reports reversed values; the sign is
                // turned back, so the game gets one direction for the same turn.
                Input.FeedWheel(e.wheel.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED ? -e.wheel.y : e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                Input.FeedKey(KeyMap.Find(e.key.scancode), e.key.down);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // The text belongs to SDL and lasts only for a while, so it is copied into a
                // string at once.
                Input.FeedText(Marshal.PtrToStringUTF8((nint)e.text.text) ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Input.FeedComposition(Marshal.PtrToStringUTF8((nint)e.edit.text) ?? "");
                break;
        }
    }

    /// <summary>
    /// Other buttons, such as those at the side of a mouse, are ignored.
    /// </summary>
    static void FeedButton(SDLButton button, bool down)
    {
        if (button == SDLButton.SDL_BUTTON_LEFT)
            Input.FeedButton(PointerButton.Left, down);
        else if (button == SDLButton.SDL_BUTTON_RIGHT)
            Input.FeedButton(PointerButton.Right, down);
        else if (button == SDLButton.SDL_BUTTON_MIDDLE)
            Input.FeedButton(PointerButton.Middle, down);
    }

    void FeedPointer(float x, float y) => Input.FeedPointer(new Vector2(x, y) * SDL_GetWindowPixelDensity(_window));

    void ReadSize()
    {
        int width, height;
        // A failed or empty reading keeps the last size, so Screen.Size does not become zero here.
        if (SDL_GetWindowSizeInPixels(_window, &width, &height) && width > 0 && height > 0)
            Screen.Size = new Vector2(width, height);
    }

    /// <summary>
    /// In the player's order and without the country: "en" for American English.
    /// </summary>
    static List<string> PreferredLanguages()
    {
        using var locales = SDL_GetPreferredLocales();
        var languages = new List<string>();
        for (var i = 0; i < (locales?.Count ?? 0); i++)
            languages.Add(Marshal.PtrToStringUTF8((nint)locales![i].language) ?? "");
        return languages;
    }
}
