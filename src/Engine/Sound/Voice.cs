namespace SlimeFarm.Engine;

/// <summary>One playing sound. It stays readable when it has ended.</summary>
public sealed class Voice
{
    double _at;

    internal Voice(SoundClip clip, VolumeGroup group)
    {
        Clip = clip;
        Group = group;
    }

    public SoundClip Clip { get; }

    public VolumeGroup Group { get; }

    public float Volume { get; set; } = 1;

    /// <summary>Speed of playing: 2 is an octave higher and half as long.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    public bool IsPaused { get; set; }

    public bool IsPlaying { get; private set; } = true;

    /// <summary>Seconds from the start of the clip; negative while it waits for its turn.</summary>
    public float Position
    {
        get => (float)(_at / Clip.SampleRate);
        set => _at = Math.Min(value, Clip.Seconds) * Clip.SampleRate;
    }

    public void Stop() => IsPlaying = false;

    /// <summary>Adds the next moments to a stereo mix.</summary>
    internal void Mix(Span<float> stereo, int sampleRate, float volume)
    {
        var samples = Clip.Samples;
        var (channels, length) = (Clip.Channels, Clip.Length);
        var step = Clip.SampleRate / (double)sampleRate * Pitch;
        volume *= Volume / 32768f;
        for (var i = 0; i < stereo.Length && IsPlaying; i += 2)
        {
            if (_at < 0)
            {
                Forward(step);
                continue;
            }
            var (now, part) = ((int)_at, (float)(_at - (int)_at));
            var next = now + 1 < length ? now + 1 : Loop ? 0 : now;
            var left = samples[now * channels] + (samples[next * channels] - samples[now * channels]) * part;
            var right = channels == 1 ? left
                : samples[now * channels + 1] + (samples[next * channels + 1] - samples[now * channels + 1]) * part;
            stereo[i] += left * volume;
            stereo[i + 1] += right * volume;
            Forward(step);
        }
    }

    /// <summary>Lets so many seconds pass without making a sound.</summary>
    internal void Skip(float seconds) => Forward(seconds * Clip.SampleRate * Pitch);

    void Forward(double samples)
    {
        _at += samples;
        if (_at < Clip.Length)
            return;
        if (Loop)
            _at %= Clip.Length;
        else
            (_at, IsPlaying) = (Clip.Length - 1, false);
    }
}

/// <summary>A family of sounds with a volume of its own.</summary>
public enum VolumeGroup { Music, Effect, Interface, Voice }
