namespace SlimeFarm;

/// <summary>What an actor looks for.</summary>
public sealed record SearchOption<T> where T : StageObjectBase
{
    /// <summary>Only what the actor could claim. Props that are its own already go before all others.</summary>
    public bool Reservable { get; init; }

    public ESearchMethod SearchMethod { get; init; }

    public Func<T, bool>? CustomFilter { get; init; }
}

/// <summary>Which of several is taken.</summary>
public enum ESearchMethod { Nearest, Random }
