namespace SlimeFarm;

/// <summary>The merge page opens with these two chosen, as far as they can be.</summary>
public sealed record UIPanelStageActorSlimeMergeParam(
    int PlayerGemCount, StageActor_Slime? SelectedSlimeLeft, StageActor_Slime? SelectedSlimeRight);

/// <summary>The kind for which the player wants to try, and what he has to pay with.</summary>
public sealed record UIPanelSlimeBuyOptionParams(SlimeData TargetSlimeData, int OwnedGemCount);
