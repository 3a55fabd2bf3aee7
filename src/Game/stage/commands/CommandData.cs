namespace SlimeFarm;

/// <summary>A saved command.</summary>
public sealed class CommandData
{
    public string TypeName { get; set; } = "";

    /// <summary>Room for the steps of a command that wants to go on where it was; none does so far.</summary>
    public CommandRunnerSaveData? ChildRunner { get; set; }

    /// <summary>Room for its own values.</summary>
    public Dictionary<string, object>? Payload { get; set; }
}

/// <summary>What an object was doing when it was saved, and what it meant to do next.</summary>
public sealed class CommandRunnerSaveData
{
    public CommandData? CurrentCommandData { get; set; }

    public List<CommandData> QueueData { get; set; } = [];
}
