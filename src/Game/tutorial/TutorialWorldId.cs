namespace SlimeFarm;

/// <summary>The name by which lessons know an object on the farm. Many may share it.</summary>
public sealed class TutorialWorldId : Component
{
    public required string Id { get; set; }
}
