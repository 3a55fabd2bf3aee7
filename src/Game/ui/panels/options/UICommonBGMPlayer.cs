namespace SlimeFarm;

/// <summary>The playlist, with buttons to step, pause and go on. The playing itself is the <see cref="MusicPlayer"/>'s.</summary>
public sealed class UICommonBGMPlayer : UIComponentBase, IUpdate
{
    readonly MusicPlayer _musicPlayer = Services.Get<ManagerSound>().MusicPlayer;
    readonly IconButton _buttonPrev = new("UI/glyph-next", 68) { Name = "PreviousTune", IconTurn = 180 };
    readonly IconButton _buttonNext = new("UI/glyph-next", 68) { Name = "NextTune" };
    readonly IconButton _buttonResume = new("UI/glyph-play", 68) { Name = "Resume", Color = JellyColor.Leaf };
    readonly IconButton _buttonPause = new("UI/glyph-pause", 68) { Name = "Pause" };
    readonly Text _state = new() { Style = Theme.Caption, Color = Theme.SoftInk };
    readonly Text _nowPlaying = new() { Style = Theme.Name, Color = Theme.Ink };
    readonly RowPool<UIMusicListItem> _rows;

    bool _isChangingTrack;
    (BGMData? Track, bool IsPlaying) _shown;

    public UICommonBGMPlayer()
    {
        var list = new Column { Padding = new Edges(2, 6, 2, 24), Spacing = Theme.CardGap, Align = Align.Stretch };
        _rows = new RowPool<UIMusicListItem>(list, static () => new UIMusicListItem());
        Add(new Row
        {
            Anchors = Anchors.TopEdge, Height = 72, Margin = new Edges(8, 0, 34, 0), Spacing = 12, Align = Align.Center,
            Children =
            {
                new Column { Grow = 1, Children = { _state, _nowPlaying } }, _buttonPrev, _buttonPause, _buttonResume, _buttonNext,
            },
        });
        Add(new ScrollPane(list) { Anchors = Anchors.Fill, Margin = new Edges(0, 88, 0, 0) });
        _buttonPrev.Clicked = OnClick_Prev;
        _buttonNext.Clicked = OnClick_Next;
        _buttonResume.Clicked = OnClick_Resume;
        _buttonPause.Clicked = OnClick_Pause;
    }

    public override void Refresh()
    {
        _rows.ReleaseAll();
        Setup([.. _musicPlayer.Playlist]);
        UpdateButtonStates();
    }

    public void Setup(BGMData[] tracks)
    {
        foreach (var track in tracks)
        {
            var row = _rows.Get();
            row.Setup(track, _musicPlayer);
            row.OnEventClickItem += (_, clicked) => Play(clicked).Forget("Playing a tune");
            row.OnEventToggleLoopItem += (_, ticked, isOn) => Repeat(ticked, isOn);
        }
    }

    /// <summary>The playlist goes on by itself, too.</summary>
    public void Update()
    {
        if (_shown != (_musicPlayer.CurrentBGM, _musicPlayer.IsPlaying))
            ShowPlayer();
    }

    public void OnClick_Pause()
    {
        _musicPlayer.Pause();
        ShowPlayer();
        _buttonResume.TakeFocus();
    }

    public void OnClick_Resume()
    {
        _musicPlayer.Resume();
        ShowPlayer();
        _buttonPause.TakeFocus();
    }

    public void OnClick_Next() => Step(_musicPlayer.Next, "Next").Forget("Changing the tune");

    public void OnClick_Prev() => Step(_musicPlayer.Previous, "Previous").Forget("Changing the tune");

    public void UpdateButtonStates()
    {
        _shown = (_musicPlayer.CurrentBGM, _musicPlayer.IsPlaying);
        (_buttonPause.Visible, _buttonResume.Visible) = (_musicPlayer.IsPlaying, _musicPlayer.IsPaused);
        _state.Value = GameLocalization.Get("Panel", _musicPlayer.IsPlaying ? "Music.NowPlaying" : "Music.Paused");
        _nowPlaying.Value = _musicPlayer.CurrentBGM?.BGMName ?? "";
    }

    public void SetButtonsInteractable(bool interactable) =>
        _buttonPrev.Enabled = _buttonNext.Enabled = _buttonResume.Enabled = _buttonPause.Enabled = interactable;

    public void RefreshItems()
    {
        foreach (var row in _rows.Taken)
            row.RefreshForce();
    }

    async Task Step(Func<CancellationToken, Task> step, string name)
    {
        if (_isChangingTrack)
        {
            Log.Info("[UICommonBGMPlayer] 트랙 전환 중입니다. 잠시만 기다려주세요.");
            return;
        }
        var focused = Ui.Focused;
        _isChangingTrack = true;
        SetButtonsInteractable(false);
        try
        {
            await step(CancellationToken.None);
            ShowPlayer();
        }
        catch (Exception e)
        {
            Log.Error($"[UICommonBGMPlayer] {name} 실행 중 오류: {e}");
        }
        _isChangingTrack = false;
        SetButtonsInteractable(true);
        GiveBack(focused);
    }

    async Task Play(BGMData track)
    {
        var focused = Ui.Focused;
        Touchable = false;
        try
        {
            await _musicPlayer.Play(track);
            ShowPlayer();
        }
        finally
        {
            Touchable = true;
            GiveBack(focused);
        }
    }

    void Repeat(BGMData track, bool isOn)
    {
        _musicPlayer.SetLoopBGM(isOn ? track : null);
        RefreshItems();
        if (isOn && _musicPlayer.CurrentBGM != track)
            Play(track).Forget("Repeating a tune");
    }

    void ShowPlayer()
    {
        RefreshItems();
        UpdateButtonStates();
    }

    /// <summary>The keyboard leaves what cannot be pressed, even for the moment that a tune takes to load.</summary>
    static void GiveBack(Pressable? focused)
    {
        if (focused is { IsShown: true })
            focused.TakeFocus();
    }
}
