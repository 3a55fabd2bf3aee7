namespace SlimeFarm;

/// <summary>How firmly something has a slime. Whoever wants anything of it compares: what is firmer keeps it.</summary>
public enum EHold
{
    /// <summary>Nobody and nothing has it.</summary>
    None,

    /// <summary>It is awaited: by a building that it visits, a meal, or the company that it leads.</summary>
    Expected,

    /// <summary>Its mind is taken up: it dances, talks, is ill, or follows a company.</summary>
    Absorbed,

    /// <summary>It has a place that it must not simply leave: a seat, a roof, a pool, a door, or the player's hand.</summary>
    Placed,

    /// <summary>It is as good as gone: in the merge machine or on the way there, evolving, or in bed in the bungalow.</summary>
    Away,

    /// <summary>It leaves the farm, sold or by itself.</summary>
    Going,
}
