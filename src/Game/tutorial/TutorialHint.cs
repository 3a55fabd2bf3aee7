namespace SlimeFarm;

/// <summary>Something to click, and what the guide says about it.</summary>
/// <param name="TargetId">Name of a control or of a thing on the farm.</param>
/// <param name="Text">Stays a reference: the player may change the language meanwhile.</param>
/// <param name="IsForPlacing">Counts only while something is being placed; the others only while nothing is.</param>
public sealed record TutorialHint(string TargetId, LocalizedString Text, bool IsForPlacing = false)
{
    public UINpcPortraitImage.EType Face { get; init; } = UINpcPortraitImage.EType.None;

    public bool ShowFinger { get; init; } = true;

    public bool ShowHighlight { get; init; }

    public bool ShowLeftClick { get; init; }

    public bool ShowRightClick { get; init; }
}
