namespace SlimeFarm;

/// <summary>One tune of the playlist: a click plays it, the box repeats it, and while it plays a bar shows how far it is.</summary>
public sealed class UIMusicListItem : UIComponentBase, IUpdate
{
    readonly Card _buttonItem = new() { Anchors = Anchors.Fill };
    readonly TickBox _toggleLoop = new() { Anchors = Anchors.Right, Position = new Vector2(-24, 0) };
    readonly Image _imagePlaying = new("UI/music")
    {
        Size = new Vector2(42), Anchors = Anchors.Left, Position = new Vector2(20, 0), Visible = false,
    };

    readonly Image _imageNight = new("UI/night") { Size = new Vector2(32) };
    readonly Bar _playProgress = new() { Height = 14 };
    readonly Text _textBGMTitle = new() { Style = Theme.Notice, Color = Theme.Ink };

    BGMData? _bgm;
    MusicPlayer? _musicPlayer;

    public UIMusicListItem()
    {
        Height = 88;
        _buttonItem.Add(_imagePlaying);
        _buttonItem.Add(new Column
        {
            Anchors = Anchors.MiddleRow, Margin = new Edges(76, 0, 176, 0), Spacing = 2, Align = Align.Stretch,
            Children = { new Row { Spacing = 10, Align = Align.Center, Children = { _textBGMTitle, _imageNight } }, _playProgress },
        });
        Add(_buttonItem);
        Add(_toggleLoop);
        _buttonItem.Clicked = () => OnEventClickItem?.Invoke(this, _bgm!);
        _toggleLoop.Changed = isOn => OnEventToggleLoopItem?.Invoke(this, _bgm!, isOn);
    }

    public event Action<UIMusicListItem, BGMData>? OnEventClickItem;

    public event Action<UIMusicListItem, BGMData, bool>? OnEventToggleLoopItem;

    bool IsPlaying => _musicPlayer is { IsActive: true } && _musicPlayer.CurrentBGM == _bgm;

    /// <summary>Whoever listened to the row before is forgotten.</summary>
    public void Setup(BGMData track, MusicPlayer player)
    {
        DropListeners();
        (_bgm, _musicPlayer) = (track, player);
        (_buttonItem.Name, _toggleLoop.Name) = ("Play" + track.name, "Repeat" + track.name);
        Refresh();
    }

    public override void Refresh()
    {
        if (_bgm == null || _musicPlayer == null)
            return;
        _textBGMTitle.Value = _bgm.BGMAuthor == "" ? $"{_bgm.BGMName} " : $"{_bgm.BGMName}  - {_bgm.BGMAuthor}";
        _imageNight.Visible = _bgm.IsForNight;
        _toggleLoop.Label = GameLocalization.Get("Panel", "Music.Repeat");
        _toggleLoop.SetSilently(_musicPlayer.LoopBGMData == _bgm);
        _imagePlaying.Visible = _playProgress.Visible = _buttonItem.IsSelected = IsPlaying;
        Update();
    }

    public void Update()
    {
        if (IsPlaying)
            _playProgress.Jump(_musicPlayer!.GetCurrentProgress());
    }

    protected override void OnHidden() => DropListeners();

    void DropListeners() => (OnEventClickItem, OnEventToggleLoopItem) = (null, null);
}
