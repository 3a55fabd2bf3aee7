using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>The pointer holds a slime, or has let it go.</summary>
    public void OnSlimeDrag(bool isDragging, StageActor_Slime? targetSlime)
    {
        if (isDragging)
            Managers.Cursor.SetCursorInteraction(EInteraction.ItemPickup, targetSlime);
        else
            Managers.Cursor.SetDefaultCursor();
    }
}
