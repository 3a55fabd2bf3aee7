using R3;

namespace SlimeFarm;

/// <summary>One tab for each language. It asks for its language with a command, which the page that is open answers.</summary>
public sealed class LanguageTabs : TabBar
{
    static readonly ELanguage[] Languages = Array.FindAll(Enum.GetValues<ELanguage>(), GameLocalization.CanBeShown);

    readonly Action<ELanguage> _answer;

    /// <param name="answer">What the page does when a language is asked for, by these tabs or by anybody else.</param>
    public LanguageTabs(Action<ELanguage> answer)
        : base([.. Languages.Select(static language => GameLocalization.GetDefault($"Language.{language}"))])
    {
        _answer = answer;
        Changed = static index => new BM_SettingChangeLanguage(Languages[index]).Invoke();
    }

    /// <summary>Switches the language at once, and for good.</summary>
    public static void Change(ELanguage language)
    {
        GameTitleSettingData.TitleSetting_Language = (int)language;
        GameTitleSettingData.Save();
        GameLocalization.SetLocale(language);
        Services.Get<ManagerUI>().Refresh();
    }

    protected override void OnShown()
    {
        ShowLocale();
        UIMessageBroker.Receive<UIMsgButtonMethod>().Subscribe(Hear).RegisterTo(UntilHidden);
    }

    void Hear(UIMsgButtonMethod message)
    {
        if (message.Method is not BM_SettingChangeLanguage command)
            return;
        _answer(command.Language);
        ShowLocale();
    }

    void ShowLocale() => Tabs[Array.IndexOf(Languages, GameLocalization.Locale)].SetSilently(true);
}
