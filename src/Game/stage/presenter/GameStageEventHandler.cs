namespace SlimeFarm;

/// <summary>Turns what objects, actors and panels announce into operations of the rules.</summary>
public sealed partial class GameStageEventHandler(GameStage stage) : GameStageBase(stage);
