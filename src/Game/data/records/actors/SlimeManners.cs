namespace SlimeFarm;

/// <summary>How slimes do things. Each has its manners, drawn by weights that differ with its rarity, and pauses to match.</summary>
public sealed class SlimeManners : Record
{
    public Dictionary<ERarity, Dictionary<EEatingPattern, int>> Eating { get; set; } = [];

    public Dictionary<ERarity, Dictionary<ELookAroundPattern, int>> LookingAround { get; set; } = [];

    public Dictionary<ERarity, Dictionary<ECarryingPattern, int>> Carrying { get; set; } = [];

    /// <summary>What its stars don't allow yet becomes a simple jump.</summary>
    public Dictionary<ERarity, Dictionary<EDanceStyle, int>> Dancing { get; set; } = [];

    /// <summary>Stops on the way to the food.</summary>
    public Dictionary<EEatingPattern, Pause> EatingPause { get; set; } = [];

    /// <summary>The stop of a slime that creeps up to its food, before it goes on.</summary>
    public Pause CreepingPause { get; set; }

    /// <summary>Stops for a look.</summary>
    public Dictionary<ELookAroundPattern, Pause> LookingAroundPause { get; set; } = [];

    /// <summary>Stops at the end of a long way.</summary>
    public Dictionary<ELookAroundPattern, Pause> LookingAroundLastPause { get; set; } = [];

    /// <summary>Rests on the way with a crop.</summary>
    public Dictionary<ECarryingPattern, Pause> CarryingPause { get; set; } = [];

    /// <summary>The second rest of a lazy carrier on a long way.</summary>
    public Pause SecondCarryingPause { get; set; }

    /// <summary>After the crop is stored, before it goes off.</summary>
    public Dictionary<ECarryingPattern, Pause> PauseAfterCarrying { get; set; } = [];

    /// <summary>Stands still before it begins something of its own accord.</summary>
    public Dictionary<EBehaviorType, Pause> PauseBefore { get; set; } = [];

    /// <summary>Chance in each game second that a slime looks the other way while it waits for something to do.</summary>
    public float ChanceToTurn { get; set; }

    public static T Draw<T>(Dictionary<ERarity, Dictionary<T, int>> manners, ERarity rarity) where T : struct =>
        manners.TryGetValue(rarity, out var weights) && Gacha.TryDraw(weights, out var manner) ? manner : default;
}

/// <summary>Some seconds between both.</summary>
public readonly record struct Pause(float Min, float Max);
