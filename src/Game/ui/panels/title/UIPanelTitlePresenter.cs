namespace SlimeFarm;

/// <summary>The title's buttons. Hiding the title starts the chosen farm.</summary>
public sealed class UIPanelTitlePresenter : UIPresenterBase<UIPanelTitleView>
{
    public UIPanelTitlePresenter()
    {
        View.ButtonStart.Clicked = View.HideNormal;
        View.UICommonSavedSlots.OnDoubleClick += View.HideNormal;
        View.ButtonSetting.Clicked = () => Managers.UI.ShowUI(EUIPanel.TitleSetting);
        View.ButtonExit.Clicked = () => Exit().Forget("Leaving the game");
        var links = Managers.Data.DefaultPlayerData;
        Link(View.Button_Discode, links.DiscodeURL);
        Link(View.Button_Kakao, links.KakaoOpenChatURL);
        Link(View.Button_Steam, links.SteamCommunityURL);
        Link(View.Button_Stove, links.StoveCommunityURL);
    }

    public void OnClick_Email() => Open(Managers.Data.DefaultSettings.SupportMail);

    public void OnClick_Website() => Open(Managers.Data.DefaultSettings.WebsiteURL);

    protected override void OnShow() => View.ButtonStart.TakeFocus();

    /// <summary>A button without an address is not there.</summary>
    static void Link(IconButton button, string address)
    {
        button.Visible = address != "";
        button.Clicked = () => Open(address);
    }

    static void Open(string address)
    {
        if (address != "")
            Services.Get<IWindow>().Open(address);
    }

    static async Task Exit()
    {
        if (await Managers.UI.Interactions.ShowMessageBox(EMessageBoxType.OkCancel, GameLocalization.GetDefault("SettingQuitGame")))
            Services.Get<GameMain>().Quit();
    }
}
