namespace SlimeFarm;

/// <summary>Puts up the scenery and whatever a farm needs to begin, and lets its clocks be heard.</summary>
public sealed class GameStagePresenterFSM_010_Enter : GameStagePresenterFSMBase
{
    protected override async Task Enter()
    {
        Owner.ChangeBackgroundGround();
        ApplyVolumes();
        UI.Show(EUIPanel.TooltipSimple);
        UI.ShowSlimeDragging();
        await Logic.CreateFarmForNewGame();
        Logic.DeliverWhatWasOnTheWay();
        Logic.AdjustPlayerInventoryItems();
        Logic.RemoveAllFence();
        Logic.CreateFence();
        await Wait.NextFrame(Stage.StageCancellationToken);
        UI.ShowWorldHud(true);
        PreparePanels().Forget("Preparing the farm's panels");
        await Wait.NextFrame(Stage.StageCancellationToken);
        Data.RegisterTimeEvent();
        StartMusic();
        Logic.InitializeDayNightSystem();
        Logic.RegisterTimeEvent();
        Machine.ChangeTo<GameStagePresenterFSM_020_LoadedComplete>();
    }

    protected override Task OnFailed() => GiveUpFarm();

    /// <summary>They have so many pictures that they would not be there at once when they are first opened.</summary>
    async Task PreparePanels()
    {
        foreach (var shop in new[] { EUIPanel.FarmHouseFacility, EUIPanel.MobileMainShop, EUIPanel.BuildingDecoration })
        {
            Managers.UI.Prepare(shop, Stage.GameStageContext);
            await Wait.NextFrame(Stage.StageCancellationToken);
        }
        await Wait.Until(() => Data.Actors.ActiveSlimeCount > 0, Stage.StageCancellationToken);
        var slime = Data.Actors.GetActorsOfType<StageActor_Slime>().First();
        Managers.UI.Prepare(EUIPanel.StageActorSlimeViewer, Stage.GameStageContext, slime);
    }

    void ApplyVolumes()
    {
        var setting = Data.Player.Context.Setting;
        Managers.Sound.SetAllVolumes(
            setting.MasterVolume, setting.BGMVolume, setting.SFXVolume, setting.UIVolume, setting.VoiceVolume);
    }

    /// <summary>Beginners hear the first tune.</summary>
    void StartMusic()
    {
        var music = Managers.Sound.MusicPlayer;
        if (!Data.Player.Context.Tutorial.IsCompleteAll())
            music.ResetCurrentMusicIdx();
        music.Play().Forget("Starting the farm's music");
    }
}
