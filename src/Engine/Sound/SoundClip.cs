using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace SlimeFarm.Engine;

/// <summary>A sound of one or two channels, with samples of 16 bits.</summary>
public sealed class SoundClip(string name, int channels, int sampleRate, int length, Func<short[]> make)
{
    const int HeaderSize = 44;

    readonly Lazy<short[]> _samples = new(make);

    /// <summary>The title of a tune, or the key of a sound without its number: variants are of one kind.</summary>
    public string Kind { get; } = KindOf(name);

    public int Channels => channels;

    public int SampleRate => sampleRate;

    /// <summary>Number of moments, each with one sample per channel.</summary>
    public int Length => length;

    public float Seconds => length / (float)sampleRate;

    /// <summary>
    /// Those of all channels take turns. A tune is only played into memory when it is first asked for them, which takes a while.
    /// </summary>
    public short[] Samples => _samples.Value;

    public static string KindOf(string key) => key.TrimEnd([.. "0123456789"]);

    public static short ToSample(float level) => (short)MathF.Round(Math.Clamp(level, -1, 1) * short.MaxValue);

    /// <summary>Null when there is no such file or it is no sound: silence is better than an error.</summary>
    public static SoundClip? TryLoad(string folder, string key)
    {
        var file = Path.Combine(folder, key + ".wav");
        try
        {
            if (!File.Exists(file))
                return null;
            var bytes = File.ReadAllBytes(file);
            return bytes.Length > HeaderSize && bytes.AsSpan(0, 4).SequenceEqual("RIFF"u8) ? Read(bytes, key) : null;
        }
        catch (IOException e)
        {
            Log.Exception(e, $"Reading the sound {file}");
            return null;
        }
    }

    /// <summary>Writes a WAV file.</summary>
    public void Write(Stream stream)
    {
        using var to = new BinaryWriter(stream);
        var size = Samples.Length * sizeof(short);
        to.Write("RIFF"u8);
        to.Write(HeaderSize - 8 + size);
        to.Write("WAVEfmt "u8);
        to.Write(16);
        to.Write((short)1);
        to.Write((short)channels);
        to.Write(sampleRate);
        to.Write(sampleRate * channels * sizeof(short));
        to.Write((short)(channels * sizeof(short)));
        to.Write((short)16);
        to.Write("data"u8);
        to.Write(size);
        to.Write(MemoryMarshal.AsBytes(Samples.AsSpan()));
    }

    static SoundClip Read(byte[] bytes, string key)
    {
        var samples = MemoryMarshal.Cast<byte, short>(bytes.AsSpan(HeaderSize)).ToArray();
        var channels = BinaryPrimitives.ReadInt16LittleEndian(bytes.AsSpan(22));
        var rate = BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(24));
        return new SoundClip(key, channels, rate, samples.Length / channels, () => samples);
    }
}
