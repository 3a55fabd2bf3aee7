namespace SlimeFarm;

/// <summary>Answers what can be seen through the window on the farm.</summary>
public interface IViewportMaskChecker
{
    bool IsInsideViewportMask(Vector2 worldPosition);

    bool IsGameObjectInsideViewportMask(SceneObject thing);
}

/// <summary>Passes the question on to the stage's view; without one everything counts as seen.</summary>
public sealed class ManagerViewportMask
{
    public IViewportMaskChecker? Checker { get; set; }

    public bool IsInsideViewportMask(Vector2 worldPosition) => Checker?.IsInsideViewportMask(worldPosition) ?? true;

    public bool IsGameObjectInsideViewportMask(SceneObject thing) => Checker?.IsGameObjectInsideViewportMask(thing) ?? true;
}
