namespace SlimeFarm;

/// <summary>A section of a page that scrolls. It tells its bookmark whether half of it is in view, or fills half of the view.</summary>
public sealed class UIScrollBookmarkItem : Control, IUpdate
{
    const double CheckPeriod = 0.2;

    double _nextCheck;

    public UIBookmarkToggle? ToggleBookmark { get; set; }

    public bool IsInView { get; private set; }

    public void ScrollToItem()
    {
        LayoutNow();
        FindParent<ScrollArea>()?.ScrollTo(this);
    }

    public void Update()
    {
        if (Clocks.Real.Now < _nextCheck)
            return;
        _nextCheck = Clocks.Real.Now + CheckPeriod;
        LayoutNow();
        IsInView = FindParent<ScrollArea>()?.ShownPart(this) >= 0.5f;
        ToggleBookmark?.SetToggleObject(IsInView);
    }

    protected override void OnShown() => _nextCheck = 0;
}
