namespace SlimeFarm.Engine;

/// <summary>
/// Everything that sounds. Speakers ask it for samples from their own thread; without speakers the frame loop lets the time pass, so
/// that sounds end just the same.
/// </summary>
public static class Mixer
{
    public const int SampleRate = 48000;

    /// <summary>Every sound alone is nearly at full level: several need room.</summary>
    const float Headroom = 0.6f;

    /// <summary>
    /// Sounds of one kind that are asked for at once, such as a heap of gems that is picked up, are heard one after the other, so many
    /// seconds apart, and no more than a few of them: together they clang.
    /// </summary>
    const float Apart = 0.09f;

    const int MostAlike = 4;

    static readonly Limiter Limiter = new();
    static readonly Lock Guard = new();
    static readonly List<Voice> Voices = [];
    static readonly float[] Volumes = [1, 1, 1, 1];

    /// <summary>Volume of everything, 0 to 1.</summary>
    public static float Master { get; set; } = 1;

    /// <summary>Set by the speakers while they work.</summary>
    public static bool HasSpeakers { get; set; }

    /// <summary>0 is silent, 1 is full; a change is heard at once.</summary>
    public static void SetVolume(VolumeGroup group, float volume) => Volumes[(int)group] = Math.Clamp(volume, 0, 1);

    /// <summary>A sound whose like is heard several times already is not played: its voice has ended at once.</summary>
    public static Voice Play(SoundClip clip, VolumeGroup group, float volume = 1, float pitch = 1, bool loop = false)
    {
        pitch = Math.Max(0.01f, pitch);
        lock (Guard)
        {
            var (alike, wait) = loop ? (0, 0) : FindTurn(clip.Kind);
            var voice = new Voice(clip, group) { Volume = volume, Pitch = pitch, Loop = loop, Position = -wait * pitch };
            if (alike < MostAlike)
                Voices.Add(voice);
            else
                voice.Stop();
            return voice;
        }
    }

    public static Voice[] Playing()
    {
        lock (Guard)
            return [.. Voices.Where(v => v.IsPlaying)];
    }

    /// <summary>Fills a stereo buffer with the next moments. Called by the speakers' thread.</summary>
    public static void Render(Span<float> stereo)
    {
        stereo.Clear();
        lock (Guard)
        {
            foreach (var voice in Voices)
            {
                if (!voice.IsPaused)
                    voice.Mix(stereo, SampleRate, Volumes[(int)voice.Group] * Master * Headroom);
            }
            Voices.RemoveAll(static v => !v.IsPlaying);
        }
        Limiter.Apply(stereo);
    }

    internal static void Update()
    {
        if (HasSpeakers || Voices.Count == 0)
            return;
        lock (Guard)
        {
            foreach (var voice in Voices)
            {
                if (!voice.IsPaused)
                    voice.Skip(Clocks.Real.Delta);
            }
            Voices.RemoveAll(static v => !v.IsPlaying);
        }
    }

    internal static void Reset()
    {
        lock (Guard)
            Voices.Clear();
        Volumes.AsSpan().Fill(1);
        Master = 1;
    }

    /// <summary>How many of a kind play or wait, and how many seconds the next has to wait for its turn.</summary>
    static (int Alike, float Wait) FindTurn(string kind)
    {
        var (alike, wait) = (0, 0f);
        foreach (var voice in Voices)
        {
            if (!voice.IsPlaying || voice.Clip.Kind != kind)
                continue;
            alike++;
            wait = Math.Max(wait, Apart - voice.Position / voice.Pitch);
        }
        return (alike, wait);
    }
}
