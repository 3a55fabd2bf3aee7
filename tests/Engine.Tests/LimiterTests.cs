namespace SlimeFarm.Engine.Tests;

public sealed class LimiterTests
{
    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f)]
    [InlineData(4f, 0.6f, 0.85f)]
    public void QuietSoundPassesAndLoudSoundIsTurnedDownInsteadOfCutOff(float level, float least, float most)
    {
        var wave = Enumerable.Range(0, 2 * Mixer.SampleRate).Select(i => level * MathF.Sin(i / 2 * MathF.Tau / 100)).ToArray();

        new Limiter().Apply(wave);

        Assert.True(wave.Max(Math.Abs) < 1);
        Assert.InRange(wave[^2000..].Max(), least - 0.001f, most + 0.001f);
    }
}
