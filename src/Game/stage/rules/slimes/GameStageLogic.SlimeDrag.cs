using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    const string TwinLock = "Twin";

    /// <summary>Who could be merged with the slime in the player's hand waits for it.</summary>
    readonly List<StageActor_Slime> _waitingTwins = [];

    /// <summary>The pointer holds a slime, which gives its seat back, or has let it go.</summary>
    public void OnSlimeDrag(bool isDragging, StageActor_Slime? targetSlime)
    {
        LetTwinsGo();
        if (!isDragging)
        {
            Managers.Cursor.SetDefaultCursor();
            return;
        }
        Managers.Cursor.SetCursorInteraction(EInteraction.ItemPickup, targetSlime);
        if (targetSlime == null)
            return;
        GiveSeatBack(targetSlime.InstanceID);
        if (IsReadyForTwin(targetSlime) && targetSlime.SlimeData.StarGrade < HighestStarGrade)
            CallTwins(targetSlime);
    }

    /// <summary>They stand still and glow until it is let go, somewhere.</summary>
    void CallTwins(StageActor_Slime slime)
    {
        foreach (var twin in FindTwins(slime))
        {
            _waitingTwins.Add(twin);
            twin.TakeOver(TwinLock, EHold.Expected);
            twin.ShowAsTwin(true);
        }
    }

    void LetTwinsGo()
    {
        foreach (var twin in _waitingTwins)
        {
            if (!twin.IsAlive())
                continue;
            twin.ShowAsTwin(false);
            twin.LetGo(TwinLock);
        }
        _waitingTwins.Clear();
    }
}
