namespace SlimeFarm;

/// <summary>
/// The rules of the farm: whatever the player or an actor wants to do is checked, paid for, done and answered here. Each group of
/// operations has a file of its own.
/// </summary>
public sealed partial class GameStageLogic(GameStage stage, GameManagers allManager) : GameStageBase(stage)
{
    /// <summary>The saved farm stands.</summary>
    public void Initialize() => throw new NotImplementedException();
}
