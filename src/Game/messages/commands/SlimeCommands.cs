namespace SlimeFarm;

/// <summary>Sells a slime. The player was asked.</summary>
public sealed record BM_SlimeSell(StageActor_Slime target) : BM_Base;

/// <summary>Buys a slime of a kind, which the next click sets down.</summary>
public sealed record BM_SlimeBuy(SlimeData slimeData, ERarity rarity = default, bool isRarityGacha = true) : BM_Base;

/// <summary>Offers a series of tries for a kind; without one, for the kind that is being placed.</summary>
public sealed record BM_PreviewGuideOpenSlimeBuyOptions(SlimeData? slimeData = null) : BM_Base;

/// <summary>Tries one slime after the other until one is rare enough, or stops trying.</summary>
public sealed record BM_SlimeBuyOption(
    bool StartGacha, SlimeData? TargetSlimeData = null, ERarity TargetTargetRarity = default, int GachaGachaCount = 0) : BM_Base;

/// <summary>Shows the player where one of his favourites is.</summary>
public sealed record BM_SelectFavoriteSlime(StageActor_Slime Slime) : BM_Base;

/// <summary>Buys a wider ground, which has room for one more slime. Published as it is, without an envelope.</summary>
public sealed record BM_SlimeAddSlot;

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
public sealed record BM_SlimeTakeAllGems(BM_SlimeTakeAllGems.ETakeType TakeType) : BM_Base
{
    public enum ETakeType { InBungalowOnly, InActivatedOnly }
}

/// <summary>Tells the slimes whose card is up: the one in the payload.</summary>
public sealed record BM_UICommonSlimeHud(BM_UICommonSlimeHud.ECommand Command, object? Payload = null) : BM_MobileBase(Payload)
{
    public enum ECommand { None, ShowSlime, HideSlime }
}

/// <summary>Takes in a slime that looks for a home: the candidate in the payload.</summary>
public sealed record BM_MobileSlimeNew(BM_MobileSlimeNew.ECommandType CommandType, object? Payload = null) : BM_MobileBase(Payload)
{
    public enum ECommandType { AddNewSlime, TakeNewBasicAdoptionSlime, TakeNewRewardedAdSlime }
}
