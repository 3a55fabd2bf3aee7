namespace SlimeFarm;

/// <summary>Everything stands; the player may look.</summary>
public sealed class GameStagePresenterFSM_020_LoadedComplete : GameStagePresenterFSMBase;
