namespace SlimeFarm;

/// <summary>Makes saved commands again. Saves hold the names of their classes: a renamed command is forgotten.</summary>
public static class CommandFactory
{
    const string Prefix = "GameMain.Command.";

    static readonly Dictionary<string, Type> Restorable = typeof(CommandBase).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(CommandBase)) && !type.IsAbstract && type.GetConstructor([]) != null)
        .ToDictionary(static type => Prefix + type.Name);

    public static CommandData Describe(IStageCommand command) => new() { TypeName = Prefix + command.GetType().Name };

    /// <summary>None for an unknown name, and for a command that is nothing without its target.</summary>
    public static IStageCommand? Create(CommandData data)
    {
        var command = Restorable.TryGetValue(data.TypeName, out var type) ? (IStageCommand?)Activator.CreateInstance(type) : null;
        command?.RestoreFromData(data);
        return command;
    }
}
