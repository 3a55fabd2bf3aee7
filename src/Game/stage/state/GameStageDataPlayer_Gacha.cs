namespace SlimeFarm;

/// <summary>Makes sure that the first slime of each high rarity comes in the end.</summary>
public sealed class GameStageDataPlayer_Gacha;
