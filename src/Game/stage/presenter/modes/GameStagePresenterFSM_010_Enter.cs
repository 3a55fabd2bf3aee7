namespace SlimeFarm;

/// <summary>Puts up the scenery and whatever a farm needs to begin, and lets its clocks be heard.</summary>
public sealed class GameStagePresenterFSM_010_Enter : GameStagePresenterFSMBase
{
    const int TestSlimes = 5;

    static readonly EUIPanel[] Prepared =
        [EUIPanel.FarmHouseFacility, EUIPanel.MobileMainShop, EUIPanel.BuildingDecoration, EUIPanel.MobileMainSlimeCollection];

    /// <summary>For developers: a few kinds at random places, instead of everybody who lives here.</summary>
    public void SpawnTestSlimes()
    {
        foreach (var actor in Data.Actors.GetAll().ToArray())
            actor.Despawn();
        var half = Data.Contents.Context.StageGroundSize / 2f;
        foreach (var kind in Data.MasterData.ActorData.SlimeDataList.Where(static kind => kind.ShouldPersist).RandomElementTake(TestSlimes))
            Owner.Creator.Create(kind, 1, new Vector2(Rng.Shared.Range(-half, half), 0));
    }

    protected override async Task Enter()
    {
        Owner.ChangeBackgroundGround();
        ApplyVolumes();
        UI.Show(EUIPanel.GlobalHUD);
        UI.Show(EUIPanel.TooltipSimple);
        UI.ShowSlimeDragging();
        await Logic.CreateFarmForNewGame();
        Logic.DeliverWhatWasOnTheWay();
        Logic.CallGuestsAgain();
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
        foreach (var page in Prepared)
        {
            Managers.UI.Prepare(page, Stage.GameStageContext);
            await Wait.NextFrame(Stage.StageCancellationToken);
        }
        await Wait.Until(() => Data.Actors.ActiveSlimeCount > 0, Stage.StageCancellationToken);
        var slime = Data.Actors.Slimes[0];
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
