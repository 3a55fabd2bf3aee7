namespace SlimeFarm;

/// <summary>A tab over a long page: it scrolls to its section, and is lit while that is in view.</summary>
public sealed class UIBookmarkToggle : Tab
{
    public UIBookmarkToggle(string label, UIScrollBookmarkItem target) : base(label)
    {
        target.ToggleBookmark = this;
        Changed = isOn =>
        {
            if (isOn)
                target.ScrollToItem();
        };
    }

    public void SetToggleObject(bool isOn) => SetSilently(isOn);
}
