namespace SlimeFarm;

/// <summary>The stage's scene: its fixed objects, its scenery and light, and the ways between world, screen and farm.</summary>
public sealed class GameStageView : Component, IViewportMaskChecker
{
    /// <summary>The play area reaches this far from the middle, as shares of the view.</summary>
    static readonly Vector2 PlayArea = new(0.45f, 0.4f);

    /// <summary>The context sets itself when it is given presenter and view.</summary>
    internal GameStageContext _gameStageCtx = null!;

    /// <summary>Parent of everything that stands on the ground; the background lifts it by the ground's height.</summary>
    public SceneObject GORoot { get; private set; } = null!;

    /// <summary>Parent of all stage objects: their local positions are places on the farm.</summary>
    public SceneObject GOObjectContainer { get; private set; } = null!;

    /// <summary>What the controls over the farm follow.</summary>
    public SceneObject GOViewport { get; private set; } = null!;

    public GameStageBackground StageBackground { get; private set; } = null!;

    public DayNightController DayNight { get; private set; } = null!;

    static Camera Camera => Services.Get<ManagerCamera>().MainCamera;

    static GameObjectMainContainer World => Services.Get<ManagerWorldRoot>().Root;

    /// <summary>The saved data is there.</summary>
    public void Initialize() => UpdateBackgroundSprite();

    /// <summary>Shows the scenery that the player has chosen.</summary>
    public void UpdateBackgroundSprite()
    {
        StageBackground.SetBackground(_gameStageCtx.Data.Player.Context.Background);
        _gameStageCtx.Presenter.ChangeBackgroundGround();
    }

    public Vector2 WorldToViewportPoint(Vector2 point) => Camera.WorldToViewport(point);

    public Vector2 ViewportToWorldPoint(Vector2 point) => Camera.ViewportToWorld(point);

    public Vector2 ScreenToWorldPoint(Vector2 point) => Camera.ScreenToWorld(point);

    public Vector2 WorldToScreenPoint(Vector2 point) => Camera.WorldToScreen(point);

    /// <summary>The whole farm is always in view: nothing needs to move.</summary>
    public void ScrollToStageObjectCenter(StageObjectBase stageObject, float groundSize, Action? onComplete = null) => onComplete?.Invoke();

    /// <summary>Where the pointer is on the farm, at the height of the given place.</summary>
    public Vector2 GetMouseLocalPosition(Vector2 transformLocalPosition) =>
        transformLocalPosition with { X = GOObjectContainer.Transform.ToLocal(ScreenToWorldPoint(Input.Pointer)).X };

    /// <summary>The nearest place within the play area; both are local to the world.</summary>
    public Vector2 ClampPositionInBackground(Vector2 localPosition)
    {
        var reach = PlayArea * new Vector2(World.Width, World.Height);
        return World.Transform.ToLocal(Vector2.Clamp(World.Transform.ToWorld(localPosition), -reach, reach));
    }

    public bool IsInsideViewportMask(Vector2 worldPosition) => true;

    public bool IsGameObjectInsideViewportMask(SceneObject thing) => thing.IsAlive();

    protected override void OnAwake()
    {
        Services.Get<ManagerViewportMask>().Checker = this;
        GOViewport = new SceneObject("Viewport", Object);
        var lowerEdge = new SceneObject("Lower edge", GOViewport);
        lowerEdge.Transform.LocalPosition = new Vector2(0, -Camera.Field.Y / 2);
        StageBackground = new SceneObject("Background", lowerEdge).Add<GameStageBackground>();
        StageBackground.Object.Add<GameStageBackgroundTap>();
        GORoot = new SceneObject("Root", lowerEdge);
        GOObjectContainer = new SceneObject("Objects", GORoot);
        DayNight = Object.Add<DayNightController>();
        StageBackground.Object.Add(new NightSky(StageBackground, DayNight));
    }

    protected override void OnDestroyed() => Services.Get<ManagerViewportMask>().Checker = null;
}
