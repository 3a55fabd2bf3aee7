namespace SlimeFarm;

/// <summary>The name by which lessons find an object on the farm.</summary>
public sealed class TutorialWorldId : Component
{
    public required string Id { get; set; }
}
