namespace SlimeFarm;

/// <summary>
/// Arrows carry what hangs from the player's hand: slowly at first, for narrow gaps. As long as the guide's finger shows a place for it, it goes
/// back there.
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

    public void Update()
    {
        var way = Ui.StageHearsKeys ? Arrow(Key.RightArrow) - Arrow(Key.LeftArrow) : 0;
        if (way != 0)
        {
            Carry(way);
            return;
        }
        if (_carriedFor > 0)
            View.CarryHandTo(Presenter.Logic.SlideIntoGap(Cursor.CursorInteraction.Target, View.GetMouseLocalPosition(Vector2.Zero)));
        _carriedFor = 0;
        if (Cursor.Hand.IsLedByKeys)
            GoWhereFingerPoints();
    }

    /// <summary>In a lesson Enter does what the finger shows, wherever the hand was.</summary>
    public void GoWhereFingerPoints()
    {
        var panels = Presenter.Managers.UI;
        if (panels.IsShow(EUIPanel.TutorialFinger) && panels.TryGetView<UIPanelTutorialFingerView>(EUIPanel.TutorialFinger, out var finger)
            && finger is { IsTapping: true, Target.Thing: { } goal })
            View.CarryHandTo(goal.GetLocalPosition());
    }

    static int Arrow(Key key) => Input.IsHeld(key) ? 1 : 0;

    void Carry(int way)
    {
        var seconds = Clocks.Real.Delta;
        var step = _carriedFor == 0 ? Nudge : seconds * float.Lerp(Slow, Fast, Math.Min(_carriedFor / RunUp, 1));
        _carriedFor += seconds;
        var place = View.GetMouseLocalPosition(Vector2.Zero).OffsetX(way * step * Presenter.Managers.Camera.Yard.Width);
        View.CarryHandTo(Presenter.Logic.KeepOnGround(Cursor.CursorInteraction.Target, place));
    }
}
