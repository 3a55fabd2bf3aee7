using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    const string TwinLock = "Twin";

    /// <summary>Who could be merged with the slime in the player's hand waits for it.</summary>
    readonly List<StageActor_Slime> _waitingTwins = [];

    /// <summary>Who uses keys has no button to hold: the slime hangs from his hand until he puts it down.</summary>
    public void LiftByKeys(StageActor_Slime slime)
    {
        View.CarryHandTo(slime.GetLocalPosition().OffsetY(SlimeInHand.HeightOf(slime)));
        slime.OnDragDirection(Vector2.UnitY, float.PositiveInfinity);
        if (Managers.Cursor.CursorInteraction.Target != slime)
        {
            UI.NpcNoti.DontTouchRightNow();
            return;
        }
        Presenter.FSM.ChangeTo<GameStagePresenterFSM_200_CursorActing>();
        UI.ShowPreviewGuide(
            true, GameLocalization.GetDefault("PreviewGuideTitle_SlimeCarrying"),
            left: GameLocalization.GetDefault("ItemDropForLeftClick"));
    }

    /// <summary>The player's hand holds a slime, which gives its seat back, or has let it go.</summary>
    public void OnSlimeDrag(bool isDragging, StageActor_Slime? targetSlime)
    {
        LetTwinsGo();
        if (!isDragging)
        {
            Managers.Cursor.SetDefaultCursor();
            EndLiftByKeys();
            return;
        }
        Managers.Cursor.SetCursorInteraction(EInteraction.ItemPickup, targetSlime, onCancelled: () => CallOffDrag(targetSlime));
        if (targetSlime == null)
            return;
        GiveSeatBack(targetSlime.InstanceID);
        if (IsReadyForTwin(targetSlime) && targetSlime.SlimeData.StarGrade < HighestStarGrade)
            CallTwins(targetSlime);
    }

    /// <summary>The button that lifted it may still be held, and would lift it again.</summary>
    void CallOffDrag(StageActor_Slime? slime)
    {
        slime?.CallOffDrag();
        Presenter.Get<GameStageMouseEventDispatcher>()!.CancelDrag();
    }

    void EndLiftByKeys()
    {
        if (!Presenter.FSM.Is<GameStagePresenterFSM_200_CursorActing>())
            return;
        UI.ShowPreviewGuide(false);
        Presenter.FSM.ChangeTo<GameStagePresenterFSM_100_Play>();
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
