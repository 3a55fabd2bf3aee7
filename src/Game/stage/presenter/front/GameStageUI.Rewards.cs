namespace SlimeFarm;

/// <summary>What the player is given. It waits until he has time for it.</summary>
public sealed partial class GameStageUI
{
    const float GiftPause = 1.1f;
    const int GiftOptions = 3;

    /// <summary>Offers the gifts of a day, unless one of them was taken already, or he has come so late that they are forgotten.</summary>
    public async Task ShowMobileDailyGiftPanel(int dayIndex)
    {
        var gifts = Data.Contents.Context.DailyGiftController;
        if (!Data.Player.Context.Tutorial.IsCompleteAll()
            || gifts.GetOrAddInstanceData(dayIndex) is not { IsClaimed: false, Options.Count: >= GiftOptions } gift)
            return;
        await WaitForPlayer();
        await Clocks.Scaled.Delay(GiftPause, CurrentStage.StageCancellationToken);
        await WaitForPlayer();
        if (!gift.IsClaimed && gifts.HasInstance(dayIndex) && !ManagerUI.IsShow(EUIPanel.MobileDailyGift))
            TogglePanel(EUIPanel.MobileDailyGift, new UIPanelMobileDailyGiftParams(gift));
    }
}
