namespace SlimeFarm;

/// <summary>How a panel comes and goes: from where it slides, how small it begins and ends, how long both take in real time.</summary>
public sealed record PanelMotion(Vector2 From, float ScaleFrom, float ScaleTo, float ShowSeconds, float HideSeconds, Ease ShowEase)
{
    /// <summary>Grows a little out of the middle of the screen.</summary>
    public static readonly PanelMotion Center = new(Vector2.Zero, 0.94f, 0.97f, 0.22f, 0.14f, Ease.OutBack);

    /// <summary>Slides in from the right edge.</summary>
    public static readonly PanelMotion Side = new(new Vector2(48, 0), 1, 1, 0.24f, 0.16f, Ease.OutCubic);

    /// <summary>Drops from the upper edge.</summary>
    public static readonly PanelMotion Notice = new(new Vector2(0, -24), 1, 1, 0.26f, 0.2f, Ease.OutBack);

    /// <summary>Fades only, for what fills the whole screen.</summary>
    public static readonly PanelMotion Fade = new(Vector2.Zero, 1, 1, 0.5f, 0.5f, Ease.Linear);

    public static readonly PanelMotion None = new(Vector2.Zero, 1, 1, 0, 0, Ease.Linear);
}
