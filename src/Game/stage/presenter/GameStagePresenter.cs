namespace SlimeFarm;

/// <summary>Drives one farm on screen: its modes, the making of its objects, and whether its time runs.</summary>
public sealed partial class GameStagePresenter : Component
{
    readonly List<SceneObject> _hiddenSigns = [];
    GameStageContext _gameStageCtx = null!;
    StagePropBuilding? _myFarmHouse;

    public GameStagePresenter()
    {
        FSM = new GameStagePresenterFSM(this);
        NavManager = new GameStageNavManager(this);
        Creator = new GameStagePresenter_Creator(this);
    }

    public GameStagePresenterFSM FSM { get; }

    public GameStageNavManager NavManager { get; }

    public GameStagePresenter_Creator Creator { get; }

    public GameStagePresenter_Cursor Cursor { get; } = new();

    public GameStagePresenter_Hand Hand { get; } = new();

    public GameStage Owner => _gameStageCtx.Stage;

    public GameStageData Data => _gameStageCtx.Data;

    public GameStageLogic Logic => _gameStageCtx.Logic;

    public GameStageEffect Effect => Owner.Effect;

    public GameStageEventHandler EventHandler => _gameStageCtx.EventHandler;

    public GameStageUI UI => _gameStageCtx.UI;

    public GameStageView View => _gameStageCtx.View;

    public GameManagers Managers => _gameStageCtx.Managers;

    public void SetGameStageContext(GameStageContext gameStageContext) => _gameStageCtx = gameStageContext;

    public void Initialize() => FSM.ChangeTo<GameStagePresenterFSM_000_Init>();

    /// <summary>The player's farm house; none on a farm that has just begun.</summary>
    public StagePropBuilding? GetFarmHouse()
    {
        if (_myFarmHouse is { IsValid: true, IsInstalled: true })
            return _myFarmHouse;
        Data.Props.TryGetFirst(EBuildingType.FarmHouse, out _myFarmHouse);
        return _myFarmHouse;
    }

    /// <summary>The farm stands still, and neither buildings nor actors hear the pointer.</summary>
    public void StopTimer()
    {
        SetTimeScale(0);
        LetPointerTouch(false);
    }

    public void ResumeTimer()
    {
        SetTimeScale(1);
        LetPointerTouch(true);
        foreach (var building in Data.Props.GetPropsOfType<StagePropBuilding>())
        {
            if (!building.IsValid || !building.IsInstalled)
                continue;
            building.OnScrolled();
            building.ClearOutline();
        }
        foreach (var actor in Data.Actors.GetAll())
        {
            if (actor.IsValid && actor.Object.Active)
                actor.ClearOutline();
        }
    }

    /// <summary>What hangs over the farm catches up with the view at once.</summary>
    public void RefreshWorldCanvas() => WorldToUIFollow.Update();

    /// <summary>Everybody takes up what he is doing, without any time passing.</summary>
    public void RefreshActorCommandRunner()
    {
        foreach (var actor in Data.Actors.GetAll().Where(static actor => actor.IsValid && actor.CommandRunner.IsRunning).ToArray())
            actor.CommandRunner.Tick(0);
    }

    public void ShowAllActors(bool show)
    {
        foreach (var actor in Data.Actors.GetAll())
        {
            actor.SetVisible(show);
            if (!show) // its time stands still too, so the bubble would stay in the air
                actor.Object.GetInChildren<EmojiController>()?.Hide();
        }
    }

    /// <summary>Clears the view for whoever arranges decorations; fences stay.</summary>
    public void ShowAllPropsForDecoMode(bool show)
    {
        Effect.ShowAll(show);
        foreach (var prop in Data.Props.GetAll())
        {
            if (prop is not (StagePropBuilding { BuildingType: not EBuildingType.Fence } or StagePropFood or StagePropETC))
                continue;
            prop.SetVisible(show);
            if (!show) // signs, bars and lights hang beside the picture; those that were down stay down afterwards
                _hiddenSigns.AddRange(prop.Object.Children.Where(static part =>
                    part.ActiveSelf && part.Get<SortingGroup>() is { SortsAlone: true }));
        }
        foreach (var sign in _hiddenSigns.Where(static sign => !sign.IsDestroyed))
            sign.SetActive(show);
        if (show)
            _hiddenSigns.Clear();
    }

    /// <summary>Decorations can only be touched while they are arranged.</summary>
    public void EnableColliderDecoProp(bool isEnable)
    {
        foreach (var decoration in Data.Props.GetPropsOfType<StagePropDecoration>())
            decoration.Viewer.EnableCollider(isEnable, EUntouched.NotArranging);
    }

    /// <summary>The scenery has changed: the farm stands on its ground again, and everybody can walk there.</summary>
    public void ChangeBackgroundGround()
    {
        View.StageBackground.UpdateBackground(View.GORoot, Data.Player.Context.Background);
        NavManager.UpdateNavPolygon();
    }

    protected override void OnAwake()
    {
        Object.Add<GameStageMouseEventDispatcher>();
        Object.Add(Hand);
        Object.Add(Cursor);
        Object.Add<PowerSaver>();
    }

    void LetPointerTouch(bool isMoving)
    {
        foreach (var building in Data.Props.GetPropsOfType<StagePropBuilding>())
            building.Viewer.EnableMouseEvent(isMoving, EUntouched.Stopped);
        foreach (var actor in Data.Actors.GetAll())
            actor.Viewer.EnableCollider(isMoving, EUntouched.Stopped);
    }

    void SetTimeScale(float scale)
    {
        Clocks.Scaled.Scale = scale;
        Managers.Time.SetCustomTimeScale(scale);
    }
}
