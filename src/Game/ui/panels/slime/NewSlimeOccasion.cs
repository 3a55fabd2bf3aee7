namespace SlimeFarm;

/// <summary>What is special about a slime that is presented, besides its kind and rarity.</summary>
/// <param name="OddColor">None for the usual colours.</param>
/// <param name="IsGrownUp">The player knew it as a baby.</param>
public readonly record struct NewSlimeOccasion(Hue? OddColor, bool IsGrownUp);
