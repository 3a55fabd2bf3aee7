namespace SlimeFarm;

/// <summary>The name by which lessons know an object on the farm. Many may share it.</summary>
public sealed class TutorialWorldId(string id) : Component
{
    public string Id { get; private set; } = id;

    public void ResetId(string newId) => Id = newId;
}
