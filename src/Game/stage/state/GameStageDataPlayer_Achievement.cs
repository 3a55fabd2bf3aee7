namespace SlimeFarm;

/// <summary>What the player has achieved and been rewarded for, by the guids of the achievements.</summary>
public sealed class GameStageDataPlayer_Achievement
{
    public HashSet<string> CompletedAchievements { get; set; } = [];

    public HashSet<string> ClaimedRewards { get; set; } = [];

    public void OnTickSec_ForSlowUpdate(GameStageData parent, float delta) { }
}
