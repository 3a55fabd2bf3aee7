namespace SlimeFarm;

/// <summary>The merge page opens with these two chosen, as far as they can be.</summary>
public sealed record UIPanelStageActorSlimeMergeParam(
    int PlayerGemCount, StageActor_Slime? SelectedSlimeLeft, StageActor_Slime? SelectedSlimeRight);

/// <summary>The kind for which the player wants to try, and what he has to pay with.</summary>
public sealed record UIPanelSlimeBuyOptionParams(SlimeData TargetSlimeData, int OwnedGemCount);

/// <summary>What the HUD begins with.</summary>
public sealed record UIWorldHudParams(bool IsFrameMode, GameStageDataPlayer_InGameTime InGameTime);

/// <summary>A word of patience, or none.</summary>
public sealed record UIPanelTouchLockParams(string Message);

/// <summary>What was achieved, how, and the number that it took.</summary>
public sealed record AchievementUnlockedParams(string Title, string Message1, string Message2);
