using R3;

namespace SlimeFarm;

/// <summary>Keeps the day up to date and opens the pages. Pages that the game doesn't have yet have no button.</summary>
public sealed class UIWorldHudPresenter : UIPresenterBase<UIWorldHudView>
{
    static readonly (string Icon, string Name, BM_WorldHudMenu.ECommandType Command, EUIPanel Page)[] Pages =
    [
        ("UI/home", "Hud.Home", BM_WorldHudMenu.ECommandType.Home, EUIPanel.FarmHouseFacility),
        ("UI/slimes", "Hud.Slimes", BM_WorldHudMenu.ECommandType.Slime, EUIPanel.MobileMainSlime),
        ("UI/food", "Hud.Feed", BM_WorldHudMenu.ECommandType.Feed, EUIPanel.MobileMainSlimeFeed),
        ("UI/collection", "Hud.Collection", BM_WorldHudMenu.ECommandType.Collection, EUIPanel.MobileMainSlimeCollection),
        ("UI/shop", "Hud.Shop", BM_WorldHudMenu.ECommandType.Shop, EUIPanel.FarmHouseFacility),
        ("UI/settings", "Hud.Options", BM_WorldHudMenu.ECommandType.Setting, EUIPanel.FarmHouseSetting),
    ];

    FarmhouseGemCounter? _gemCounter;
    IDisposable? _seconds;
    IDisposable? _panels;

    public UIWorldHudPresenter()
    {
        foreach (var (icon, name, command, page) in Pages)
        {
            if (PanelList.All.ContainsKey(page))
                View.Menu.Add(new HudButton(icon, name) { Clicked = new BM_WorldHudMenu(command).Invoke });
        }
        View.Button_FavoriteSlimes.Clicked = ToggleFavorites;
    }

    protected override void OnShow()
    {
        _seconds?.Dispose();
        _seconds = Clocks.Real.Every(1, ShowTime, first: 0);
        _panels = WorldMessageBroker.Receive<UIViewEvent>().Subscribe(_ => View.StepBack(Managers.UI.IsFarmDimmed));
        if (Ctx is { } ctx)
            _gemCounter = Ui.World.Add(new FarmhouseGemCounter(ctx));
    }

    protected override void OnHide()
    {
        _seconds?.Dispose();
        _panels?.Dispose();
        _gemCounter?.Remove();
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
