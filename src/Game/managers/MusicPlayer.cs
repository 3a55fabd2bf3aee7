namespace SlimeFarm;

/// <summary>Plays the tunes one after the other, cross-fading between them.</summary>
public sealed class MusicPlayer
{
    const string LastPlayedKey = "MusicPlayer_LastPlayedIndex";
    const float CrossFade = 1;

    /// <summary>Music that is lowered below this is not heard.</summary>
    const float Faint = 0.1f;

    readonly Preferences _preferences;
    readonly Lazy<MusicBook> _book = new(static () => new MusicBook(Assets.Folder));
    Voice? _voice;
    int _index;
    bool _isSwitching;

    /// <summary>The tune that is still being made isn't wanted any more.</summary>
    bool _isStopped;

    int _ducks;
    float _level = 1;
    bool _isNight;

    /// <summary>By hand, whatever the time of the day.</summary>
    bool _isChosen;

    /// <summary>Where the playlist stood when day or night last ended: it goes on there, so that no tune is always passed over.</summary>
    readonly Dictionary<bool, int> _lastByNight = [];

    public MusicPlayer(MasterData data, Preferences preferences)
    {
        _preferences = preferences;
        Playlist = [.. data.BGMList.Reverse()];
        _index = Playlist.Count == 0 ? 0 : (preferences.GetInt(LastPlayedKey, -1) + 1) % Playlist.Count;
        FrameLoop.EveryFrame.Subscribe(_ => FollowOn());
    }

    /// <summary>The tunes in playing order.</summary>
    public IReadOnlyList<BGMData> Playlist { get; }

    public BGMData? CurrentBGM => _index < Playlist.Count ? Playlist[_index] : null;

    /// <summary>The tune to repeat instead of going on.</summary>
    public BGMData? LoopBGMData { get; private set; }

    public bool IsPlaying { get; private set; }

    public bool IsPaused { get; private set; }

    public bool IsActive => IsPlaying || IsPaused;

    public float GetCurrentProgress() => _voice == null ? 0 : Math.Clamp(_voice.Position / _voice.Clip.Seconds, 0, 1);

    /// <summary>Starts the music where the playlist stands.</summary>
    public Task Play(CancellationToken token = default) =>
        IsPlaying || (_isSwitching && !_isStopped) ? Task.CompletedTask : SwitchTo(_index, token);

    /// <summary>
    /// The calm tunes are for the night, the others for the day. A tune that the player has chosen, repeats or has paused stays; a new one
    /// waits until its beginning can be heard.
    /// </summary>
    public async Task SetNight(bool isNight, CancellationToken token = default)
    {
        _isNight = isNight;
        await Wait.Until(() => _ducks == 0, token);
        if (!IsPaused && !_isChosen && LoopBGMData == null && CurrentBGM is { } tune && !IsForNow(tune))
            await SwitchTo(FindNext(), token);
    }

    /// <summary>Starts one tune and goes on from it.</summary>
    public Task Play(BGMData? track, CancellationToken token = default)
    {
        var index = track == null ? -1 : Playlist.ToList().IndexOf(track);
        return index < 0 || (IsActive && index == _index) ? Task.CompletedTask : Choose(index, token);
    }

    public Task Next(CancellationToken token = default) => Step(1, token);

    public Task Previous(CancellationToken token = default) => Step(-1, token);

    public void SetLoopBGM(BGMData? track) => LoopBGMData = track;

    /// <summary>A tune that is still being made will wait for <see cref="Resume"/>, too.</summary>
    public void Pause()
    {
        if (IsPlaying)
            SetPaused(true);
    }

    public void Resume()
    {
        if (IsPaused)
            SetPaused(false);
    }

    public void Stop(float fadeOutTime = CrossFade)
    {
        (IsPlaying, IsPaused, _isNight, _isChosen, _isStopped) = (false, false, false, false, true);
        FadeOut(_voice, fadeOutTime);
        _voice = null;
    }

    /// <summary>The playlist begins anew: another tune that plays gives way to its first.</summary>
    public void ResetCurrentMusicIdx()
    {
        if (IsPlaying && _index != 0)
            SwitchTo(0, default).Forget("Beginning the playlist anew");
        _index = 0;
        _preferences.Set(LastPlayedKey, 0);
    }

    /// <summary>Lowers the music to a share of the player's volume for a while. Several at once: it rises after the last.</summary>
    public async Task Duck(float duration, float ratio, float fade)
    {
        _ducks++;
        FadeTo(_level = ratio, fade);
        await Clocks.Real.Delay(fade + duration);
        if (--_ducks == 0)
            FadeTo(_level = 1, fade);
    }

    Task Step(int by, CancellationToken token)
    {
        if (Playlist.Count == 0)
            return Task.CompletedTask;
        return Choose((_index + by + Playlist.Count) % Playlist.Count, token);
    }

    Task Choose(int index, CancellationToken token)
    {
        _isChosen = true;
        return SwitchTo(index, token);
    }

    async Task SwitchTo(int index, CancellationToken token)
    {
        if (index >= Playlist.Count)
            return;
        await Wait.Until(() => !_isSwitching, token);
        (_isSwitching, _isStopped) = (true, false);
        try
        {
            _index = _lastByNight[Playlist[index].IsForNight] = index;
            _preferences.Set(LastPlayedKey, index);
            var (clip, last) = (_book.Value.Find(Playlist[index].title), _voice);
            _voice = null;
            FadeOut(last, CrossFade);
            Resume(); // the pause was for the last one
            if (clip != null && Mixer.HasSpeakers)
                await Worker.Run(() => clip.Samples); // takes up to a second, and nobody else needs them
            if (_isStopped)
                return;
            var isHeard = last is { IsPlaying: true, IsPaused: false, Volume: > Faint };
            var volume = isHeard ? 0 : _level; // out of silence, a fade would swallow the first notes
            _voice = clip == null ? null : Mixer.Play(clip, VolumeGroup.Music, volume);
            SetPaused(IsPaused);
            IsPlaying &= _voice != null;
            FadeTo(_level, CrossFade);
        }
        finally
        {
            _isSwitching = false;
        }
    }

    void SetPaused(bool isPaused)
    {
        (IsPlaying, IsPaused) = (!isPaused, isPaused);
        _voice?.IsPaused = isPaused;
    }

    void FollowOn()
    {
        if (!IsPlaying || _isSwitching || _ducks > 0 || _voice is { IsPlaying: true })
            return;
        _isChosen = false;
        var next = LoopBGMData == CurrentBGM && CurrentBGM != null ? _index : FindNext();
        SwitchTo(next, default).Forget("Changing the music");
    }

    /// <summary>The next tune for this time of the day; the one that plays when there is no other.</summary>
    int FindNext()
    {
        var last = _lastByNight.GetValueOrDefault(_isNight, _index);
        for (var i = 1; i <= Playlist.Count; i++)
        {
            var index = (last + i) % Playlist.Count;
            if (IsForNow(Playlist[index]))
                return index;
        }
        return _index;
    }

    bool IsForNow(BGMData tune) => tune.IsForNight == _isNight;

    void FadeTo(float volume, float seconds)
    {
        if (_voice == null)
            return;
        Tween.Kill(_voice);
        Tween.Value(_voice, _voice.Volume, volume, seconds, static (v, x) => v.Volume = x).Real();
    }

    static void FadeOut(Voice? voice, float seconds)
    {
        if (voice == null)
            return;
        Tween.Kill(voice);
        Tween.Value(voice, voice.Volume, 0, seconds, static (v, x) => v.Volume = x).Real().OnComplete(voice.Stop);
    }
}
