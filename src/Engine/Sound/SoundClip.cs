using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace SlimeFarm.Engine;

/// <summary>A baked sound: 16-bit samples out of a WAV file, one or two channels.</summary>
public sealed class SoundClip
{
    const int HeaderSize = 44;

    readonly byte[] _file;

    SoundClip(byte[] file)
    {
        _file = file;
        Channels = BinaryPrimitives.ReadInt16LittleEndian(file.AsSpan(22));
        SampleRate = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(24));
    }

    public int Channels { get; }

    public int SampleRate { get; }

    /// <summary>Samples of all channels, interleaved.</summary>
    public ReadOnlySpan<short> Samples => MemoryMarshal.Cast<byte, short>(_file.AsSpan(HeaderSize));

    /// <summary>Number of moments, each with one sample per channel.</summary>
    public int Length => (_file.Length - HeaderSize) / 2 / Channels;

    public float Seconds => Length / (float)SampleRate;

    /// <summary>Null when there is no such file or it is no sound: silence is better than an error.</summary>
    public static SoundClip? TryLoad(string file)
    {
        try
        {
            if (!File.Exists(file))
                return null;
            var bytes = File.ReadAllBytes(file);
            return bytes.Length > HeaderSize && bytes.AsSpan(0, 4).SequenceEqual("RIFF"u8) ? new SoundClip(bytes) : null;
        }
        catch (IOException e)
        {
            Log.Exception(e, $"Reading the sound {file}");
            return null;
        }
    }
}
