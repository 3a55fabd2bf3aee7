namespace SlimeFarm;

/// <summary>One object of the stage as it is saved: the object fills it, and takes everything back when it is made again.</summary>
public abstract class StageObjectRestoreDataBase
{
    public CommandRunnerSaveData? CommandRunner { get; set; }

    /// <summary>The record it was made from; empty for what is never saved.</summary>
    [Essential]
    public string InitialStageObjectDataGuid { get; set; } = "";

    [Essential]
    public int InstanceId { get; set; }

    public Vector2 LocalPosition { get; set; }

    public Dictionary<EMoodType, StatUnitFloat> Mood { get; set; } = [];

    /// <summary>Empty unless the player has given it one.</summary>
    public string ObjectName { get; set; } = "";

    public bool Renderer_FlipX { get; set; }

    public Dictionary<EStatusType, StatUnitFloat> Stat { get; set; } = [];

    public Vector2 WorldPosition { get; set; }

    public Vector2 Renderer_localScale { get; set; }

    public int OwnerInstanceId { get; set; }

    public int CustomSortingOrder { get; set; }
}

/// <summary>A saved prop.</summary>
public sealed class StagePropRestoreData : StageObjectRestoreDataBase
{
    /// <summary>What this kind of prop keeps of its own.</summary>
    [Essential]
    public object? Payload { get; set; }
}

/// <summary>A saved actor.</summary>
public sealed class StageActorRestoreData : StageObjectRestoreDataBase
{
    /// <summary>What this kind of actor keeps of its own.</summary>
    [Essential]
    public object? Payload { get; set; }

    public Dictionary<EItemType, int> Items { get; set; } = [];

    public float BehaviorAI_CurrentTime { get; set; }

    /// <summary>One map for each plan of its mind.</summary>
    public List<Dictionary<string, float>> BehaviorAI_Plans { get; set; } = [];
}
