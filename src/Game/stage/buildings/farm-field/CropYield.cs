namespace SlimeFarm;

/// <summary>
/// What a crop gives where the player is about to plant it, on one field or several at once, and how long that takes at the present pace.
/// </summary>
public readonly record struct CropYield(int Count, float Seconds, bool IsFastestByDay, int Fields = 1);
