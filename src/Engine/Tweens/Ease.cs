namespace SlimeFarm.Engine;

/// <summary>How a movement gains and loses speed.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic,
    OutExpo,
    OutBounce,
}

/// <summary>The formulas behind <see cref="Ease"/>.</summary>
public static class Eases
{
    const float Overshoot = 1.70158f;

    /// <summary>The part of the way that is done after the part <paramref name="t"/> of the time.</summary>
    /// <param name="ease">The kind of movement.</param>
    /// <param name="t">From 0 to 1.</param>
    /// <param name="strength">Overshoot of the back eases, amplitude of the elastic ones.</param>
    /// <param name="period">One swing of the elastic eases, as a part of the whole time.</param>
    public static float At(this Ease ease, float t, float? strength = null, float period = 0.3f)
    {
        if (t is <= 0 or >= 1)
            return t <= 0 ? 0 : 1;
        return ease switch
        {
            Ease.Linear => t,
            Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
            Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
            Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
            Ease.InQuad => t * t,
            Ease.OutQuad => t * (2 - t),
            Ease.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
            Ease.InCubic => t * t * t,
            Ease.OutCubic => 1 - (1 - t) * (1 - t) * (1 - t),
            Ease.InOutCubic => t < 0.5f ? 4 * t * t * t : 1 - 4 * (1 - t) * (1 - t) * (1 - t),
            Ease.InBack => Back(t, strength ?? Overshoot),
            Ease.OutBack => 1 - Back(1 - t, strength ?? Overshoot),
            Ease.InOutBack => InOutBack(t, (strength ?? Overshoot) * 1.525f),
            Ease.InElastic => 1 - Elastic(1 - t, strength ?? 1, period),
            Ease.OutElastic => Elastic(t, strength ?? 1, period),
            Ease.OutExpo => 1 - MathF.Pow(2, -10 * t),
            Ease.OutBounce => Bounce(t),
            _ => throw new ArgumentOutOfRangeException(nameof(ease), ease, null),
        };
    }

    static float Back(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    static float InOutBack(float t, float overshoot) => t < 0.5f ? Back(2 * t, overshoot) / 2 : 1 - Back(2 - 2 * t, overshoot) / 2;

    static float Elastic(float t, float amplitude, float period)
    {
        amplitude = Math.Max(1, amplitude);
        var shift = period / MathF.Tau * MathF.Asin(1 / amplitude);
        return amplitude * MathF.Pow(2, -10 * t) * MathF.Sin((t - shift) * MathF.Tau / period) + 1;
    }

    /// <summary>A fall and three smaller and smaller rebounds.</summary>
    static float Bounce(float t)
    {
        const float gravity = 7.5625f;
        return t switch
        {
            < 1 / 2.75f => gravity * t * t,
            < 2 / 2.75f => gravity * (t -= 1.5f / 2.75f) * t + 0.75f,
            < 2.5f / 2.75f => gravity * (t -= 2.25f / 2.75f) * t + 0.9375f,
            _ => gravity * (t -= 2.625f / 2.75f) * t + 0.984375f,
        };
    }
}
