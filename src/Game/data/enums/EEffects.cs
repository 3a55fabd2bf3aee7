namespace SlimeFarm;

/// <summary>The effects, each naming one template.</summary>
public enum EEffects
{
    None,
    SlimeGetNew,
    SlimeDust,
    GemGet,
    GemGetText,
    GemConsumeTextWithGem,
    NotiText,
    NotiTextAtWorld,
    SlimeEvolve,
    SlimeEvolve_Common,
    SlimeEvolve_Uncommon,
    SlimeEvolve_Rare,
    SlimeEvolve_Epic,
    SlimeEvolve_Legend,
    SlimeEvolve_Mythic,
    SlimeSold_Common,
    SlimeSold_Uncommon,
    SlimeSold_Rare,
    SlimeSold_Epic,
    SlimeSold_Legend,
    SlimeSold_Mythic,
    SlimeMergeComplete,

    BuffGeneralForSender = 10000000,
    BuffGeneralForReceiver = 10000001,
    BuffFloweryPathForSender = 10000002,
}
