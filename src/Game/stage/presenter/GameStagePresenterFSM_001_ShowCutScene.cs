namespace SlimeFarm;

/// <summary>The opening, once in a farm's life.</summary>
public sealed class GameStagePresenterFSM_001_ShowCutScene : GameStagePresenterFSMBase;
