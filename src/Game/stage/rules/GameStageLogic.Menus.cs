namespace SlimeFarm;

/// <summary>What the menu bar and the options ask for.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>Home leads back to the farm; who is there already is let into the farm house.</summary>
    public void ProcessWorldHudMenu(BM_WorldHudMenu.ECommandType commandType)
    {
        Action? open = commandType switch
        {
            BM_WorldHudMenu.ECommandType.Home => UI.IsMobilePageShown ? UI.ShowMobileHome : UI.ShowMyBuildings,
            BM_WorldHudMenu.ECommandType.Slime => UI.ShowMobileMainSlime,
            BM_WorldHudMenu.ECommandType.Feed => UI.ShowMobileMainSlimeFeed,
            BM_WorldHudMenu.ECommandType.Collection => UI.ShowMobileMainSlimeCollection,
            BM_WorldHudMenu.ECommandType.Shop => UI.ShowMobileMainShop,
            BM_WorldHudMenu.ECommandType.Setting => UI.ShowMobileSlimeSetting,
            BM_WorldHudMenu.ECommandType.ShowLeaderboardAll => ShowLeaderboards,
            _ => null,
        };
        open?.Invoke();
    }

    public void ProcessChangeSetting(BM_ChangeSetting msg)
    {
        switch (msg.CommandType, msg.Payload)
        {
            case (BM_ChangeSetting.ECommandType.OpenSupprt, _):
                Services.Get<IWindow>().Open(Data.MasterData.DefaultPlayerData.DiscodeURL);
                break;
            case (BM_ChangeSetting.ECommandType.MasterVolume, float volume):
                Managers.Sound.SetMasterVolume(Player.Setting.MasterVolume = volume);
                break;
            case (BM_ChangeSetting.ECommandType.BGMVolume, float volume):
                Managers.Sound.SetBGMVolume(Player.Setting.BGMVolume = volume);
                break;
            case (BM_ChangeSetting.ECommandType.SFXVolume, float volume):
                Managers.Sound.SetSFXVolume(Player.Setting.SFXVolume = volume);
                Managers.Sound.SetUIVolume(Player.Setting.UIVolume = volume); // clicks have no slider of their own
                break;
            case (BM_ChangeSetting.ECommandType.SaveAndQuit, _):
                ApplicationQuit().Forget("Quitting the game from the farm");
                break;
            case (BM_ChangeSetting.ECommandType.OpenSteam, _):
                OpenSteam().Forget("Opening the store page");
                break;
        }
    }

    /// <summary>Where an edition may answer its options; in this one everything reads them when it needs them.</summary>
    public void OnGameOptionChanged() { }

    /// <inheritdoc cref="OnGameOptionChanged"/>
    public void OnGameOptionChanged_ScrollSpeed(float settingMouseEdgeScrollSpeed, float settingMouseRDragScrollSpeed) { }

    /// <inheritdoc cref="OnGameOptionChanged"/>
    public void OnGameOptionChanged_ShowBackgrounds(bool show) { }

    void ShowLeaderboards()
    {
        if (SocialPlatformHelper.IsAuthenticated())
            UI.ShowMobileLeaderboardAll();
        else
            UI.ShowOkMessage(GameLocalization.GetDefault("NeedToSocialLoginRUV")).Forget("Asking the player to sign in");
    }
}
