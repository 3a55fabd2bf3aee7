namespace SlimeFarm;

/// <summary>The farm lives and can be saved.</summary>
public sealed class GameStagePresenterFSM_100_Play : GameStagePresenterFSMBase;
