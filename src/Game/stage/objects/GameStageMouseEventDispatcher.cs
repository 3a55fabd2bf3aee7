namespace SlimeFarm;

/// <summary>
/// The player's pointer on the stage. Only the topmost thing under it hears of it, and a gesture belongs to where it began: its drag and
/// its release reach the thing that was pressed, wherever the pointer is by then.
/// </summary>
public sealed class GameStageMouseEventDispatcher : Component, IUpdate
{
    public void Update() { }

    /// <summary>Ends a running drag as if the button had been released.</summary>
    public void CancelDrag() { }
}
