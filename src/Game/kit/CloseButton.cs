namespace SlimeFarm;

/// <summary>The cross of a sheet. It shows as soon as it has something to do.</summary>
public sealed class CloseButton : IconButton
{
    public CloseButton() : base("UI/glyph-close", 60, 0.56f) => (Name, FocusRank, Visible) = ("Close", -1, false);

    public Action? Closed
    {
        get => Clicked;
        set => (Clicked, Visible) = (value, value != null);
    }
}
