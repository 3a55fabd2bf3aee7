namespace SlimeFarm;

/// <summary>Reads what belongs to the device, the language above all, and the content.</summary>
public sealed class GameMainFSMState_000_Init : State<GameMain>
{
    public override void OnEnter()
    {
        Services.Add(new Preferences(Services.Get<IFiles>(), DataFolder.Preferences));
        GameTitleSettingData.Load();
        GameLocalization.Load(Path.Combine(Assets.Folder, "text"));
        GameLocalization.SetLocale((ELanguage)GameTitleSettingData.TitleSetting_Language);
        Services.Add(new MasterData(GameDatabase.Load(Path.Combine(Assets.Folder, "data", "records.bin"))));
        StageTemplates.Register();
        Machine.ChangeTo<GameMainFSMState_009_InitManagers>();
    }
}
