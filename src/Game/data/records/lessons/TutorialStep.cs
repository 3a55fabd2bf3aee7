namespace SlimeFarm;

/// <summary>One thing that the player is shown: what happens at its begin, what the player has to do, what happens then.</summary>
public sealed partial class TutorialStep : Record
{
    /// <summary>Marks the step as done in saves; empty is never marked.</summary>
    public string ProgressKey { get; set; } = "";

    public int Version { get; set; } = 1;

    /// <summary>A note of the author.</summary>
    public string Description { get; set; } = "";

    /// <summary>What the step is called.</summary>
    public LocalizedString StepNameLocalized { get; set; }

    /// <summary>What the guide says at the finger.</summary>
    public LocalizedString DescriptionLocalized { get; set; }

    public UINpcPortraitImage.EType NpcPortraitImageType { get; set; } = UINpcPortraitImage.EType.None;

    public string TargetUiId { get; set; } = "";

    public string TargetWorldId { get; set; } = "";

    /// <summary>What has to be clicked before the targets. The finger goes to the last thing that can be clicked now.</summary>
    public List<TutorialWaypoint> Way { get; set; } = [];

    public List<TutorialAction> EnterActions { get; set; } = [];

    public TutorialCondition? CompleteCondition { get; set; }

    public List<TutorialAction> ExitActions { get; set; } = [];

    /// <summary>Where a saved game goes back to when it resumes here.</summary>
    public TutorialStep? RollbackStep { get; set; }

    public TutorialCondition? RollbackCondition { get; set; }
}

/// <summary>Something to click or to watch on the way through a step.</summary>
public sealed class TutorialWaypoint
{
    /// <summary>Name of a control or of a thing on the farm.</summary>
    public string TargetId { get; set; } = "";

    /// <summary>What the guide says there; empty takes the step's text.</summary>
    public LocalizedString DescriptionLocalized { get; set; }

    /// <summary>Counts only while something is being placed. All others count only while nothing is.</summary>
    public bool IsForPlacing { get; set; }

    /// <summary>Food that was just served, or that somebody is after: there is nothing to click until it is eaten.</summary>
    public bool IsForWatching { get; set; }
}
