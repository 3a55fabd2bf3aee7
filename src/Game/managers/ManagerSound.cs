namespace SlimeFarm;

/// <summary>Plays the game's sounds by key and keeps the player's volumes.</summary>
public sealed class ManagerSound
{
    /// <summary>The same sound again within this time is not heard.</summary>
    const double Repeat = 0.1;

    readonly Dictionary<string, SoundClip?> _clips = [];
    readonly Dictionary<string, double> _lastPlayed = [];

    public ManagerSound(MasterData data, Preferences preferences) => MusicPlayer = new MusicPlayer(data, preferences);

    public MusicPlayer MusicPlayer { get; }

    /// <summary>Plays an effect; null when it was just played or there is no such sound.</summary>
    public Voice? PlaySFX(string name, float volume = 1, float pitch = 1, bool loop = false) =>
        Play("effect/" + name, VolumeGroup.Effect, volume, pitch, loop);

    /// <summary>Plays a sound of the interface.</summary>
    public Voice? PlayUI(string name, float volume = 1, float pitch = 1, bool loop = false) =>
        Play("ui/" + name, VolumeGroup.Interface, volume, pitch, loop);

    /// <summary>Plays a slice of an effect, then fades it out.</summary>
    public async Task PlaySFXPartial(string name, float startTime, float playDuration, float fadeDuration, float volume)
    {
        if (PlaySFX(name, volume) is not { } voice)
            return;
        voice.Position = startTime;
        await Clocks.Real.Delay(playDuration);
        await Tween.Value(voice, volume, 0, fadeDuration, static (v, x) => v.Volume = x).Real().Finished();
        voice.Stop();
    }

    /// <summary>Lowers the music for a while so that something else can be heard; when that fades out, the music rises already.</summary>
    public Task TemporarilyReduceMusicVolume(float duration, float reductionRatio, float fadeInOutDuration) =>
        MusicPlayer.Duck(duration - fadeInOutDuration, reductionRatio, fadeInOutDuration);

    public void SetMasterVolume(float volume) => Mixer.Master = Math.Clamp(volume, 0, 1);

    public void SetBGMVolume(float volume) => Mixer.SetVolume(VolumeGroup.Music, volume);

    public void SetSFXVolume(float volume) => Mixer.SetVolume(VolumeGroup.Effect, volume);

    public void SetUIVolume(float volume) => Mixer.SetVolume(VolumeGroup.Interface, volume);

    public void SetVoiceVolume(float volume) => Mixer.SetVolume(VolumeGroup.Voice, volume);

    public void SetAllVolumes(float master, float bgm, float sfx, float ui, float voice)
    {
        SetMasterVolume(master);
        SetBGMVolume(bgm);
        SetSFXVolume(sfx);
        SetUIVolume(ui);
        SetVoiceVolume(voice);
    }

    Voice? Play(string key, VolumeGroup group, float volume, float pitch, bool loop)
    {
        var now = Clocks.Real.Now;
        if (_lastPlayed.TryGetValue(key, out var last) && now - last < Repeat)
            return null;
        if (!_clips.TryGetValue(key, out var clip))
            _clips[key] = clip = Load(key);
        if (clip == null)
            return null;
        _lastPlayed[key] = now;
        return Mixer.Play(clip, group, volume, pitch, loop);
    }

    /// <summary>What isn't there stays silent, and is named once.</summary>
    static SoundClip? Load(string key)
    {
        var clip = SoundClip.TryLoad(Path.Combine(Assets.Folder, "sound"), key);
        if (clip == null)
            Log.Error($"There is no sound '{key}'.");
        return clip;
    }
}
