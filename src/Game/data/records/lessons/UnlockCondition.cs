namespace SlimeFarm;

/// <summary>What must have happened before a piece of content opens.</summary>
public abstract partial class UnlockCondition : Record
{
    /// <summary>A note of the author.</summary>
    public string Description { get; set; } = "";

    /// <summary>What opens it, in words; empty takes the usual ones of its kind.</summary>
    public LocalizedString DescriptionLocalized { get; set; }
}

/// <summary>Any building of the kind has reached the level.</summary>
public sealed partial class BuildingLevelUnlockCondition : UnlockCondition
{
    public EBuildingType RequiredBuildingType { get; set; }

    public int RequiredLevel { get; set; } = 1;
}

/// <summary>Several conditions, all or one of them.</summary>
public sealed partial class MultipleUnlockCondition : UnlockCondition
{
    public enum LogicType { And, Or }

    public LogicType Logic { get; set; }

    public List<UnlockCondition> Conditions { get; set; } = [];
}

/// <summary>A chapter of the tutorial is done.</summary>
public sealed partial class TutorialCompletedUnlockCondition : UnlockCondition
{
    public string RequiredTutorialRunnerId { get; set; } = "";

    public string TutorialDisplayName { get; set; } = "";
}

/// <summary>A step of the tutorial is done.</summary>
public sealed partial class TutorialProgressUnlockCondition : UnlockCondition
{
    public string RequiredProgressKey { get; set; } = "";

    public int Version { get; set; } = 1;
}

/// <summary>One of several chapters is done.</summary>
public sealed partial class AnyTutorialCompletedUnlockCondition : UnlockCondition
{
    public List<TutorialRequirement> TutorialRequirements { get; set; } = [];
}

/// <summary>The whole tutorial is done.</summary>
public sealed partial class AllTutorialsCompletedUnlockCondition : UnlockCondition;

/// <summary>A chapter that counts.</summary>
public sealed class TutorialRequirement
{
    public string RunnerId { get; set; } = "";

    public string DisplayName { get; set; } = "";
}
