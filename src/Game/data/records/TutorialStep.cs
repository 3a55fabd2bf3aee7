namespace SlimeFarm;

/// <summary>One thing that the player is shown: what happens at its begin, what the player has to do, what happens then.</summary>
public sealed partial class TutorialStep : Record
{
    /// <summary>Marks the step as done in saves; empty is never marked.</summary>
    public string ProgressKey { get; set; } = "";

    public int Version { get; set; } = 1;

    /// <summary>What the guide says at the finger.</summary>
    public LocalizedString DescriptionLocalized { get; set; }

    public UINpcPortraitImage.EType NpcPortraitImageType { get; set; } = UINpcPortraitImage.EType.None;

    public string TargetUiId { get; set; } = "";

    public string TargetWorldId { get; set; } = "";

    public List<TutorialAction> EnterActions { get; set; } = [];

    public TutorialCondition? CompleteCondition { get; set; }

    public List<TutorialAction> ExitActions { get; set; } = [];

    /// <summary>Where a saved game goes back to when it resumes here.</summary>
    public TutorialStep? RollbackStep { get; set; }

    public TutorialCondition? RollbackCondition { get; set; }
}
