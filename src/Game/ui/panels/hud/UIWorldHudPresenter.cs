using R3;

namespace SlimeFarm;

/// <summary>Keeps the day up to date and opens the pages.</summary>
public sealed class UIWorldHudPresenter : UIPresenterBase<UIWorldHudView>
{
    readonly HudButton _buttonLeaderboard = new("UI/ranking", "Hud.Leaderboards");
    Control? _overFarm;
    UIWorldHudParams? _param;
    IDisposable? _seconds;
    IDisposable? _panels;
    (int Day, ELanguage Language)? _shownDay;

    public UIWorldHudPresenter()
    {
        AddPage(_buttonLeaderboard, BM_WorldHudMenu.ECommandType.ShowLeaderboardAll);
        AddPage(new("UI/home", "Hud.Home"), BM_WorldHudMenu.ECommandType.Home);
        AddPage(new("UI/slimes", "Hud.Slimes"), BM_WorldHudMenu.ECommandType.Slime);
        AddPage(View.Button_Feed, BM_WorldHudMenu.ECommandType.Feed);
        AddPage(new("UI/collection", "Hud.Collection"), BM_WorldHudMenu.ECommandType.Collection);
        AddPage(new("UI/shop", "Hud.Shop"), BM_WorldHudMenu.ECommandType.Shop);
        AddPage(new("UI/settings", "Hud.Options"), BM_WorldHudMenu.ECommandType.Setting);
        View.Button_FavoriteSlimes.Clicked = ToggleFavorites;
        View.Button_CameraOff.Clicked = HideInterface;
        View.GoToFarmHouse = GoToFarmHouse;
        View.GOFrameModeMenu.Chosen = ChangeWindow;
        UIMessageBroker.Receive<UIMsgDetectedEdgeStateChanged>().Subscribe(message => ShowFrameModeMenuIf(message.IsInEdge));
        UIMessageBroker.Receive<UIMsgShowWorldHudTopMenu>().Subscribe(_ => ShowFrameModeMenuIf(!View.GOFrameModeMenu.Visible));
        WorldMessageBroker.Receive<ChangeFrameMode>().Subscribe(mode => View.GOFrameModeMenu.UpdateFrameModeButtons(mode.IsFrameMode));
    }

    protected override void OnSetupCustomParameters() => Require(out _param);

    protected override void OnShow()
    {
        _seconds?.Dispose();
        _seconds = Clocks.Real.Every(1, ShowTime, first: 0);
        _panels = WorldMessageBroker.Receive<UIViewEvent>().Subscribe(_ => StepBack(Managers.UI.IsFarmDimmed));
        _buttonLeaderboard.Visible = SocialPlatformHelper.IsAvailable;
        if (Ctx is not { } ctx || _param == null)
            return;
        View.GOFrameModeMenu.UpdateFrameModeButtons(_param.IsFrameMode);
        FitFrameModeMenu();
        var gems = new UIWorldFarmhouseGemCounter(ctx);
        _overFarm = Ui.World.Add(new Control { Anchors = Anchors.Fill, Children = { gems, new FarmFocus(ctx) } });
        gems.MakeWayFor(View.FavoriteSlimes);
        gems.EnableItemDisplayHelper(true);
    }

    protected override void OnHide()
    {
        _seconds?.Dispose();
        _panels?.Dispose();
        _overFarm?.Remove();
        _param = null; // it would keep a farm alive that was left
        View.FavoriteSlimes.Hide();
    }

    protected override void OnRefresh() => ShowTime();

    /// <summary>The gem count goes with the rest: half of it would peep out behind a small panel. Who places a purchase needs it.</summary>
    void StepBack(bool isBack)
    {
        View.StepBack(isBack);
        _overFarm?.Alpha = isBack && !Managers.UI.IsShow(EUIPanel.PreviewGuide) ? 0 : 1;
    }

    void ShowTime()
    {
        if (_param?.InGameTime is not { } time)
            return;
        View.DayDial.SetDay(time.DayProgress01);
        if (_shownDay == (time.DayIndex, GameLocalization.Locale))
            return;
        _shownDay = (time.DayIndex, GameLocalization.Locale);
        View.SetDayCount(time.DayIndex);
    }

    void AddPage(HudButton button, BM_WorldHudMenu.ECommandType command) =>
        View.Menu.Add(button).Clicked = () => UIMessageBroker.Publish(new BM_WorldHudMenu(command));

    void ToggleFavorites()
    {
        if (Ctx is not { } ctx)
            return;
        if (View.FavoriteSlimes.Setup(ctx.Data.Actors.Slimes))
            View.FavoriteSlimes.Toggle();
        else
            ctx.UI.NpcNoti.HasNoFavoriteSlimes();
    }

    void HideInterface()
    {
        View.Hide();
        UIMessageBroker.Publish(new UIMsgGameCameraStateChanged());
    }

    void GoToFarmHouse()
    {
        View.HideShortcutGotoFarm();
        if (Ctx?.Presenter.GetFarmHouse() is { } house)
            WorldMessageBroker.Publish(new ScrollToStageObjectCenter(house));
    }

    void ChangeWindow(BM_WorldHud.ECmdType command)
    {
        PublishButtonMethod(new BM_WorldHud(command));
        ShowFrameModeMenuIf(command is not (BM_WorldHud.ECmdType.FrameModeOn or BM_WorldHud.ECmdType.FrameModeOff));
        FitFrameModeMenu();
    }

    void ShowFrameModeMenuIf(bool isWanted)
    {
        if (isWanted)
            View.ShowFrameModeMenu();
    }

    void FitFrameModeMenu()
    {
        if (Ctx is { } ctx)
            View.GOFrameModeMenu.SetMenuGridLayoutGroup(ctx.Data.Player.Context.Setting.WindowSystem.PixelPerUnit);
    }
}
