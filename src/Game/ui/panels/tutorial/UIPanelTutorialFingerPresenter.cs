namespace SlimeFarm;

/// <summary>Finds out again and again where the finger has to point, whatever the player opens, closes or calls off.</summary>
public sealed class UIPanelTutorialFingerPresenter : UIPresenterBase<UIPanelTutorialFingerView>
{
    const float Period = 0.1f;

    IReadOnlyList<TutorialHint> _way = [];
    IDisposable? _look;
    object? _ledTo;

    protected override void OnSetupCustomParameters()
    {
        if (Require<IReadOnlyList<TutorialHint>>(out var way))
            (_way, _ledTo) = (way, null);
    }

    protected override void OnShow()
    {
        _look?.Dispose();
        _look = Clocks.Real.Every(Period, Look);
    }

    protected override void OnHide()
    {
        _look?.Dispose();
        View.PointTo(null, null);
    }

    /// <summary>A new language comes with a refresh of all panels.</summary>
    protected override void OnRefresh() => View.RefreshWords();

    /// <summary>If there is nothing else, what covers a thing has to be clicked away: gems, for instance.</summary>
    void Look()
    {
        if (!TryPoint(mayBeCovered: false) && !TryPoint(mayBeCovered: true))
            View.PointTo(null, null);
    }

    bool TryPoint(bool mayBeCovered)
    {
        for (var i = _way.Count - 1; i >= 0; i--)
        {
            if (FindTarget(_way[i], mayBeCovered) is not { } target)
                continue;
            target.Control?.FindParent<ScrollArea>()?.Reveal(target.Control);
            View.PointTo(_way[i], target);
            if (_way[i] is { ShowFinger: true, IsForPlacing: false })
                LeadKeyboard(target);
            return true;
        }
        return false;
    }

    /// <summary>Enter does what the finger shows. It leads there once: the player may go elsewhere.</summary>
    void LeadKeyboard(TutorialTarget target)
    {
        var goal = (object?)target.Thing ?? target.Control;
        if (goal == _ledTo || (target.Control ?? Ui.Find(FarmFocus.ControlName)) is not Pressable { IsInReach: true } button)
            return;
        _ledTo = goal;
        (button as FarmFocus)?.Choose(target.Thing);
        button.TakeFocus();
    }

    /// <summary>Only what could be clicked right now.</summary>
    TutorialTarget? FindTarget(TutorialHint hint, bool mayBeCovered)
    {
        if (hint.IsForPlacing != Managers.Cursor.IsWorking)
            return null;
        if (Ui.Find(hint.TargetId) is { } control)
            return control.IsTouchable ? TutorialTarget.At(control) : null;
        if (!hint.IsForPlacing && (Managers.UI.IsFarmDimmed || Managers.Cursor.IsGlobalClickBlocked))
            return null;
        return FindThings(hint.TargetId)
            .Select(thing => mayBeCovered || hint.IsForPlacing ? TutorialTarget.At(thing) : TutorialTarget.AtFreeSpotOf(thing))
            .FirstOrDefault(static target => target != null);
    }

    IEnumerable<StageObjectBase> FindThings(string id) => Ctx is { Data: var data }
        ? data.Actors.GetAll().Concat<StageObjectBase>(data.Props.GetAll())
            .Where(thing => thing.Get<TutorialWorldId>()?.Id == id && thing.Viewer.Renderer.IsRunning)
        : [];
}
