namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class MixerTests : IDisposable
{
    public void Dispose() => Mixer.Reset();

    [Fact]
    public void SoundsOfOneKindBeginOneAfterTheOtherAndNoMoreThanFour()
    {
        var chimes = Enumerable.Range(0, 6).Select(i => Play($"Chime{i}")).ToList();
        var other = Play("Bark");

        Assert.Equal([true, true, true, true, false, false], chimes.ConvertAll(static chime => chime.IsPlaying));
        Assert.Equal([0, 0.09f, 0.18f, 0.27f], chimes.Take(4).Select(static chime => MathF.Round(-chime.Position, 3)));
        Assert.Equal(0, other.Position);
    }

    [Fact]
    public void WhoeverWaitsIsSilentAndThenHeardFromItsStart()
    {
        Play("Chime0").Volume = 0;
        Play("Chime1");

        var heard = new float[2 * Mixer.SampleRate / 5];
        Mixer.Render(heard);

        Assert.Equal(0.09f, Array.FindIndex(heard, static sample => sample != 0) / 2f / Mixer.SampleRate, 0.001f);
    }

    /// <summary>Half a second at full level.</summary>
    static Voice Play(string name)
    {
        const int length = Mixer.SampleRate / 2;
        var clip = new SoundClip(name, 1, Mixer.SampleRate, length, static () => [.. Enumerable.Repeat(short.MaxValue, length)]);
        return Mixer.Play(clip, VolumeGroup.Effect);
    }
}
