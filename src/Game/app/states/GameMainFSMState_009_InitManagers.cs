namespace SlimeFarm;

/// <summary>Creates the managers that live as long as the program.</summary>
public sealed class GameMainFSMState_009_InitManagers : State<GameMain>
{
    public override void OnEnter()
    {
        Services.Add(new ManagerTime());
        Services.Add(new ManagerCamera());
        Services.Add(new ManagerWindow(Services.Get<IWindow>()));
        Services.Add(new ManagerSound(Services.Get<MasterData>(), Services.Get<Preferences>()));
        Services.Add(new ManagerCursor());
        Services.Add(new ManagerWorldRoot());
        Services.Add(new ManagerViewportMask());
        Services.Add(new ManagerEffect());
        Services.Add(new ContentLockManager());
        Services.Add(new StageObjectIDGen());
        Services.Add(new ManagerStage(Services.Get<IFiles>()));
        Services.Add(new ManagerUI());
        Services.Add(new PackLibrary(Services.Get<IFiles>(), Services.Get<Preferences>(), Services.Get<MasterData>().Database));
        Ui.Pressing = Press;
        if (GameTitleSettingData.TitleSetting_MonitorIndex > 0 && !Services.Get<Preferences>().Has(GameMain.WindowPlaceKey))
            Services.Get<ManagerWindow>().SetMonitor(GameTitleSettingData.TitleSetting_MonitorIndex);
        GameTitleSettingData.Apply();
        DiscordMessageFetcherInit();
        Services.Get<ManagerUI>().SetLoadingFill(1); // panels are made when they are needed
        UIPanelLoading.Instance?.Remove();
        if (Owner.OwnRecords == null)
            Machine.ChangeTo<GameMainFSMState_020_Title>();
        StartAds();
    }

    static void DiscordMessageFetcherInit()
    {
        var player = Services.Get<MasterData>().DefaultPlayerData;
        var key = PlatformSettings.GetKey("SLIMEFARM_BRIDGE_KEY");
        DiscordMessageFetcher.Initialize(player.DiscodeBridgeURL, player.DiscodeBridgePort, key);
    }

    /// <summary>After the title, so that a question for consent has the keyboard.</summary>
    static void StartAds()
    {
        MediationAdsController.AskPlayer = Services.Get<ManagerUI>().Interactions.AskForConsent;
        MediationAdsController.Setup().Forget("Starting the advertisements");
    }

    /// <summary>Every press sounds. A lesson may refuse it, and hears of it otherwise.</summary>
    static bool Press(Control control)
    {
        Services.Get<ManagerSound>().PlayUI((control as Pressable)?.ClickSound ?? "ButtonClick_08");
        return TutorialUiClickEmitter.TryEmit(control);
    }
}
