namespace SlimeFarm.Engine;

/// <summary>A component that moves pictures: in every frame after the tweens, before the late updates.</summary>
interface IAnimated
{
    void Animate();
}
