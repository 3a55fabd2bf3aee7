namespace SlimeFarm;

/// <summary>A sheet at the right edge, beside which the farm stays playable. It is as high as its content, as far as the screen allows.</summary>
public class SidePanel : MilkPanel
{
    /// <summary>The menu bar stays free.</summary>
    const float Top = 116;

    public SidePanel(string icon) : base(icon: icon)
    {
        Anchors = Anchors.TopRight;
        Position = new Vector2(-Theme.ScreenMargin, Top);
        Width = 730;
    }

    protected override Vector2 MeasureContent(float maxWidth)
    {
        var size = base.MeasureContent(maxWidth);
        return size with { Y = Math.Min(size.Y, Parent!.Size.Y - Top - Theme.ScreenMargin) };
    }
}
