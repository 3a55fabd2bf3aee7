namespace SlimeFarm.Engine.Tests;

public sealed class LoudnessTests
{
    const int Rate = 48000;

    /// <summary>A tone of full level from both speakers at 1 kHz is 0 dB by definition.</summary>
    [Theory]
    [InlineData(997, 1, 0)]
    [InlineData(4000, 1, 3)]
    [InlineData(60, 1, -4)]
    [InlineData(997, 0.1f, -3)]
    public void TheEarHearsHighAndLongTonesBest(double pitch, float seconds, float decibel) =>
        Assert.Equal(decibel, Measure(Tone(pitch, seconds)).Loudest, 0.6f);

    [Fact]
    public void RestsDontCountAndTheBeginningIsWhereItIsHeard()
    {
        float[] sound = [.. new float[Rate / 2], .. Tone(997, 1), .. new float[Rate]];

        Assert.Equal(0, Measure(sound).Between(0, 2.5f), 1f);
        Assert.Equal(Loudness.Silence, Measure(sound).Between(0, 0.5f));
        Assert.Equal(0.5f, Measure(sound).Attack, 0.02f);
    }

    static Loudness Measure(float[] samples) => new(samples, 1, Rate);

    static float[] Tone(double pitch, float seconds) =>
        [.. Enumerable.Range(0, (int)(seconds * Rate)).Select(i => (float)Math.Sin(Math.Tau * pitch * i / Rate))];
}
