namespace SlimeFarm;

/// <summary>The next click places or moves something.</summary>
public sealed class GameStagePresenterFSM_200_CursorActing : GameStagePresenterFSMBase;
