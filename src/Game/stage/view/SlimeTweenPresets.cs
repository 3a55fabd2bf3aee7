namespace SlimeFarm;

/// <summary>Movements that several places use.</summary>
public static class SlimeTweenPresets
{
    const float HangSeconds = 0.1f, RestSeconds = 0.08f;

    /// <summary>A jump out of sheer surprise; it ends on the height where it began.</summary>
    public static Sequence? CreateStartleJump(
        Transform? t, float jumpHeight = 0.22f, float upTime = 0.1f, float downTime = 0.14f, float preSquash = 0.06f,
        float landSquash = 0.08f, float delayJitter = 0, bool useLocal = true, bool killExistingOnTransform = true)
    {
        if (t == null)
            return null;
        if (killExistingOnTransform)
            Tween.Complete(t); // killed in the air, it would never come down
        var ground = useLocal ? t.LocalPosition.Y : t.Position.Y;
        var size = t.LocalScale;
        return Sequence.For(t)
            .Wait(Rng.Shared.Range(0, delayJitter))
            .Append(Tween.Scale(t, size * new Vector2(1.06f, 0.88f), preSquash))
            .Join(Tween.MoveY(t, ground + jumpHeight, upTime, world: !useLocal).Ease(Ease.OutExpo))
            .Join(Tween.Scale(t, size * new Vector2(0.94f, 1.08f), 0.9f * upTime))
            .Wait(HangSeconds)
            .Append(Tween.MoveY(t, ground, downTime, world: !useLocal).Ease(Ease.InQuad))
            .Join(Tween.Scale(t, size * new Vector2(1.08f, 0.9f), landSquash).Ease(Ease.InQuad))
            .Append(Tween.Scale(t, size, RestSeconds));
    }
}
