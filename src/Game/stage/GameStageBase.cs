using R3;

namespace SlimeFarm;

/// <summary>A part of the stage, with short ways to all the others.</summary>
public abstract class GameStageBase(GameStage stage) : IDisposable
{
    /// <summary>Ends with the part.</summary>
    protected readonly CompositeDisposable _disposables = [];

    /// <summary>Follows the panels; a part that uses it clears it itself.</summary>
    protected readonly CompositeDisposable _disposablesUIPanelEvent = [];

    public GameStage CurrentStage => stage;

    protected GameStageData Data => stage.Data;

    protected GameStageDataPlayer_Inventory PlayerInventory => stage.Data.Player.Context.Inventory;

    protected GameStageView View => stage.View;

    protected GameStagePresenter Presenter => stage.Presenter;

    protected GameStageLogic Logic => stage.Logic;

    protected GameStageUI UI => stage.UI;

    protected GameStageEventHandler EventHandler => stage.EventHandler;

    protected GameStageBackground Background => stage.View.StageBackground;

    protected GameStageEffect Effect => stage.Effect;

    /// <summary>The world around the stage.</summary>
    protected GameObjectMainContainer GORoot => ManagerRoot.Root;

    protected ManagerWorldRoot ManagerRoot => stage.WorldRootWorldRootManager;

    public GameStageContext GetContext() => stage.GameStageContext;

    public virtual void Dispose() => _disposables.Dispose();
}
