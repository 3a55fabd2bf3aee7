using static SlimeFarm.BM_ChangeSetting.ECommandType;
using static SlimeFarm.GameTitleSettingData;
using static SlimeFarm.OptionLines;

namespace SlimeFarm;

/// <summary>Lets the player hear and see each change of the device's options at once; only OK keeps the volumes.</summary>
public sealed class UICommonTitleSettingContainer : UIComponentBase
{
    readonly SliderBar _sliderSoundAll = new() { Name = "Everything", Grow = 1 };
    readonly SliderBar _sliderSoundBG = new() { Name = "Music", Grow = 1 };
    readonly SliderBar _sliderSoundSFX = new() { Name = "Effects", Grow = 1 };
    readonly PictureSizeTabs _resolutions = new() { Name = "PictureSize" };
    readonly JellyButton _buttonSupport = new() { Name = "Support", Sides = 20 };
    readonly JellyButton _buttonStorePage = new() { Name = "StorePage", Sides = 20 };
    readonly JellyButton _buttonSaveAndQuit = new() { Name = "SaveAndQuit", Sides = 20 };
    readonly Row _farmButtons;
    readonly JellyButton _buttonCancel = new() { Name = "Cancel", MinWidth = 170, Height = 64 };
    readonly JellyButton _buttonOK = new() { Name = "Ok", Color = JellyColor.Leaf, MinWidth = 170, Height = 64 };

    public UICommonTitleSettingContainer()
    {
        _farmButtons = Line(_buttonSupport, _buttonStorePage, _buttonSaveAndQuit);
        Add(Group(
            Heading("Options.Game"), Line("Options.Language", new LanguageTabs(LanguageTabs.Change)),
            Line("Options.Folders", new FolderButtons()), new UICommonPopupMonitorSelector(),
            Dormant(Line("Options.PictureSize", _resolutions)), _farmButtons,
            Gap(), Heading("Options.SoundAtTheTitle"), Line("Options.Everything", _sliderSoundAll),
            Line("Options.Music", _sliderSoundBG), Line("Options.Effects", _sliderSoundSFX),
            Gap(), new Row { OwnAlign = Align.End, Spacing = Theme.ButtonGap, Children = { _buttonCancel, _buttonOK } }))
            .Anchors = Anchors.Fill;
        _sliderSoundAll.Changed = static volume => Hear(MasterVolume, TitleSetting_MasterVolume = volume);
        _sliderSoundBG.Changed = static volume => Hear(BGMVolume, TitleSetting_BGMVolume = volume);
        _sliderSoundSFX.Changed = static volume => Hear(SFXVolume, TitleSetting_SFXVolume = TitleSetting_UIVolume = volume);
        _resolutions.Changed = static index => Managers.Camera.ChangeResolution(TitleSetting_PPU = PictureSizeTabs.Ppus[index]);
        _buttonSupport.Clicked = static () => UIMessageBroker.Publish(new BM_ChangeSetting(OpenSupprt));
        _buttonStorePage.Clicked = static () => UIMessageBroker.Publish(new BM_ChangeSetting(OpenSteam));
        _buttonSaveAndQuit.Clicked = static () => UIMessageBroker.Publish(new BM_ChangeSetting(SaveAndQuit));
        _buttonCancel.Clicked = () => GetParentView()?.Hide();
        _buttonOK.Clicked = () =>
        {
            Save();
            GetParentView()?.Hide();
        };
    }

    static GameManagers Managers { get; } = new();

    static bool IsOnFarm => Managers.Stage.TryGetCurrent(out _);

    public override void Refresh()
    {
        _resolutions.Show(TitleSetting_PPU);
        _sliderSoundAll.SetSilently(TitleSetting_MasterVolume);
        _sliderSoundBG.SetSilently(TitleSetting_BGMVolume);
        _sliderSoundSFX.SetSilently(TitleSetting_SFXVolume);
        _farmButtons.Visible = IsOnFarm; // only a farm answers them
        _buttonSupport.Visible = Managers.Data.DefaultPlayerData.DiscodeURL != "";
        _buttonStorePage.Visible = Managers.Data.DefaultSettings.StorePageURL != "";
        _buttonSupport.Label = GameLocalization.Get("Panel", "FarmHouse.Support");
        _buttonStorePage.Label = GameLocalization.Get("Panel", "Support.ShopPage");
        _buttonSaveAndQuit.Label = GameLocalization.Get("Panel", "Options.SaveAndQuit");
        _buttonCancel.Label = GameLocalization.GetDefault("cancel");
        _buttonOK.Label = GameLocalization.GetDefault("ok");
    }

    /// <summary>However the page is left, what was not stored is taken back.</summary>
    public static void TakeBack()
    {
        Load();
        GameLocalization.SetLocale((ELanguage)TitleSetting_Language);
        Managers.Camera.ChangeResolution(TitleSetting_PPU);
        SetTitleVolumes();
    }

    protected override void OnShown()
    {
        Load();
        base.OnShown();
    }

    static void Hear(BM_ChangeSetting.ECommandType command, float volume)
    {
        UIMessageBroker.Publish(new BM_ChangeSetting(command, volume));
        SetTitleVolumes();
    }

    /// <summary>A farm has volumes of its own.</summary>
    static void SetTitleVolumes()
    {
        if (!IsOnFarm)
            ApplyVolumes();
    }
}
