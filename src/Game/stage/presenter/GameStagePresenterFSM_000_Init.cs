namespace SlimeFarm;

/// <summary>The farm is loaded: nothing moves, nobody can touch it.</summary>
public sealed class GameStagePresenterFSM_000_Init : GameStagePresenterFSMBase;
