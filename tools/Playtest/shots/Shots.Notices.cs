/*
 * Photographs the daily gifts, the banner for an achievement, and the notices and dialogs.
 * OfferGift shows the panel for a day, while TakeGift hands out a gift directly. The calls that
 * show or hand out something run on by themselves, so a wait or a timer picks the moment for the
 * picture.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of gifts and notices.</summary>
public static partial class Shots
{
    static Shot[] OfNotices =>
    [
        OnFarm("gift", p => OfferGift(p, day: 2)),
        OnFarm("gift-late", p => OfferGift(p, day: 15)),
        OnFarm("gift-of-gems", _ => TakeGift("ManyGems")),
        new("gift-for-all", static p =>
        {
            FullFarm.Begin(p);
            p.Wait(5);
            // The new slimes are welcomed before the gift is handed out, so that it reaches them
            // too.
            Farms.WelcomeNewSlimes();
            Clocks.Real.After(1, () => TakeGift("AllHappy")); // the hearts would be gone before the picture is taken
        }),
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
        // Not awaited, so the wait below gives the panel time to appear.
        Farms.Current.UI.ShowMobileDailyGiftPanel(day).Forget("Offering the gift of the day");
        player.Wait(2.5f);
    }

    static void TakeGift(string title)
    {
        var farm = Farms.Current;
        // Throws if no gift has this title, so the names in the list above must match the master
        // data.
        var gift = farm.Data.MasterData.DailyGiftGroup.First(gift => gift.title == title);
        // Replaces what day 2 offers with this one gift. It then has index 0, which is the one
        // claimed below.
        farm.Data.Contents.Context.DailyGiftController.GetOrAddInstanceData(2)!.Options = [new() { GiftGroupGuid = gift.guid }];
        farm.Logic.ClaimDailyGift(2, 0).Forget("Handing out a gift");
    }

    /// <summary>Shows whether there is room for everything that the guide has to say.</summary>
    static string LongestLine() =>
        Enumerable.Range(0, 11).Select(i => GameLocalization.GetNpcNoti($"NotEnoughGem{i}")).MaxBy(line => line.Length)!;
}
