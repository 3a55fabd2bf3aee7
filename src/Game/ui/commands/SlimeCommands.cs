namespace SlimeFarm;

/// <summary>Sells a slime. The player was asked.</summary>
public sealed record BM_SlimeSell(StageActor_Slime target) : BM_Base;

/// <summary>Shows the player where one of his favourites is.</summary>
public sealed record BM_SelectFavoriteSlime(StageActor_Slime Slime) : BM_Base;

/// <summary>Buys a wider ground, which has room for one more slime.</summary>
public sealed record BM_SlimeAddSlot : BM_Base;
