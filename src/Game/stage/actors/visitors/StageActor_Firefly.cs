namespace SlimeFarm;

/// <summary>A firefly: a little light that drifts over the grass.</summary>
public sealed class StageActor_Firefly : StageActor_Flyer
{
    protected override (float Low, float High) Band => (0.2f, 0.6f);

    protected override float Stray => 0.15f;

    protected override float FadeSeconds => 1;
}
