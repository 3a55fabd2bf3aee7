namespace SlimeFarm;

/// <summary>Holds the container under which the stage is built.</summary>
public sealed class ManagerWorldRoot
{
    public ManagerWorldRoot() =>
        Root = SceneObject.Create("World", null, world => world.Add<GameObjectMainContainer>()).Get<GameObjectMainContainer>()!;

    public GameObjectMainContainer Root { get; }

    public Transform RootTransform => Root.Transform;
}
