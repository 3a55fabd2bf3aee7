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

    /// <summary>More of one sound at once only add loudness.</summary>
    const int MostAlike = 3;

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

    /// <summary>A sound that is heard several times already is not played once more: its voice has ended at once.</summary>
    public static Voice Play(SoundClip clip, VolumeGroup group, float volume = 1, float pitch = 1, bool loop = false)
    {
        var voice = new Voice(clip, group) { Volume = volume, Pitch = Math.Max(0.01f, pitch), Loop = loop };
        lock (Guard)
        {
            if (loop || CountPlaying(clip) < MostAlike)
                Voices.Add(voice);
            else
                voice.Stop();
        }
        return voice;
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

    static int CountPlaying(SoundClip clip)
    {
        var count = 0;
        foreach (var voice in Voices)
            count += voice.Clip == clip && voice.IsPlaying ? 1 : 0;
        return count;
    }
}
