namespace SlimeFarm.Playtest;

/// <summary>Pictures of gifts and notices.</summary>
public static partial class Shots
{
    static Shot[] OfNotices =>
    [
        OnFarm("gift", p => OfferGift(p, day: 2)),
        OnFarm("gift-late", p => OfferGift(p, day: 15)),
        OnFarm("achievement", p =>
        {
            var achievement = Services.Get<MasterData>().Database.GetDataList<AchievementData>()[1];
            Farms.Current.UI.ShowAchievementCompleted(achievement).Forget("Showing a banner");
            p.Wait(2.5f);
        }),
        OnFarm("notice", _ => Ask.ShowNotiBox(GameLocalization.GetDefault("SetNameLengthLimit"))),
        OnFarm("notice-guide", _ => Ask.ShowNpcNotiBox(UINpcPortraitImage.EType.Smile, LongestLine())),
        OnFarm("dialog-guide", _ => Farms.Current.UI.ShowOkCancelDialog(UINpcPortraitImage.EType.Surprise, LongestLine())),
    ];

    static UIInteractionService Ask => Services.Get<ManagerUI>().Interactions;

    static void OfferGift(Player player, int day)
    {
        Farms.Current.UI.ShowMobileDailyGiftPanel(day).Forget("Offering the gift of the day");
        player.Wait(2.5f);
    }

    /// <summary>Shows whether there is room for everything that the guide has to say.</summary>
    static string LongestLine() => Enumerable.Range(0, 11).Select(i => GameLocalization.GetNpcNoti($"NotEnoughGem{i}")).MaxBy(line => line.Length)!;
}
