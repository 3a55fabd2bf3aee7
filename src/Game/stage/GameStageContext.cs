namespace SlimeFarm;

/// <summary>All parts of a running farm in one hand, for panels, commands and the records of buildings.</summary>
public sealed class GameStageContext(
    GameStage stage,
    GameStageUI ui,
    GameStageData data,
    GameStageLogic logic,
    GameStageEffect effect,
    GameStageEventHandler eventHandler,
    GameManagers managers)
{
    public GameStage Stage => stage;

    public GameStageUI UI => ui;

    public GameStageData Data => data;

    public GameStageLogic Logic => logic;

    public GameManagers Managers => managers;

    public GameStageEffect Effect => effect;

    public GameStageEventHandler EventHandler => eventHandler;

    public GameStagePresenter Presenter { get; private set; } = null!;

    public GameStageView View { get; private set; } = null!;

    /// <summary>Both are made with the stage's scene, after everything else.</summary>
    public void SetPresenterView(GameStagePresenter presenter, GameStageView view)
    {
        (Presenter, View) = (presenter, view);
        view._gameStageCtx = this;
        presenter.SetGameStageContext(this);
    }
}
