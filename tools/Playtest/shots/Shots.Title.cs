/*
 * Names the screens seen before a farm is entered, made with the plain constructor and not with
 * OnFarm, so no farm is begun for them. Those that need a saved one call SaveFarm, which plays
 * into a farm, leaves it and renames the first slot.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of the title.</summary>
public static partial class Shots
{
    static Shot[] OfTitle =>
    [
        new("start-loading", _ => Ui.Top.Add(UIPanelLoading.Instance!).SetFillAmount(0.2f)),
        new("start-consent-eu", _ => MediationAdsController.ShowGDPRConsentDialog()),
        new("start-consent-california", _ => MediationAdsController.ShowCCPAConsentDialog()),
        new("title", p => p.Wait(1.5f)),
        new("title-options", p =>
        {
            // Set before the options open, so that they find two monitors when they are built.
            p.Window.MonitorCount = 2;
            ClickNamed(p, "Options");
        }),
        new("title-farms", p =>
        {
            SaveFarm(p);
            p.Point(Places.Find("Slot0") - new Vector2(0, 16 * Screen.Scale));
        }),
        new("title-rename", p =>
        {
            SaveFarm(p);
            ClickNamed(p, "Rename0");
        }),
        new("title-quit", p => ClickNamed(p, "Quit")),
    ];

    /// <summary>Back on the title, with a farm whose name is too long for its place.</summary>
    static void SaveFarm(Player player)
    {
        Farms.Begin(player);
        Farms.Leave(player);
        player.Wait(1);
        ClickNamed(player, "Rename0");
        player.Wait(0.4f);
        ((TextField)Ui.Focused!).Value = "말랑말랑슬라임들의아주아주큰농장";
        // Value was set without typing, and Return then ends the renaming.
        player.Press(Key.Return);
        player.Wait(0.4f);
    }
}
