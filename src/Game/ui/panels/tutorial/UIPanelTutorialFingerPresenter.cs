using R3;

namespace SlimeFarm;

/// <summary>Finds out again and again where finger and frame have to be, whatever the player opens, closes or calls off.</summary>
public sealed class UIPanelTutorialFingerPresenter : UIPresenterBase<UIPanelTutorialFingerView>
{
    const float Period = 0.1f, Patience = 20;

    IReadOnlyList<TutorialWaypoint> _way = [];
    TutorialHint? _hint;
    string _targetId = "";
    string? _highlightId;
    UINpcPortraitImage.EType _npcImageType = UINpcPortraitImage.EType.None;
    IDisposable? _look;
    object? _ledTo;
    bool _hasLooked;

    public void ShowFinger(string targetId, LocalizedString text, bool showLeftClick, bool showRightClick)
    {
        HideFinger();
        Begin(targetId, new TutorialHint(text) { ShowFinger = true, ShowLeftClick = showLeftClick, ShowRightClick = showRightClick });
    }

    /// <summary>Words, frame and way go with it.</summary>
    public void HideFinger()
    {
        _look?.Dispose();
        (_way, _hint, _ledTo) = ([], null, null);
        View.HideAll();
        HideHighlight();
    }

    /// <summary>A finger stays where it is, and the words with it.</summary>
    public void ShowHighlight(string targetId, LocalizedString text)
    {
        _highlightId = targetId;
        if (_hint is not { ShowFinger: true })
            Begin(targetId, new TutorialHint(text));
        else if (!text.IsEmpty)
            _hint = _hint with { Text = text };
    }

    public void HideHighlight()
    {
        _highlightId = null;
        View.HideHighlight();
    }

    public void ShowNpc(UINpcPortraitImage.EType type) => _npcImageType = type;

    /// <summary>What has to be clicked before the target.</summary>
    public void ShowWay(IReadOnlyList<TutorialWaypoint> way) => _way = way;

    protected override void OnHide() => HideFinger();

    /// <summary>A new language comes with a refresh of all panels.</summary>
    protected override void OnRefresh() => View.RefreshWords();

    void Begin(string targetId, TutorialHint hint)
    {
        (_targetId, _hint, _hasLooked) = (targetId, hint, false);
        _look?.Dispose();
        _look = Disposable.Combine(
            Clocks.Real.Every(Period, Look), UIMessageBroker.Receive<UIMsgLessonRefused>().Subscribe(_ => _ledTo = null));
    }

    void Look()
    {
        var found = Find(_targetId);
        if (_highlightId != null
            && (_highlightId == _targetId ? found : Find(_highlightId)) is { Target: { ReachesUnderSheet: false } framed })
            View.ShowHighlight(framed);
        else
            View.HideHighlight();
        if (found is var (point, target))
            PointTo(point, target);
        else
            View.HideAll();
        if (!_hasLooked && _way.Count == 0 && TutorialTargetRegistry.GetTargetGameObject(_targetId) == null)
            Log.Warning("[Tutorial] Target not found: " + _targetId);
        _hasLooked = true;
    }

    void PointTo(TutorialWaypoint point, TutorialTarget target)
    {
        var text = point.DescriptionLocalized.IsEmpty ? _hint!.Text : point.DescriptionLocalized;
        var hint = _hint! with { Text = text, Face = _npcImageType, IsForPlacing = point.IsForPlacing };
        if (point.IsForWatching || (point.IsForPlacing && IsServed(target.Thing)))
            hint = hint with { ShowFinger = false, ShowLeftClick = false };
        target.Control?.FindParent<ScrollArea>()?.Reveal(target.Control);
        View.PointTo(hint, target);
        if (hint is { ShowFinger: true, IsForPlacing: false })
            LeadKeyboard(target);
    }

    /// <summary>Whoever is at a meal, or on the way to it, needs no second one.</summary>
    static bool IsServed(StageObjectBase? guest) => guest != null
        && TutorialTargetRegistry.GetTargetGameObject("Food")?.OfType<StagePropFood>().Any(meal => meal.ReservedBy == guest) == true;

    /// <summary>
    /// Enter does what the finger shows. Who has moved the keyboard's ring himself may stay elsewhere until he presses what is refused.
    /// </summary>
    void LeadKeyboard(TutorialTarget target)
    {
        var goal = (object?)target.Thing ?? target.Control;
        var focused = (object?)(Ui.Focused as FarmFocus)?.Thing ?? Ui.Focused;
        if (goal == _ledTo && (goal == focused || Ui.IsTyping || (Ui.UsesKeys && focused != null)))
            return;
        if ((target.Control ?? Ui.Find<FarmFocus>()) is not Pressable { IsInReach: true } button)
            return;
        _ledTo = goal;
        (button as FarmFocus)?.Choose(target.Thing);
        button.TakeFocus();
    }

    /// <summary>If there is nothing else, what covers a thing has to be clicked away: gems, for instance.</summary>
    (TutorialWaypoint Point, TutorialTarget Target)? Find(string targetId) =>
        FindLast(targetId, mayBeCovered: false) ?? FindLast(targetId, mayBeCovered: true);

    (TutorialWaypoint, TutorialTarget)? FindLast(string targetId, bool mayBeCovered)
    {
        foreach (var point in _way.Append(new TutorialWaypoint { TargetId = targetId }).Reverse())
        {
            if (FindTarget(point, mayBeCovered) is { } target)
                return (point, target);
        }
        return null;
    }

    /// <summary>Only what could be clicked right now.</summary>
    TutorialTarget? FindTarget(TutorialWaypoint point, bool mayBeCovered)
    {
        if (point.IsForPlacing != Managers.Cursor.IsWorking || TutorialTargetRegistry.GetTargetGameObject(point.TargetId) is not { } found)
            return null;
        if (found is [Control control, ..])
            return control.IsTouchable ? TutorialTarget.At(control) : null;
        if (!point.IsForPlacing && (Managers.UI.IsFarmDimmed || Managers.Cursor.IsGlobalClickBlocked))
            return null;
        if (point.IsForWatching)
            return FindMeal(found.OfType<StagePropFood>()) is { } meal ? TutorialTarget.At(meal) : null;
        return found.Cast<StageObjectBase>()
            .Select(thing => point.IsForPlacing ? TutorialTarget.At(thing) : FindOnFarm(thing, mayBeCovered))
            .Where(static target => target != null)
            .MinBy(static target => target?.Control != null); // rather a thing that can be seen than what leads to another
    }

    /// <summary>What a sheet covers is reached by closing that.</summary>
    TutorialTarget? FindOnFarm(StageObjectBase thing, bool mayBeCovered)
    {
        if (TutorialTarget.FindSheet(TutorialTarget.At(thing).Touch) is not { } sheet)
            return mayBeCovered ? TutorialTarget.At(thing) : TutorialTarget.AtFreeSpotOf(thing);
        return _hint!.ShowFinger ? TutorialTarget.At(sheet.EnumerateAll().OfType<CloseButton>().First()) : null;
    }

    /// <summary>What nobody wants for so long lies in a bad place: the player may try another one.</summary>
    static StagePropFood? FindMeal(IEnumerable<StagePropFood> served) => served
        .Where(static food => food.IsReserved || food.Age < Patience)
        .MaxBy(static food => food.IsReserved);
}
