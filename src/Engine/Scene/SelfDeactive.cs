namespace SlimeFarm.Engine;

/// <summary>Switches its object off a while after each time that it was switched on.</summary>
public sealed class SelfDeactive(float delay) : Component
{
    protected override void OnEnabled() => Tween.Delay(this, delay, () => Object.SetActive(false));
}
