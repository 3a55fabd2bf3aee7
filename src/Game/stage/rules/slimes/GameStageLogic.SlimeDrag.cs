using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>The pointer holds a slime, which gives its seat back, or has let it go.</summary>
    public void OnSlimeDrag(bool isDragging, StageActor_Slime? targetSlime)
    {
        if (!isDragging)
        {
            Managers.Cursor.SetDefaultCursor();
            return;
        }
        Managers.Cursor.SetCursorInteraction(EInteraction.ItemPickup, targetSlime);
        if (targetSlime != null)
            GiveSeatBack(targetSlime.InstanceID);
    }
}
