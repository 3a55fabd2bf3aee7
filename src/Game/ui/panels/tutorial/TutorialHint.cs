namespace SlimeFarm;

/// <summary>What the guide says about something, and how.</summary>
/// <param name="Text">Stays a reference: the player may change the language meanwhile.</param>
public sealed record TutorialHint(LocalizedString Text)
{
    public UINpcPortraitImage.EType Face { get; init; } = UINpcPortraitImage.EType.None;

    public bool ShowFinger { get; init; }

    public bool ShowLeftClick { get; init; }

    public bool ShowRightClick { get; init; }

    /// <summary>It is about the place for what the player holds in his hand.</summary>
    public bool IsForPlacing { get; init; }
}
