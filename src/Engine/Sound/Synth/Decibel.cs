namespace SlimeFarm.Engine;

/// <summary>Turns levels as designers write them into factors.</summary>
static class Decibel
{
    public static float ToFactor(float decibel) => MathF.Pow(10, decibel / 20);

    public static float ToPower(float decibel) => MathF.Pow(10, decibel / 10);
}
