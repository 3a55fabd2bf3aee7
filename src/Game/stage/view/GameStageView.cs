namespace SlimeFarm;

/// <summary>The stage's scene: its fixed objects, its scenery and light, and the ways between world, screen and farm.</summary>
public sealed class GameStageView : Component, IUpdate, IViewportMaskChecker
{
    /// <summary>Of the way that is left, the camera draws back 1 − e^(−Glide · t).</summary>
    const float Glide = 3;

    /// <summary>The play area reaches this far to each side, as a share of the view.</summary>
    const float PlayArea = 0.45f;

    /// <summary>The context sets itself when it is given presenter and view.</summary>
    internal GameStageContext _gameStageCtx = null!;

    Yard _wanted = Yard.Around(0);

    /// <summary>Parent of everything that stands on the ground; the background lifts it by the ground's height.</summary>
    public SceneObject GORoot { get; private set; } = null!;

    public SceneObject GOBackground { get; private set; } = null!;

    public IReadOnlyList<SceneObject> GOBackgroundLayers => StageBackground.Layers;

    public SceneObject GOBackgroundGround => StageBackground.Ground;

    public SceneObject GOBackgroundFrame => StageBackground.Frame.Renderer.Object;

    /// <summary>Parent of all stage objects: their local positions are places on the farm.</summary>
    public SceneObject GOObjectContainer { get; private set; } = null!;

    /// <summary>What the controls over the farm follow.</summary>
    public SceneObject GOViewport { get; private set; } = null!;

    public GameStageBackground StageBackground { get; private set; } = null!;

    public DayNightController DayNight { get; private set; } = null!;

    static ManagerCamera CameraManager => Services.Get<ManagerCamera>();

    static Camera Camera => CameraManager.MainCamera;

    static PlayerHand Hand => Services.Get<ManagerCursor>().Hand;

    /// <summary>The saved data is there.</summary>
    public void Initialize()
    {
        ShowGround(_gameStageCtx.Data.Contents.Context.StageGroundSize, atOnce: true);
        UpdateBackgroundSprite();
    }

    /// <summary>Draws back until a ground of this size is in view.</summary>
    public void ShowGround(int groundSize, bool atOnce)
    {
        _wanted = Yard.Around(groundSize);
        if (atOnce)
            Show(_wanted);
    }

    public void Update()
    {
        const float nearEnough = 0.004f;
        var way = _wanted.Width - CameraManager.Yard.Width;
        Camera.IsZooming = way != 0;
        if (Camera.IsZooming)
            Show(Math.Abs(way) < nearEnough ? _wanted : new Yard(_wanted.Width - way * MathF.Exp(-Glide * Clocks.Real.Delta)));
    }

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

    /// <summary>Where the player's hand is on the farm, at the height of the given place.</summary>
    public Vector2 GetMouseLocalPosition(Vector2 transformLocalPosition) =>
        transformLocalPosition with { X = GOObjectContainer.Transform.ToLocal(Hand.Place).X };

    /// <summary>Where the player's hand is on the lawn; above the lane it is over the lane.</summary>
    public Vector2 GetMousePlaceOnLawn()
    {
        var place = GOObjectContainer.Transform.ToLocal(Hand.Place);
        return place with { Y = Math.Clamp(place.Y, _wanted.LawnEnd, 0) };
    }

    /// <summary>Keys have carried the player's hand to a place on the farm.</summary>
    public void CarryHandTo(Vector2 localPosition) => Hand.CarryTo(GOObjectContainer.Transform.ToWorld(localPosition));

    /// <summary>The nearest place on the farm within the play area, which ends at the doors: behind them is only scenery.</summary>
    public Vector2 ClampPositionInBackground(Vector2 localPosition)
    {
        var side = PlayArea * _wanted.Width;
        return Vector2.Clamp(localPosition, new Vector2(-side, _wanted.LawnEnd), new Vector2(side, Yard.Terrace));
    }

    /// <summary>Hangs the scenery into its object.</summary>
    public void SetStageBackground()
    {
        try
        {
            StageBackground = GOBackground.Add(new GameStageBackground { StageView = this });
            GOBackground.Add<GameStageBackgroundTap>();
        }
        catch (Exception e)
        {
            Log.Error($"Failed to set stage background: {e}");
        }
    }

    public bool IsInsideViewportMask(Vector2 worldPosition) => true;

    public bool IsGameObjectInsideViewportMask(SceneObject thing) => thing.IsAlive();

    protected override void OnAwake()
    {
        Services.Get<ManagerViewportMask>().Checker = this;
        GOViewport = new SceneObject("Viewport", Object);
        GOBackground = new SceneObject("Background", GOViewport);
        SetStageBackground();
        GORoot = new SceneObject("Root", GOViewport);
        GOObjectContainer = new SceneObject("Objects", GORoot);
        DayNight = GORoot.Add<DayNightController>();
        GOBackground.Add(new NightSky(StageBackground, DayNight));
    }

    protected override void OnDestroyed() => (Services.Get<ManagerViewportMask>().Checker, Camera.IsZooming) = (null, false);

    /// <summary>Scenery and what stands on the lawn follow in the same frame, or black rims would show.</summary>
    void Show(Yard yard)
    {
        CameraManager.Yard = yard;
        StageBackground.RefreshBackground();
        var things = GOObjectContainer.Children;
        for (var i = 0; i < things.Count; i++)
            things[i].Get<StageObjectRoot>()?.StandIn(yard);
    }
}
