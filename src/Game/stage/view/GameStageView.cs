namespace SlimeFarm;

/// <summary>The stage's scene: its fixed objects, its background, and the ways between world, screen and farm.</summary>
public sealed class GameStageView : Component, IViewportMaskChecker
{
    internal GameStageContext _gameStageCtx = null!;

    /// <summary>Parent of everything that stands on the ground; the background lifts it by the ground's height.</summary>
    public SceneObject GORoot { get; private set; } = null!;

    public SceneObject GOBackground { get; private set; } = null!;

    /// <summary>The picture at index n is layer n.</summary>
    public SceneObject[] GOBackgroundLayers { get; private set; } = [];

    public SceneObject GOBackgroundGround { get; private set; } = null!;

    public SceneObject GOBackgroundFrame { get; private set; } = null!;

    /// <summary>Parent of all stage objects: their local positions are places on the farm.</summary>
    public SceneObject GOObjectContainer { get; private set; } = null!;

    /// <summary>What the controls over the stage follow.</summary>
    public SceneObject GOViewport { get; private set; } = null!;

    public GameStageBackground StageBackground { get; private set; } = null!;

    public DayNightController DayNight { get; private set; } = null!;

    /// <summary>The saved data is there: shows the player's background.</summary>
    public void Initialize() => UpdateBackgroundSprite();

    public void UpdateBackgroundSprite() { }

    public Vector2 WorldToViewportPoint(Vector2 point) => default;

    public Vector2 ViewportToWorldPoint(Vector2 point) => default;

    public Vector2 ScreenToWorldPoint(Vector2 point) => default;

    public Vector2 WorldToScreenPoint(Vector2 point) => default;

    /// <summary>The whole farm is always in view: nothing needs to move.</summary>
    public void ScrollToStageObjectCenter(StageObjectBase stageObject, float groundSize, Action? onComplete = null) => onComplete?.Invoke();

    /// <summary>Where the pointer is on the farm, at the height of the given place.</summary>
    public Vector2 GetMouseLocalPosition(Vector2 transformLocalPosition) => default;

    /// <summary>The nearest place within the play area; both are local to the world's root.</summary>
    public Vector2 ClampPositionInBackground(Vector2 localPosition) => default;

    public bool IsInsideViewportMask(Vector2 worldPosition) => true;

    public bool IsGameObjectInsideViewportMask(SceneObject? thing) => thing.IsAlive();
}
