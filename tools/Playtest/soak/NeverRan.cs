namespace SlimeFarm.Playtest;

/// <summary>Strikes off every plan and command that it sees running. What is left is dead content, or has no caller.</summary>
public sealed class NeverRan : IDisposable
{
    readonly HashSet<AIPlan> _plans = [.. Services.Get<MasterData>().Database.GetDataList<AIPlan>()];

    readonly HashSet<Type> _commands =
        [.. typeof(IStageCommand).Assembly.GetTypes().Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(IStageCommand)))];

    public NeverRan() => CommandRunner.OnAnyCommandBegin += StrikeOff;

    public void Look()
    {
        foreach (var actor in Farms.Current.Data.Actors.GetAll())
        {
            if (actor.BehaviorAI.CurrentPlan is { } running)
                _plans.RemoveWhere(plan => plan.title == running.plan.title);
        }
    }

    public void Print()
    {
        Console.WriteLine("plans that never ran: " + string.Join(", ", _plans.Select(static plan => plan.title).Order()));
        Console.WriteLine("commands that never ran: " + string.Join(", ", _commands.Select(static type => type.Name).Order()));
    }

    public void Dispose() => CommandRunner.OnAnyCommandBegin -= StrikeOff;

    void StrikeOff(IStageCommand command)
    {
        for (var type = command.GetType(); type != null; type = type.BaseType)
            _commands.Remove(type.IsGenericType ? type.GetGenericTypeDefinition() : type);
    }
}
