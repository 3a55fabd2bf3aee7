namespace SlimeFarm.Engine;

/// <summary>What a layer is made of.</summary>
enum SoundWave
{
    Sine,
    Triangle,
    Saw,
    Noise,
    Voice,
}
