using R3;

namespace SlimeFarm;

/// <summary>Keeps the day up to date and opens the pages.</summary>
public sealed class UIWorldHudPresenter : UIPresenterBase<UIWorldHudView>
{
    static readonly (string Icon, string Name, BM_WorldHudMenu.ECommandType Command)[] Pages =
    [
        ("UI/home", "Hud.Home", BM_WorldHudMenu.ECommandType.Home),
        ("UI/slimes", "Hud.Slimes", BM_WorldHudMenu.ECommandType.Slime),
        ("UI/food", "Hud.Feed", BM_WorldHudMenu.ECommandType.Feed),
        ("UI/collection", "Hud.Collection", BM_WorldHudMenu.ECommandType.Collection),
        ("UI/shop", "Hud.Shop", BM_WorldHudMenu.ECommandType.Shop),
        ("UI/settings", "Hud.Options", BM_WorldHudMenu.ECommandType.Setting),
    ];

    Control? _overFarm;
    IDisposable? _seconds;
    IDisposable? _panels;

    public UIWorldHudPresenter()
    {
        foreach (var (icon, name, command) in Pages)
            View.Menu.Add(new HudButton(icon, name) { Clicked = () => UIMessageBroker.Publish(new BM_WorldHudMenu(command)) });
        View.Button_FavoriteSlimes.Clicked = ToggleFavorites;
        View.Button_CameraOff.Clicked = static () => UIMessageBroker.Publish(new UIMsgGameCameraStateChanged());
    }

    protected override void OnShow()
    {
        _seconds?.Dispose();
        _seconds = Clocks.Real.Every(1, ShowTime, first: 0);
        _panels = WorldMessageBroker.Receive<UIViewEvent>().Subscribe(_ => View.StepBack(Managers.UI.IsFarmDimmed));
        if (Ctx is { } ctx)
            _overFarm = Ui.World.Add(new Control { Anchors = Anchors.Fill, Children = { new FarmhouseGemCounter(ctx), new FarmFocus(ctx) } });
    }

    protected override void OnHide()
    {
        _seconds?.Dispose();
        _panels?.Dispose();
        _overFarm?.Remove();
        View.FavoriteSlimes.Visible = false;
    }

    protected override void OnRefresh() => ShowTime();

    void ShowTime()
    {
        if (Ctx?.Data.Player.Context.InGameTime is not { } time)
            return;
        View.DayDial.SetDay(time.DayProgress01);
        View.SetDayCount(time.DayIndex);
    }

    void ToggleFavorites()
    {
        if (View.FavoriteSlimes.Visible || Ctx is not { } ctx)
        {
            View.FavoriteSlimes.Visible = false;
            return;
        }
        var favorites = ctx.Data.Actors.GetActorsOfType<StageActor_Slime>().Where(static slime => slime.Context.IsFavorite).ToArray();
        View.FavoriteSlimes.Setup(favorites);
        View.FavoriteSlimes.Visible = favorites.Length > 0;
        if (favorites.Length == 0)
            ctx.UI.NpcNoti.HasNoFavoriteSlimes();
    }
}
