namespace SlimeFarm;

/// <summary>Reads what belongs to the device, the language above all, and the content.</summary>
public sealed class GameMainFSMState_000_Init : State<GameMain>
{
    public override void OnEnter()
    {
        var loading = Ui.Top.Add(Services.Add(new UIPanelLoading()));
        loading.SetFillAmount(0);
        Services.Add(new Preferences(Services.Get<IFiles>(), DataFolder.Preferences));
        GameTitleSettingData.Load();
        GameLocalization.Load(Path.Combine(Assets.Folder, "text"));
        GameLocalization.SetLocale((ELanguage)GameTitleSettingData.TitleSetting_Language);
        loading.SetText(GameLocalization.GetDefault("StartingUp"));
        loading.SetFillAmount(0.1f);
        Services.Add(new MasterData(Owner.OwnRecords ?? GameDatabase.Load(Path.Combine(Assets.Folder, "data", "records.bin"))));
        StageTemplates.Register();
        Services.Add(new ManagerWebClientAPI(PlatformSettings.Current.ServerURL));
        Machine.ChangeTo<GameMainFSMState_001_InitStoreSDK>();
    }
}
