namespace SlimeFarm;

/// <summary>A saved command.</summary>
public sealed class CommandData
{
    public string TypeName { get; set; } = "";
}

/// <summary>What an object was doing when it was saved, and what it meant to do next.</summary>
public sealed class CommandRunnerSaveData
{
    public CommandData? CurrentCommandData { get; set; }

    public List<CommandData> QueueData { get; set; } = [];
}
