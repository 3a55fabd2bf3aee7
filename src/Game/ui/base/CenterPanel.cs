namespace SlimeFarm;

/// <summary>A large sheet in the middle of the darkened screen.</summary>
public class CenterPanel : ScreenPanel
{
    const float Tallest = 952, Gap = 64;

    public CenterPanel(string icon) : base(icon)
    {
        Anchors = Anchors.Center;
        Width = 1220;
    }

    /// <summary>A page below the tabs, which scrolls down to the edge of the sheet.</summary>
    public static T NewPage<T>() where T : Control, new() => new() { Anchors = Anchors.Fill, Margin = new Edges(38, 202, 10, 4) };

    protected override float Fit(float content, float room) => Math.Min(Tallest, room - 2 * Gap);
}
