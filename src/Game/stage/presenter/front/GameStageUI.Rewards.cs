namespace SlimeFarm;

/// <summary>What the player is given. It waits until he has time for it.</summary>
public sealed partial class GameStageUI
{
    const float GiftPause = 1.1f, BannerSeconds = 4;
    const int GiftOptions = 3;

    /// <summary>Offers the gifts of a day, unless one of them was taken already.</summary>
    public async Task ShowMobileDailyGiftPanel(int dayIndex)
    {
        var gifts = Data.Contents.Context.DailyGiftController;
        if (!Data.Player.Context.Tutorial.IsCompleteAll()
            || gifts.GetOrAddInstanceData(dayIndex) is not { IsClaimed: false, Options.Count: >= GiftOptions } gift)
            return;
        await WaitForPlayer();
        await Clocks.Scaled.Delay(GiftPause, CurrentStage.StageCancellationToken);
        await WaitForPlayer();
        if (!gift.IsClaimed && !ManagerUI.IsShow(EUIPanel.MobileDailyGift))
            TogglePanel(EUIPanel.MobileDailyGift, new UIPanelMobileDailyGiftParams(gift));
    }

    /// <summary>Completes when the banner has been up for its time.</summary>
    public async Task ShowAchievementCompleted(AchievementData achievement)
    {
        await WaitForPlayer();
        ManagerUI.ShowUI(EUIPanel.AchievementUnlocked, achievement);
        await Clocks.Real.Delay(BannerSeconds, CurrentStage.StageCancellationToken);
    }

    Task WaitForPlayer() => Wait.Until(IsPlayerFree, CurrentStage.StageCancellationToken);

    bool IsPlayerFree() => !ManagerCursor.IsWorking && !Input.IsHeld(PointerButton.Left) && !ManagerUI.IsFarmDimmed
        && !ManagerUI.IsShow(EUIPanel.CameraOffHud)
        && !ManagerUI.IsShow(EUIPanel.NotiBoxWithNpc) && !ManagerUI.IsShow(EUIPanel.CutScene) && !ManagerUI.IsShow(EUIPanel.DialogBox);
}
