namespace SlimeFarm;

/// <summary>Keeps an object beside another one without hanging below it. When the other one is gone, it stays where it is.</summary>
public sealed class WorldUIFollower2D(SceneObject target, Vector2 offset) : Component, ILateUpdate
{
    public void LateUpdate()
    {
        if (target.IsAlive())
            Transform.Position = target.Transform.Position + offset;
    }

    protected override void OnAwake() => LateUpdate();
}
