namespace SlimeFarm;

/// <summary>
/// The rules of the farm: whatever the player or an actor wants to do is checked, paid for, done and answered here. Each group of
/// operations has a file of its own.
/// </summary>
public sealed partial class GameStageLogic(GameStage stage, GameManagers allManager) : GameStageBase(stage)
{
    GameManagers Managers => allManager;

    GameStageDataPlayerContext Player => Data.Player.Context;

    CancellationToken StageToken => CurrentStage.StageCancellationToken;

    /// <summary>The saved farm stands. Earlier versions saved a farm house that was being moved as stored: it is put down again.</summary>
    public void Initialize()
    {
        if (Data.Props.TryGetFirst(EBuildingType.FarmHouse, out var house) && !house.IsInstalled)
            house.SetInstall(true);
        CurrentStage.TutorialController.OnTutorialAllFinish -= OnTutorialAllFinish;
        CurrentStage.TutorialController.OnTutorialAllFinish += OnTutorialAllFinish;
        SetAsideWhatWasOnTheWay();
        Data.Contents.OnObjectsLoaded();
        CatchUpWithWiderGround();
        Player.Statistics.OnStatisticChanged += (type, value) => OnStatisticChangedAsync(type, value).Forget("Answering a new count");
    }

    /// <summary>Where an edition may answer a new count; this one has no need to.</summary>
    public Task OnStatisticChangedAsync(EStatisticsType statType, long newValue) => Task.CompletedTask;

    public override void Dispose()
    {
        base.Dispose();
        UnregisterTimeEvent();
        EndBuildingHover();
    }

    /// <summary>Breaks off what the pointer is doing. Something else may go on instead.</summary>
    public void TryCancelWork()
    {
        var work = Managers.Cursor.CursorInteraction;
        Managers.Cursor.InvokeCancel();
        if (Managers.Cursor.CursorInteraction == work)
            Managers.Cursor.ClearCursorInteraction();
    }

    /// <summary>The player has chosen one of the interface's sizes; an unknown one is the normal size.</summary>
    public void OnUISizeChanged(int msgIndex)
    {
        Managers.UI.SetCanvasScale(msgIndex is >= 0 and < 5 ? 0.4f + 0.2f * msgIndex : 1);
        Player.Setting.UISize = msgIndex;
    }

    /// <summary>Takes everything away that lies over the farm, or brings it back.</summary>
    public void OnGameCameraStateChanged()
    {
        TryCancelWork();
        Managers.Camera.ToggleGameCamera();
        var isOn = Managers.Camera.isGameCameraActive;
        Ui.World.Visible = isOn;
        Managers.UI.ShowMainCanvas(isOn);
        Managers.UI.ShowOverlayCanvas(isOn);
        Presenter.ResumeTimer();
        if (isOn)
        {
            Presenter.FSM.ChangeTo<GameStagePresenterFSM_100_Play>();
            UI.ShowWorldHud(true);
            return;
        }
        Presenter.FSM.ChangeTo<GameStagePresenterFSM_200_CursorActing>();
        UI.Show(EUIPanel.CameraOffHud);
    }

    /// <summary>Leaves the game from the farm.</summary>
    public async Task ApplicationQuit()
    {
        if (await UI.ShowOkCancelMessage(GameLocalization.GetDefault("SettingQuitGame")))
            Services.Get<IApplication>().RequestQuit();
    }

    /// <summary>Tells a running lesson what has happened to a thing that it knows by name.</summary>
    static void PublishTutorialEvent(TutorialEventType eventType, Component payload)
    {
        if (payload.Get<TutorialWorldId>() is { } known)
            TutorialBusRouter.Current?.Publish(new TutorialEvent(eventType, known.Id, payload));
    }
}
