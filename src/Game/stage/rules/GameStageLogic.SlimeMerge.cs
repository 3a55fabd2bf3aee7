namespace SlimeFarm;

/// <summary>Two slimes become one: in the merge machine for gems, or for free when the player lays one on its twin.</summary>
public sealed partial class GameStageLogic
{
    public Task TrySlimeMerge(string dataResultFusionSlimeGuid, ERarity dataResultRarity) => Task.CompletedTask;
}
