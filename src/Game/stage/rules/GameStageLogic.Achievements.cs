namespace SlimeFarm;

/// <summary>What the player has achieved is noticed within a game second, and rewarded at once.</summary>
public sealed partial class GameStageLogic
{
    readonly Queue<AchievementData> _achieved = new();

    void JudgeAchievements(float delta)
    {
        if (!Player.Tutorial.IsCompleteAll())
            return;
        var isAnnouncing = _achieved.Count > 0;
        foreach (var achievement in Player.Achievement.CheckAllAchievements(Data.MasterData.AchievementDataList, Player.Statistics))
        {
            Player.Achievement.ClaimReward(achievement, out var items, out _);
            foreach (var (type, count) in items)
                PlayerInventory.AddItem(type, count);
            _achieved.Enqueue(achievement);
        }
        if (!isAnnouncing && _achieved.Count > 0)
            Announce().Forget("Announcing achievements");
    }

    /// <summary>One after the other, and only when the player can see it.</summary>
    async Task Announce()
    {
        while (_achieved.TryPeek(out var achievement))
        {
            await UI.ShowAchievementCompleted(achievement);
            _achieved.Dequeue();
        }
    }
}
