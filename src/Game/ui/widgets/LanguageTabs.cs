namespace SlimeFarm;

/// <summary>Switches the language at once, and for good.</summary>
public sealed class LanguageTabs : TabBar
{
    static readonly ELanguage[] Languages = Array.FindAll(Enum.GetValues<ELanguage>(), GameLocalization.CanBeShown);

    public LanguageTabs() : base([.. Languages.Select(static language => GameLocalization.GetDefault($"Language.{language}"))]) =>
        Changed = static index => Change(Languages[index]);

    protected override void OnShown() => Tabs[Array.IndexOf(Languages, GameLocalization.Locale)].SetSilently(true);

    static void Change(ELanguage language)
    {
        GameTitleSettingData.TitleSetting_Language = (int)language;
        Services.Get<Preferences>().Set(nameof(GameTitleSettingData.TitleSetting_Language), (int)language);
        Services.Get<Preferences>().Save();
        GameLocalization.SetLocale(language);
        Services.Get<ManagerUI>().Refresh();
    }
}
