namespace SlimeFarm;

/// <summary>Shows the keys that quit the game together, and listens for others after a click. Enter keeps them, Escape doesn't.</summary>
public sealed class QuickQuitKeysButton : JellyButton, IUpdate
{
    static readonly Key[][] SystemShortcuts =
    [
        [Key.LeftMeta], [Key.RightMeta], [Key.LeftAlt, Key.Tab], [Key.RightAlt, Key.Tab], [Key.LeftAlt, Key.F4], [Key.RightAlt, Key.F4],
        .. from alt in new[] { Key.LeftAlt, Key.RightAlt }
           from control in new[] { Key.LeftControl, Key.RightControl }
           select new[] { alt, control, Key.Delete },
    ];

    static readonly Key[] MouseButtons = [.. Enum.GetValues<Key>().Where(Input.IsOnMouse)];

    readonly ManagerUI _ui = Services.Get<ManagerUI>();
    readonly List<Key> _tempKeys = [];
    bool _isCapturingKeys;
    bool _isWarning;
    GameStageDataPlayer_Setting? _setting;

    public QuickQuitKeysButton()
    {
        Sides = 14;
        Clicked = () => (_isCapturingKeys ? (Action)End : Begin)();
    }

    /// <summary>Says how a capture is ended; its place is below the button.</summary>
    public Text Hint { get; } = new()
    {
        Style = Theme.Caption, Color = Theme.SoftInk, Align = Align.End, Height = 48, Offset = new Vector2(0, 10), Visible = false,
    };

    public void Update()
    {
        if (!_isCapturingKeys || _isWarning)
            return;
        TakeFocus();
        foreach (var button in MouseButtons)
        {
            if (Input.WentDown(button))
                Collect(button);
        }
    }

    /// <summary>It keeps the focus and takes every key: else Tab, arrows and Enter would work the rest of the page meanwhile.</summary>
    protected override bool OnKey(Key key)
    {
        if (!_isCapturingKeys)
            return base.OnKey(key);
        if (key == Key.Escape)
            End();
        else if (key != Key.Return)
            Collect(key);
        else if (_tempKeys.Count > 0 && IsRefused())
            Warn().Forget("Refusing the keys");
        else if (_tempKeys.Count > 0)
            Keep();
        return true;
    }

    protected override void OnShown() => ShowKeys(GameStageDataPlayer_Setting.QuickQuitKeys);

    protected override void OnHidden()
    {
        if (_isCapturingKeys)
            End();
    }

    void Begin()
    {
        _setting = FindParent<UIComponentBase>()?.CurrentStage?.Data.Player.Context.Setting;
        SetCapturing(true);
        ShowKeys(_tempKeys);
        Hint.LayoutNow();
        Hint.FindParent<ScrollArea>()?.Reveal(Hint);
    }

    void End()
    {
        SetCapturing(false);
        ShowKeys(GameStageDataPlayer_Setting.QuickQuitKeys);
    }

    /// <summary>The old keys belong to the capture meanwhile.</summary>
    void SetCapturing(bool isCapturing)
    {
        _isCapturingKeys = isCapturing;
        Input.ConsumePresses(); // the press that begins or ends a capture, or closes its warning, does nothing else
        _tempKeys.Clear();
        _setting?.RestQuitKeys(isCapturing);
    }

    void Collect(Key key)
    {
        if (_tempKeys.Contains(key))
            return;
        _tempKeys.Add(key);
        ShowKeys(_tempKeys);
    }

    /// <summary>With the mouse's buttons alone every click would quit, and the keys could never be changed back.</summary>
    bool IsRefused() =>
        _tempKeys.TrueForAll(Input.IsOnMouse) || Array.Exists(SystemShortcuts, shortcut => Array.TrueForAll(shortcut, _tempKeys.Contains));

    /// <summary>The capture rests: the Enter that closes the warning would raise it again.</summary>
    async Task Warn()
    {
        _isWarning = true;
        await _ui.Interactions.ShowMessageBox(EMessageBoxType.OkOnly, GameLocalization.GetDefault("ShortcutConflictMessage"));
        _isWarning = false;
        if (!_isCapturingKeys)
            return;
        SetCapturing(true);
        ShowKeys(_tempKeys);
    }

    void Keep()
    {
        GameStageDataPlayer_Setting.QuickQuitKeys.Clear();
        GameStageDataPlayer_Setting.QuickQuitKeys.AddRange(_tempKeys);
        _setting?.SaveQuickQuitKeysToPreferences();
        _setting?.SetupQuitKeysEvent();
        End();
    }

    void ShowKeys(List<Key> keys)
    {
        Label = Describe(keys);
        Hint.Visible = _isCapturingKeys;
        Hint.Value = GameLocalization.GetDefault(keys.Count > 0 ? "(Enter to confirm, Esc to cancel)" : "Press keys... (Esc to cancel)");
    }

    static string Describe(IEnumerable<Key> keys) => string.Join(" + ", keys.Select(Describe));

    static string Describe(Key key) => key switch
    {
        Key.Return => "Enter",
        Key.Escape => "Esc",
        Key.BackQuote => "~",
        Key.LeftShift or Key.RightShift => "Shift",
        Key.LeftControl or Key.RightControl => "Ctrl",
        Key.LeftAlt or Key.RightAlt => "Alt",
        >= Key.Alpha0 and <= Key.Alpha9 => key.ToString()["Alpha".Length..],
        _ => key.ToString(),
    };
}
