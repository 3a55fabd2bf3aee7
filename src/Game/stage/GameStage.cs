using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>One running farm: it owns all parts of the stage and leads them from the first picture to the last.</summary>
public sealed partial class GameStage : IGameStage, IDisposable
{
    const float PlayTimePeriod = 10;
    const float MusicFade = 1;

    readonly CancellationTokenSource _life = new();
    SceneObject? _scene;
    IDisposable? _playTime;
    bool _isDisposed;
    bool _isDestroying;

    public GameStage(GameManagers managers)
    {
        Managers = managers;
        StageCancellationToken = _life.Token;
        WorldRootWorldRootManager = managers.WorldRoot;
        EventHandler = new GameStageEventHandler(this);
        UI = new GameStageUI(this, managers.UI, managers.Cursor);
        Data = new GameStageData(this, managers.Data);
        Logic = new GameStageLogic(this, managers);
        TutorialController = new GameStageTutorialController(this);
        Effect = new GameStageEffect(this, managers.Effect);
        GameStageContext = new GameStageContext(this, UI, Data, Logic, Effect, EventHandler, managers);
    }

    public event Action<IGameStage>? OnEventStageExit;

    public GameManagers Managers { get; }

    public GameStageData Data { get; }

    public GameStageEventHandler EventHandler { get; }

    public GameStageLogic Logic { get; }

    public GameStageTutorialController TutorialController { get; }

    public GameStageUI UI { get; }

    public GameStageContext GameStageContext { get; }

    public GameStageEffect Effect { get; }

    /// <summary>There from the stage's generation on.</summary>
    public GameStagePresenter Presenter { get; private set; } = null!;

    public GameStageView View { get; private set; } = null!;

    public ManagerWorldRoot WorldRootWorldRootManager { get; }

    /// <summary>The summary of the slot that this farm came from.</summary>
    public SaveFileProperies? SaveFileProperies { get; set; }

    /// <summary>Everything that waits on the stage takes this token: it ends with the stage.</summary>
    public CancellationToken StageCancellationToken { get; }

    /// <summary>The scene stands. Without it no save may be touched: a healthy one would look broken.</summary>
    [MemberNotNullWhen(true, nameof(_scene))]
    public bool IsGenerated { get; private set; }

    /// <summary>Puts up the empty scene and begins the records of a new farm. A failure is logged and keeps saving blocked.</summary>
    public async Task GenerateStage()
    {
        MarkSaveBlocked("Stage generation is in progress.");
        Report("generateStageStart");
        try
        {
            _scene = SceneObject.Create("GameStage", WorldRootWorldRootManager.Root.Object, static scene =>
            {
                scene.Add(new GameStageView());
                scene.Add(new GameStagePresenter());
            });
            View = _scene.Get<GameStageView>()!;
            Presenter = _scene.Get<GameStagePresenter>()!;
            GameStageContext.SetPresenterView(Presenter, View);
            Data.Initialize();
            await Wait.NextFrame(StageCancellationToken);
            IsGenerated = true;
        }
        catch (OperationCanceledException)
        {
            MarkSaveBlocked("Stage generation was cancelled.");
        }
        catch (Exception e)
        {
            MarkSaveBlocked("Stage generation failed: " + e.GetType().Name);
            Log.Exception(e, "Generating the stage failed");
        }
        Report(IsGenerated ? "generateStageComplete" : "generateStageFailed");
    }

    public async Task<bool> LoadFromFile(SaveFile file, SaveFileProperies? slotProperies)
    {
        MarkSaveBlocked("Stage load is in progress.");
        Report("loadStageStart");
        SaveFileProperies = slotProperies;
        if (slotProperies == null)
        {
            Report("loadStageFailed:InvalidSaveProperties");
            return false;
        }
        try
        {
            var secondsAway = slotProperies.SecondsSinceSave;
            StageObjectSortingGroup.Clear();
            if (Data.LoadDataFromFile(file) is not { } root)
                return false;
            await PutUp(root);
            Logic.Initialize();
            Logic.ProcessOfflineTime(secondsAway);
            Report("loadStageComplete");
            CountPlayTime();
            return true;
        }
        catch (OperationCanceledException)
        {
            MarkSaveBlocked("Stage load was cancelled.");
            throw; // the stage is being left: its save is healthy and must stay as it is
        }
        catch (Exception e)
        {
            MarkSaveBlocked("Stage load failed: " + e.GetType().Name);
            Log.Exception(e, "Loading the stage failed");
            throw;
        }
    }

    public void ResetForNextLoad()
    {
        _playTime?.Dispose();
        if (IsGenerated)
        {
            foreach (var root in _scene.GetAllInChildren<StageObjectRoot>(includeInactive: true))
                root.Despawn();
        }
        Data.Initialize();
    }

    /// <summary>The loaded farm comes to life; the presenter leads it into play.</summary>
    public void Startup()
    {
        Report("gameEnter");
        MarkSaveBlocked("Stage startup is in progress.");
        InitializeContentLockManager();
        Presenter.FSM.ChangeTo<GameStagePresenterFSM_001_ShowCutScene>();
    }

    /// <summary>The locks ask this farm from now on. Who has skipped the lessons has done every step.</summary>
    public void InitializeContentLockManager() => Managers.ContentLockManager.Initialize(
        Data.MasterData.GetAllContentLockConfigs(),
        type => Data.MasterData.PropData.TryGetBuildingData(type, 1, out var data) ? data.GetObjectName() : $"{type} get name error",
        type => Data.Props.GetBuildingHighestLevel(type),
        item => Data.Player.Context.Inventory.GetItemCount(item),
        _ => Data.Player.Context.Tutorial.IsCompleteAll(),
        (key, version) => Data.Player.Context.Tutorial.IsCompleteAll() || Data.Player.Context.Tutorial.IsCompleteStep(key, version));

    /// <summary>The level of the farm house; 1 while there is none.</summary>
    public int GetLevel() => IsGenerated && Presenter.GetFarmHouse() is { } house ? house.BuildingData.BuildingLevel : 1;

    /// <summary>Leaves the farm, without saving.</summary>
    public void DestroyStage()
    {
        if (_isDestroying)
            return;
        _isDestroying = true;
        MarkSaveBlocked("Stage is being destroyed.");
        Managers.Sound.MusicPlayer.Stop(MusicFade);
        OnEventStageExit?.Invoke(this);
        TutorialController.Stop(); // things that vanish with the farm are no steps of a lesson
        _scene?.Destroy();
        Dispose();
    }

    /// <summary>Ends every part of the stage; one that fails does not keep the others alive.</summary>
    public void Dispose()
    {
        if (_isDisposed)
            return;
        _isDisposed = true;
        Action[] ends =
        [
            () => _playTime?.Dispose(), _life.Cancel, TutorialController.Dispose, EventHandler.Dispose, Data.Dispose, Logic.Dispose,
            UI.Dispose, Effect.Dispose, () => OnEventStageExit = null,
        ];
        foreach (var end in ends)
        {
            try
            {
                end();
            }
            catch (Exception e)
            {
                Log.Exception(e, "Ending a part of the stage failed");
            }
        }
    }

    static void Report(string step) => GARouter.EventLog(EGameAnalyticsCategory.GamePlay, step);

    async Task PutUp(GameStageDataSaveRoot root)
    {
        View.Initialize();
        Presenter.Initialize();
        await Wait.NextFrame(StageCancellationToken);
        await Presenter.LoadObjects(root.Props, root.Actors);
        await Wait.NextFrame(StageCancellationToken);
    }

    /// <summary>In real time: a farm that stands still is played as well.</summary>
    void CountPlayTime()
    {
        _playTime?.Dispose();
        _playTime = Clocks.Real.Every(PlayTimePeriod, () =>
        {
            if (SaveFileProperies != null)
                SaveFileProperies.PlayTime += PlayTimePeriod;
        });
    }
}
