/*
 * Builds the title scene on entry, opens the curtain and starts ShowTitle without waiting for it,
 * so OnEnter returns while the title is still up. ShowTitle waits until the title panel is hidden
 * and then hands over to GameMainFSMState_030_GameStart; PreparePanels runs beside it. OnExit
 * closes the curtain before it disposes the scene.
 */
namespace SlimeFarm;

/// <summary>Shows the title until the player leaves it.</summary>
public sealed class GameMainFSMState_020_Title : State<GameMain>
{
    /// <summary>Large, and soon needed on every farm.</summary>
    static readonly EUIPanel[] Prepared =
    [
        EUIPanel.FarmHouseFacility, EUIPanel.MobileMainSlime, EUIPanel.MobileMainSlimeCollection, EUIPanel.BuildingRestaurant,
        EUIPanel.MobileMainShop,
        EUIPanel.BuildingDecoration, EUIPanel.BuildingCropsStand, EUIPanel.BuildingDogHouse, EUIPanel.StageActorSlimeMerge,
        EUIPanel.FarmHouseHelp, EUIPanel.BuildingLevelup, EUIPanel.StageActorSlimeViewer, EUIPanel.BuildingGarden,
        EUIPanel.BuildingBungalow, EUIPanel.BuildingCollection, EUIPanel.BuildingWindmill, EUIPanel.FarmHouseSetting,
        EUIPanel.SlimeBuyOption, EUIPanel.BuildingSlimeLaboratory, EUIPanel.MobileMainSlimeFeed, EUIPanel.DecoPackUploader,
    ];

    TitleScene? _scene;

    public override void OnEnter()
    {
        _scene = new TitleScene();
        Owner.Curtain.Open();
        ShowTitle().Forget("Showing the title");
    }

    public override void OnExit()
    {
        Owner.Curtain.Close();
        _scene?.Dispose();
        _scene = null;
    }

    async Task ShowTitle()
    {
        var managers = new GameManagers();
        managers.Sound.MusicPlayer.Play().Forget("Starting the music");
        var title = managers.UI.ShowUI(EUIPanel.Title)!;
        managers.UI.ShowUI(EUIPanel.TooltipSimple);
        Log.Info("The title is shown.");
        // Not awaited, so the wait for the title panel begins at once; the player may leave while
        // panels are still being prepared, and the loop then goes on.
        PreparePanels(managers.UI).Forget("Preparing the farm's panels");
        await title.View.OnHideAsync();
        Machine.ChangeTo<GameMainFSMState_030_GameStart>();
    }

    /// <summary>One a frame, so that no press waits for all of them.</summary>
    static async Task PreparePanels(ManagerUI ui)
    {
        foreach (var panel in Prepared)
        {
            // Waiting comes before preparing, so even the first panel leaves the title's own frame
            // alone.
            await Wait.NextFrame();
            ui.Prepare(panel);
        }
    }
}
