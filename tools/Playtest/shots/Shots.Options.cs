/*
 * Photographs the options, the help, the statistics and the helpers at work. Most entries go
 * through ShowOption, which opens the options and clicks on from there. Settings that a page reads
 * are changed before it is opened.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of options and help.</summary>
public static partial class Shots
{
    static Shot[] OfOptions =>
    [
        OnFarm("options", p => ClickNamed(p, "Hud.Options")),
        OnFarm("options-large", p =>
        {
            // The size is changed before the options open, with a moment for the new layout to
            // take hold.
            Farms.Current.Logic.OnUISizeChanged(4);
            p.Wait(0.2f);
            ClickNamed(p, "Hud.Options");
        }),
        OnFarm("options-monitors", p =>
        {
            // A second monitor has to be there before the page opens, as the options for monitors
            // depend on it.
            p.Window.MonitorCount = 2;
            ClickNamed(p, "Hud.Home");
            p.Wait(0.5f);
            // Goes to the options by selecting their tab in the farm house view, and leaves the
            // page as it is if the view can't be had.
            if (Services.Get<ManagerUI>().TryGetView<UIPanelFarmHouseFacilityView>(EUIPanel.FarmHouseFacility, out var house))
                house.Tabs.Selected = UIPanelFarmHouseFacilityView.Options;
        }),
        OnFarm("options-keys", p => ShowOption(p, "QuickQuitKeys")),
        OnFarm("options-keys-pressed", p =>
        {
            ShowOption(p, "QuickQuitKeys");
            // The option is clicked first, so that the three keys are taken as a new shortcut.
            foreach (var key in new[] { Key.LeftControl, Key.LeftShift, Key.Q })
                p.Press(key);
        }),
        OnFarm("music", p => ShowOption(p, "MusicPlayer", "RepeatCarrotWaltz")),
        OnFarm("help", p => ShowOption(p, "Help")),
        OnFarm("help-page", p => ShowOption(p, "Help", "HelpSlimeLimitInfo")),
        OnFarm("help-page-slimes", p => ShowOption(p, "Help", "HelpSlimeDragAndDropInfo")),
        OnFarm("help-page-food", p => ShowOption(p, "Help", "HelpDropFoodInfo")),
        OnFarm("help-page-buildings", p => ShowOption(p, "Help", "HelpBuildingMoveAndStore")),
        OnFarm("statistics", p => ShowOption(p, "Statistics")),
        OnFarm("support", p =>
        {
            var (player, settings) = (Services.Get<MasterData>().DefaultPlayerData, Services.Get<MasterData>().DefaultSettings);
            // Gives all four addresses the same text, before the page that shows them is opened.
            player.DiscodeURL = settings.StorePageURL = settings.SupportMail = settings.WebsiteURL = "address";
            ShowOption(p, "Support");
        }),
        OnFarm("helpers", p =>
        {
            Farms.AddGems(100000);
            Farms.Build(p, "HappyHouse", 2.3f);
            Farms.Build(p, "RobotCleaner", -2.3f);
            // Neither hiring is awaited; both helpers arrive while the crops below are being
            // dropped.
            Farms.Current.Logic.CreateHappy(1).Forget("Hiring the dog");
            Farms.Current.Logic.CreateRobotCleaner(1).Forget("Hiring the robot");
            // Seven carrots give the helpers something to fetch.
            var crops = new Dictionary<EItemType, int> { [EItemType.Food_Carrot] = 7 };
            Farms.Current.Logic.TryDropItemToWorld(crops, new Vector2(1.6f, 0), pickupable: true, useChunk: true).Forget("Dropping crops");
            // Waits for the moment when some food is being carried, told by its CarriedObject,
            // with 40 as the limit.
            p.WaitUntil(
                () => Farms.Current.Data.Props.GetPropsOfType<StagePropFood>().Any(static food => food.Get<CarriedObject>() != null), 40);
        }),
    ];

    /// <summary>
    /// Puts Hud.Options in front of the given names, so "Help", "HelpDropFoodInfo" presses three
    /// controls in a row.
    /// </summary>
    static void ShowOption(Player player, params ReadOnlySpan<string> clicks) => Places.Press(player, ["Hud.Options", .. clicks]);
}
