namespace SlimeFarm;

/// <summary>A firefly: a little light that drifts over the grass.</summary>
public sealed class StageActor_Firefly : StageActor_Flyer
{
    protected override (float Low, float High) Band => (0.5f, 1.1f);

    protected override float Stray => 0.15f;

    protected override float FadeSeconds => 1;
}
