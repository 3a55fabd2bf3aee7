namespace SlimeFarm;

/// <summary>A cup for something achieved, with what it has brought.</summary>
public sealed class UIPanelAchievementUnlockedView() : UIPanelNoticeView(new Image("UI/ranking") { Size = new Vector2(116) });

public sealed class UIPanelAchievementUnlockedPresenter : UIPresenterBase<UIPanelAchievementUnlockedView>
{
    protected override void OnSetupCustomParameters()
    {
        if (!TryGetParameter<AchievementData>(out var achievement))
            return;
        var reward = string.Concat(achievement.ItemRewards.Select(static item =>
            $"\n{GameLocalization.GetItemName(item.Key)} x {NumberUtils.ToWithComma(item.Value)}"));
        View.ShowNotification($"<b>{achievement.AchievementTitle}</b>\n{achievement.AchievementDescription}{reward}");
    }

    protected override void OnShow() => Managers.Sound.PlayUI("Rewarded", 0.5f);
}
