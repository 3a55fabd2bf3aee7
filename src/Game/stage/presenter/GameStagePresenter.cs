namespace SlimeFarm;

/// <summary>Drives one farm on screen: its modes, the making of its objects, and the clicks that place things.</summary>
public sealed class GameStagePresenter : Component
{
    /// <summary>The context sets itself when it is given presenter and view.</summary>
    internal GameStageContext _gameStageCtx = null!;

    public GameStagePresenter()
    {
        FSM = new GameStagePresenterFSM(this);
        NavManager = new GameStageNavManager(this);
        Creator = new GameStagePresenter_Creator(this);
    }

    public GameStagePresenterFSM FSM { get; }

    public GameStageNavManager NavManager { get; }

    public GameStagePresenter_Creator Creator { get; }

    public GameStage Owner => _gameStageCtx.Stage;

    public GameStageData Data => _gameStageCtx.Data;

    public GameStageLogic Logic => _gameStageCtx.Logic;

    public GameStageUI UI => _gameStageCtx.UI;

    public GameStageView View => _gameStageCtx.View;

    public void Initialize() => FSM.ChangeTo<GameStagePresenterFSM_000_Init>();

    /// <summary>Brings back what stood on the saved farm.</summary>
    public Task LoadObjects(List<StagePropRestoreData> props, List<StageActorRestoreData> actors) => throw new NotImplementedException();

    /// <summary>The player's farm house; none on a farm that has just begun.</summary>
    public StagePropBuilding? GetFarmHouse() => throw new NotImplementedException();

    /// <summary>The farm stands still, and nobody on it hears the pointer.</summary>
    public void StopTimer() => throw new NotImplementedException();

    public void ResumeTimer() => throw new NotImplementedException();

    public void ShowAllActors(bool show) => throw new NotImplementedException();

    /// <summary>Follows a change of the ground.</summary>
    public void ChangeBackgroundGround(StageBackgroundGroundData? msgData) => throw new NotImplementedException();
}
