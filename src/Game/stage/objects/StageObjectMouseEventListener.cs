namespace SlimeFarm;

/// <summary>
/// Makes an object hear of the pointer. It sits beside the hit box, and while a tutorial runs, it lets through only what the lesson
/// allows.
/// </summary>
public sealed class StageObjectMouseEventListener : Component
{
    bool _isMouseOver;
    bool _hasEntered;

    /// <summary>Hears the pointer come.</summary>
    public bool UseMouseEnter { get; set; } = true;

    public bool UseMouseExit { get; set; } = true;

    /// <summary>Hears presses, releases and drags.</summary>
    public bool UseLeftClick { get; set; } = true;

    public bool UseRightClick { get; set; } = true;

    public bool UseLeftLongClick { get; set; } = true;

    public bool UseLeftDoubleClick { get; set; } = true;

    /// <summary>The object that hears.</summary>
    public StageObjectBase Parent => field ??= Object.GetInParent<StageObjectBase>()!;

    public void Dispatcher_OnTopMostChanged(bool isTopMost)
    {
        if (isTopMost == _isMouseOver || !(isTopMost ? UseMouseEnter : UseMouseExit))
            return;
        _isMouseOver = isTopMost;
        var isAllowed = CheckTutorialInputGate(isTopMost ? TutorialEventType.WorldOnMouseEnter : TutorialEventType.WorldOnMouseExit);
        if (isTopMost && isAllowed)
            Parent.OnMouseEnter();
        if (!isTopMost && (isAllowed || _hasEntered)) // the lesson may have moved on since: the outline must not stay
            Parent.OnMouseExit();
        _hasEntered = isTopMost && isAllowed;
    }

    /// <summary>A lesson judges the release, not the press.</summary>
    public void Dispatcher_OnLeftDown() => Parent.OnMouseLeftDown();

    public void Dispatcher_OnLeftUp()
    {
        if (CheckTutorialInputGate(TutorialEventType.WorldClicked))
            Parent.OnMouseLeftUp();
        else
            UIMessageBroker.Publish(new UIMsgLessonRefused());
    }

    public void Dispatcher_OnRightDown()
    {
        if (UseRightClick)
            Parent.OnMouseRightDown();
    }

    public void Dispatcher_OnRightUp()
    {
        if (UseRightClick && CheckTutorialInputGate(TutorialEventType.WorldRClicked))
            Parent.OnMouseRightUp();
    }

    public void Dispatcher_OnLongPress()
    {
        if (UseLeftLongClick && CheckTutorialInputGate(TutorialEventType.WorldLongPressed))
            Parent.OnMouseLongPress();
    }

    public void Dispatcher_OnDoubleClick(bool ctrlDown)
    {
        if (UseLeftDoubleClick && CheckTutorialInputGate(TutorialEventType.WorldDobleClicked))
            Parent.OnDoubleClick(ctrlDown);
    }

    /// <summary>Asks a running lesson, and tells it what it has let through. Objects that no lesson names hear nothing meanwhile.</summary>
    bool CheckTutorialInputGate(TutorialEventType eventType)
    {
        if (TutorialBusRouter.Current is not { } bus || TutorialGateRouter.Current == null)
            return true;
        if (!Parent.CheckTutorialInputGate(out var id, eventType) || string.IsNullOrEmpty(id))
            return false;
        bus.Publish(new TutorialEvent(eventType, id, Parent));
        return true;
    }
}
