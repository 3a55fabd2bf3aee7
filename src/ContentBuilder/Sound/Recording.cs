/*
 * Writes the samples as a PCM wave file in one pass: first a header of 44 bytes, whose sizes are
 * worked out beforehand from the sample count, then the samples themselves.
 */
namespace SlimeFarm.ContentBuilder;

/// <summary>Finished sound, its channels taking turns, that can be written as a wave file of 16 bit.</summary>
sealed record Recording(float[] Samples, int Channels, int Rate)
{
    public void Save(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var writer = new BinaryWriter(File.Create(path));
        var size = Samples.Length * sizeof(short);
        writer.Write("RIFF"u8);
        // This size counts what follows it: 36 more header bytes and the samples.
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)Channels);
        writer.Write(Rate);
        writer.Write(Rate * Channels * sizeof(short));
        writer.Write((short)(Channels * sizeof(short)));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        // Clamping keeps a sample beyond ±1 from wrapping round in the cast: 1.5 becomes 32767.
        foreach (var sample in Samples)
            writer.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}
