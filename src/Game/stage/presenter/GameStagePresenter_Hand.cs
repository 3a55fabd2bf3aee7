namespace SlimeFarm;

/// <summary>
/// Arrows carry what hangs from the player's hand: slowly at first, for narrow gaps. As long as the guide's finger shows a place for it, it
/// goes back there.
/// </summary>
public sealed class GameStagePresenter_Hand : Component, IUpdate
{
    /// <summary>Shares of the view: for a short press, and for a second of holding, at first and after the run-up.</summary>
    const float Nudge = 0.004f, Slow = 0.08f, Fast = 0.6f;

    /// <summary>Seconds.</summary>
    const float RunUp = 1.2f;

    float _carriedFor;

    GameStagePresenter Presenter => Get<GameStagePresenter>()!;

    GameStageView View => Presenter.View;

    ManagerCursor Cursor => Presenter.Managers.Cursor;

    object? Target => Cursor.CursorInteraction.Target;

    /// <summary>They turn a decoration that hangs from the pointer.</summary>
    bool AreArrowsForCarrying => Target is not StagePropDecoration || Cursor.Hand.IsLedByKeys;

    public void Update()
    {
        var way = Ui.StageHearsKeys && AreArrowsForCarrying ? FindWay() : Vector2.Zero;
        if (way != Vector2.Zero)
        {
            Carry(way);
            return;
        }
        if (_carriedFor > 0)
            View.CarryHandTo(Presenter.Logic.SlideIntoGap(Target, FindPlace()));
        _carriedFor = 0;
        if (Target != null && Cursor.Hand.IsLedByKeys)
            GoWhereFingerPoints();
    }

    /// <summary>In a lesson Enter does what the finger shows, wherever the hand was.</summary>
    public void GoWhereFingerPoints()
    {
        var panels = Presenter.Managers.UI;
        if (Target is StageActor_Slime || !panels.IsShow(EUIPanel.TutorialFinger))
            return;
        if (panels.TryGetView<UIPanelTutorialFingerView>(EUIPanel.TutorialFinger, out var finger)
            && finger is { IsTapping: true, Target.Thing: { } goal })
            View.CarryHandTo(goal.GetLocalPosition());
    }

    Vector2 FindWay() => new(
        Arrow(Key.RightArrow) - Arrow(Key.LeftArrow),
        Cursor.CursorInteraction.GoesAnywhereOnLawn ? Arrow(Key.UpArrow) - Arrow(Key.DownArrow) : 0);

    static int Arrow(Key key) => Input.IsHeld(key) ? 1 : 0;

    /// <summary>Where the hand is; over a slime that can't follow it any further, it waits.</summary>
    Vector2 FindPlace() => Target switch
    {
        StageActor_Slime slime => slime.GetLocalPosition().OffsetY(SlimeInHand.HeightOf(slime)),
        _ when Cursor.CursorInteraction.IsFood => View.GetMousePlaceOnLawn(),
        _ => View.GetMouseLocalPosition(Vector2.Zero),
    };

    void Carry(Vector2 way)
    {
        var seconds = Clocks.Real.Delta;
        var step = _carriedFor == 0 ? Nudge : seconds * float.Lerp(Slow, Fast, Math.Min(_carriedFor / RunUp, 1));
        _carriedFor += seconds;
        View.CarryHandTo(Presenter.Logic.KeepOnGround(Target, FindPlace() + way * step * Presenter.Managers.Camera.Yard.Width));
    }
}
