namespace SlimeFarm;

/// <summary>Movements that several places use.</summary>
public static class SlimeTweenPresets
{
    /// <summary>A jump out of sheer surprise.</summary>
    public static Sequence? CreateStartleJump(
        Transform? t, float jumpHeight = 0.22f, float upTime = 0.1f, float downTime = 0.14f, float preSquash = 0.06f, float landSquash = 0.08f,
        float delayJitter = 0, bool useLocal = true, bool killExistingOnTransform = true) => throw new NotImplementedException();
}
