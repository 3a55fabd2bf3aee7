using System.Diagnostics;
using SkiaSharp;
using static SlimeFarm.BM_SteamUGCCommand.ESteamUGCCommand;

namespace SlimeFarm.Playtest;

/// <summary>How long each panel holds its frame up when it is opened for the first time.</summary>
public static partial class Measure
{
    /// <summary>What a player opens on the farm, and how. A new page gets its line here.</summary>
    public static (EUIPanel Panel, Action<GameStageUI> Open)[] Panels =>
    [
        Page(EUIPanel.FarmHouseFacility),
        Page(EUIPanel.FarmHouseSetting),
        Page(EUIPanel.FarmHouseHelp),
        Page(EUIPanel.GameInfoSlimeLimit),
        Page(EUIPanel.GameInfoSlimeDragAndDrop),
        Page(EUIPanel.GameInfoDropFoodInfo),
        Page(EUIPanel.GameInfoBuildingMoveAndStore),
        Page(EUIPanel.FarmHouseSupport),
        Page(EUIPanel.FarmHouseStaticstics, Farms.Current.Data.Player.Context.Statistics),
        Page(EUIPanel.MusicPlayer),
        Page(EUIPanel.MobileMainSlime),
        Page(EUIPanel.MobileMainSlimeFeed),
        Page(EUIPanel.MobileMainSlimeCollection),
        Page(EUIPanel.MobileMainShop),
        Page(EUIPanel.MobileDailyGift,
            new UIPanelMobileDailyGiftParams(Farms.Current.Data.Contents.Context.DailyGiftController.GetOrAddInstanceData(2)!)),
        (EUIPanel.StageActorSlimeViewer, static ui => ui.ShowSlimeViewer(Slime, useAnotherWindow: false)),
        Page(EUIPanel.StageActorSlimeEvolve, Slime),
        Page(EUIPanel.StageActorNameChanger, Slime),
        Page(EUIPanel.StageActorSlimeNew, Slime.SlimeData, ERarity.Common, Farms.Current.Data.Player.Context.SlimeBook),
        (EUIPanel.SlimeBuyOption, static ui => ui.ShowSlimeBuyOption(Slime.SlimeData, 1000)),
        PageOfBuilding(EUIPanel.StageActorSlimeMerge),
        PageOfBuilding(EUIPanel.BuildingBungalow),
        PageOfBuilding(EUIPanel.BuildingCollection),
        PageOfBuilding(EUIPanel.BuildingCropsStand),
        PageOfBuilding(EUIPanel.BuildingDecoration),
        PageOfBuilding(EUIPanel.BuildingGarden),
        PageOfBuilding(EUIPanel.BuildingGreenHouse),
        PageOfBuilding(EUIPanel.BuildingRestaurant),
        PageOfBuilding(EUIPanel.BuildingRobotCleaner),
        PageOfBuilding(EUIPanel.BuildingSlimeLaboratory),
        PageOfBuilding(EUIPanel.BuildingWindmill),
        Page(EUIPanel.BuildingDogHouse, Farms.Find("HappyHouse")),
        Page(EUIPanel.BuildingLevelup, Farms.Find("FarmHouse")),
        (EUIPanel.BuildingSelector, static ui => ui.ShowBuildingSelector(true, [Farms.Find("LogBench"), Farms.Find("Fountain")], _ => { })),
        (EUIPanel.SelectCrop, static ui => ui.ShowSelectCrop_ForGreenHouse(true, _ => { })),
        Page(EUIPanel.ContentsManager),
        (EUIPanel.DecoPackUploader, static _ => new BM_SteamUGCCommand(OpenDecoPackUploader).Invoke()),
        (EUIPanel.DecoItemUploader, static _ => new BM_SteamUGCCommand(OpenDecoItemUploader).Invoke()),
        (EUIPanel.BackgroundItemUploader, static _ => new BM_SteamUGCCommand(OpenBackgroundItemUploader).Invoke()),
        (EUIPanel.BackgroundSetItemUploader, static _ => new BM_SteamUGCCommand(OpenBackgroundSetItemUploader).Invoke()),
        (EUIPanel.MessageBox, static ui => ui.ShowOkMessage("Hello")),
        (EUIPanel.DialogBox, static ui => ui.ShowOkDialog(UINpcPortraitImage.EType.Smile, "Hello")),
    ];

    static StageActor_Slime Slime => Farms.Current.Data.Actors.Slimes[0];

    static (EUIPanel, Action<GameStageUI>) Page(EUIPanel panel, params object[] parameters) =>
        (panel, ui => ui.Show(panel, parameters));

    static (EUIPanel, Action<GameStageUI>) PageOfBuilding(EUIPanel panel) =>
        (panel, ui => ui.ShowUIByPanelType(panel, ignorePanelGroup: false));

    static void MeasurePanels(Player player)
    {
        using var recorder = new SKPictureRecorder();
        var ui = Farms.Current.UI;
        Farms.WelcomeNewSlimes(player);
        foreach (var (panel, open) in Panels)
        {
            player.Wait(1);
            Frame(player, recorder); // all else is on the screen already
            var start = Stopwatch.GetTimestamp();
            open(ui);
            Frame(player, recorder);
            Print($"first-opening-{panel}", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");
            if (!ui.ManagerUI.IsShow(panel))
                throw new PlaytestException($"{panel} does not open");
            ui.ManagerUI.HideUI(panel);
        }
    }
}
