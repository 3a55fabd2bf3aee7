namespace SlimeFarm;

/// <summary>What an actor may decide to do; the first plan that fits wins.</summary>
public sealed class AIPlanner : Record
{
    public List<AIPlan> plans { get; set; } = [];
}
