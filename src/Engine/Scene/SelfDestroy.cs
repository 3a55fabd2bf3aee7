namespace SlimeFarm.Engine;

/// <summary>Ends its object's life a while after it was last switched on.</summary>
public sealed class SelfDestroy(float delay) : Component
{
    protected override void OnEnabled()
    {
        Tween.Kill(this);
        Tween.Delay(this, delay, Object.Destroy);
    }
}
