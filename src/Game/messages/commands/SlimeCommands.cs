namespace SlimeFarm;

/// <summary>Sells a slime. The player was asked.</summary>
public sealed record BM_SlimeSell(StageActor_Slime target) : BM_Base;

/// <summary>Buys a slime of a kind, which the next click sets down.</summary>
public sealed record BM_SlimeBuy(SlimeData SlimeData) : BM_Base;

/// <summary>Tries one slime after the other until one is rare enough; without a kind it stops.</summary>
public sealed record BM_SlimeBuyOption(SlimeData? TargetSlimeData = null, ERarity TargetRarity = default, int GachaCount = 0) : BM_Base;

/// <summary>Shows the player where one of his favourites is.</summary>
public sealed record BM_SelectFavoriteSlime(StageActor_Slime Slime) : BM_Base;

/// <summary>Buys a wider ground, which has room for one more slime.</summary>
public sealed record BM_SlimeAddSlot : BM_Base;

/// <summary>Sends two slimes into the merge machine.</summary>
public sealed record BM_SlimeMerge(StageActor_Slime targetLeft, StageActor_Slime targetRight) : BM_Base;

/// <summary>Calls a slime back that has left the farm.</summary>
public sealed record BM_SlimeLeavedRestore(int InstanceId) : BM_Base;

/// <summary>Forgets a slime that has left the farm.</summary>
public sealed record BM_SlimeLeavedDelete(int InstanceId) : BM_Base;

/// <summary>Sends a slime to bed in the bungalow, or brings it back.</summary>
public sealed record BM_SlimeArchive(StageActor_Slime Target, bool Archive) : BM_Base;

/// <summary>Buys another bed for the bungalow.</summary>
public sealed record BM_SlimeBungalowAddSlot : BM_Base;

/// <summary>Lets all slimes on the farm drop the gems that they carry, or all in the bungalow.</summary>
public sealed record BM_SlimeTakeAllGems(bool InBungalow = false) : BM_Base;
