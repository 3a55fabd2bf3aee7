namespace SlimeFarm;

/// <summary>Puts up the scenery and whatever a farm needs to begin.</summary>
public sealed class GameStagePresenterFSM_010_Enter : GameStagePresenterFSMBase;
