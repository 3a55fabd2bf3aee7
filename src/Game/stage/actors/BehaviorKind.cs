namespace SlimeFarm;

/// <summary>All that the code has to know of one thing that actors do; a line of <see cref="BehaviorKinds"/>.</summary>
/// <param name="Type">What plans and saves call it.</param>
/// <param name="Order">Makes the command for an actor that shall do it, for so many game seconds; without it no plan can aim at it.</param>
/// <param name="Commands">All that carry it out.</param>
public sealed record BehaviorKind(EBehaviorType Type, Func<StageActorBase, float, IStageCommand>? Order = null, params Type[] Commands)
{
    /// <summary>What it does to the mood.</summary>
    public EBehaviorType FeltAs { get; init; } = Type;

    /// <summary>What a slime's statistics count it as, if at all.</summary>
    public EBehaviorType? CountsAs { get; init; } = Type;

    /// <summary>What the diary calls a deed, which goes well or wrong: the end of its texts' keys.</summary>
    public string? Deed { get; init; }

    /// <summary>The same for what only matters.</summary>
    public string? Memory { get; init; }
}
