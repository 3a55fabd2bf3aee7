namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    public void TrySlimeLevelUp(StageActor_Slime slime, StatUnitFloat level) => throw new NotImplementedException();

    /// <summary>A slime becomes what it will be; false when it stays what it is.</summary>
    public Task<bool> TrySlimeEvolve(StageActor_Slime targetSlime, bool showMergeCompleteEffect) => throw new NotImplementedException();
}
