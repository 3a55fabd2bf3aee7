namespace SlimeFarm;

/// <summary>
/// A sheet at the right edge, beside which the farm stays playable. It is as high as its content, as far as the screen allows.
/// </summary>
public class SidePanel : ScreenPanel, IGivesWay
{
    /// <summary>The menu bar stays free.</summary>
    public const float Top = 112;

    public SidePanel(string icon) : base(icon)
    {
        Anchors = Anchors.TopRight;
        Position = new Vector2(-Theme.ScreenMargin, Top);
        Width = 730;
    }

    /// <summary>For content that fills whatever it gets.</summary>
    public float WantedHeight { get; init; }

    public void GiveWay() => Closed?.Invoke();

    protected override float Fit(float content, float room) => Math.Min(Math.Max(content, WantedHeight), room - Top - Theme.ScreenMargin);
}
