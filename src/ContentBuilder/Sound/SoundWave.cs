/*
 * A plain list of five kinds of wave, without behaviour.
 */
namespace SlimeFarm.ContentBuilder;

enum SoundWave
{
    Sine,
    Triangle,
    Saw,
    Noise,
    Voice,
}
