namespace SlimeFarm;

/// <summary>A mode of the farm.</summary>
public abstract class GameStagePresenterFSMBase : State<GameStagePresenter>;
