namespace SlimeFarm;

/// <summary>The player arranges decorations.</summary>
public sealed class GameStagePresenterFSM_300_CursorActingForDecoMode : GameStagePresenterFSMBase;
