namespace SlimeFarm;

/// <summary>
/// A name that the player gave: taken letter for letter, cut with three dots where it doesn't fit, and then whole in the tooltip.
/// </summary>
public sealed class GivenName : Text, IUpdate
{
    string? _cutName;

    public GivenName() => (Style, Color, Rich, MaxLines) = (Theme.Name, Theme.Ink, false, 1);

    /// <summary>Only the layout knows what fits.</summary>
    void IUpdate.Update()
    {
        var cutName = Layout.IsCut ? Value : null;
        if (cutName == _cutName)
            return;
        _cutName = cutName;
        Tip = cutName == null ? null : new UIToolTipTrigger("", RichText.Escape(cutName));
    }
}
