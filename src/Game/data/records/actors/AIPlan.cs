namespace SlimeFarm;

/// <summary>One thing that an actor may decide to do: when, how often, and what it does to its mood.</summary>
public sealed class AIPlan : Record
{
    /// <summary>Under this name an actor remembers when it last ran the plan.</summary>
    public string planName { get; set; } = "";

    public EBehaviorType targetEBehavior { get; set; }

    /// <summary>All must hold.</summary>
    public List<AICondition> conditionList { get; set; } = [];

    /// <summary>Game seconds between two runs.</summary>
    public float coolTime { get; set; }

    /// <summary>Game seconds that a sleep lasts; 0 sleeps until rested.</summary>
    public float Duration { get; set; }

    /// <summary>Chance in each game second.</summary>
    public float ActionProbability { get; set; } = 1;

    /// <summary>Above 0, neighbours follow.</summary>
    public float BehaviorInfectRatio { get; set; }

    /// <summary>No other plan is chosen until a command has succeeded.</summary>
    public bool LockOtherAction { get; set; }

    public List<MoodChange> MoodChangesOnBegin { get; set; } = [];

    public List<MoodChange> MoodChangesOnSuccess { get; set; } = [];

    public List<MoodChange> MoodChangesOnCancelled { get; set; } = [];

    public List<MoodChange> MoodChangesOnFailed { get; set; } = [];

    public List<StatChange> StatChangesOnBegin { get; set; } = [];

    public List<StatChange> StatChangesOnSuccess { get; set; } = [];

    public List<StatChange> StatChangesOnCancelled { get; set; } = [];

    public List<StatChange> StatChangesOnFailed { get; set; } = [];

    public List<AICondition> CloneConditionList() => conditionList.ConvertAll(c => c.Clone());
}

public readonly record struct MoodChange(EMoodType Mood, float Value);

public readonly record struct StatChange(EStatusType Stat, float Value);
