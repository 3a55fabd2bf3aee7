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

    readonly List<Key> _tempKeys = [];
    bool _isCapturingKeys;

    public QuickQuitKeysButton() => Clicked = Begin;

    public void Update()
    {
        if (!_isCapturingKeys)
            return;
        if (Input.WentDown(Key.Escape))
            End();
        else if (Input.WentDown(Key.Return) && _tempKeys.Count > 0)
            Keep();
        else
            Collect();
    }

    protected override void OnShown() => ShowSaved();

    protected override void OnHidden()
    {
        if (_isCapturingKeys)
            End();
    }

    /// <summary>Escape belongs to the capture meanwhile.</summary>
    void Begin()
    {
        (_isCapturingKeys, Enabled) = (true, false);
        _tempKeys.Clear();
        Services.Get<ManagerUI>().WindowsEscapeKeySetup(false);
        Label = GameLocalization.GetDefault("Press keys... (Esc to cancel)");
    }

    void End()
    {
        (_isCapturingKeys, Enabled) = (false, true);
        Services.Get<ManagerUI>().WindowsEscapeKeySetup(true);
        ShowSaved();
    }

    void Collect()
    {
        foreach (var key in Input.KeysDown)
        {
            if (key is Key.Return or Key.Escape || _tempKeys.Contains(key))
                continue;
            _tempKeys.Add(key);
            Label = $"{Describe(_tempKeys)} {GameLocalization.GetDefault("(Enter to confirm, Esc to cancel)")}";
        }
    }

    void Keep()
    {
        if (Array.Exists(SystemShortcuts, shortcut => Array.TrueForAll(shortcut, _tempKeys.Contains)))
        {
            _tempKeys.Clear();
            Services.Get<ManagerUI>().Interactions.ShowNotiBox(GameLocalization.GetDefault("ShortcutConflictMessage"));
            return;
        }
        GameStageDataPlayer_Setting.QuickQuitKeys.Clear();
        GameStageDataPlayer_Setting.QuickQuitKeys.AddRange(_tempKeys);
        if (Services.Get<ManagerStage>().TryGetCurrent(out var stage))
            stage.Data.Player.Context.Setting.SaveQuickQuitKeysToPreferences();
        End();
    }

    void ShowSaved() => Label = Describe(GameStageDataPlayer_Setting.QuickQuitKeys);

    static string Describe(IEnumerable<Key> keys) => string.Join(" + ", keys.Select(Describe));

    static string Describe(Key key) => key switch
    {
        Key.BackQuote => "~",
        Key.LeftShift or Key.RightShift => "Shift",
        Key.LeftControl or Key.RightControl => "Ctrl",
        Key.LeftAlt or Key.RightAlt => "Alt",
        >= Key.Alpha0 and <= Key.Alpha9 => key.ToString()["Alpha".Length..],
        _ => key.ToString(),
    };
}
