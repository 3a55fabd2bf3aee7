/*
 * Shows the slimes of the farm and of the bungalow, a shop and those that left, as four pages
 * behind tabs. The view builds the pages and switches between them, while the presenter fills the
 * two slime lists whenever it refreshes. Both lists share one detail control, which stays beside
 * them when the player changes from one to the other. A new sorting is written to the settings
 * first and reaches the lists through the refresh that follows.
 */
namespace SlimeFarm;

/// <summary>
/// The bungalow from inside: who rests in it, who could, and the chosen one in detail. From here slimes are bought, and called back that
/// have left.
/// </summary>
public sealed class UIPanelBuildingBungalowView : UIViewBase
{
    /// <summary>
    /// The pages at the front that share the row with the detail; ShowPage hides that row for the
    /// others.
    /// </summary>
    const int SlimePages = 2;

    readonly CenterPanel _panel;
    readonly PageTabs _tabs = new("Bungalow.OnTheFarm", "Bungalow.Resting", "Bungalow.Shop", "Bungalow.Gone");
    readonly Row _slimes;
    /// <summary>
    /// In the order of the tabs, since a tab's index picks its page here.
    /// </summary>
    readonly Control[] _pages;

    public UIPanelBuildingBungalowView()
    {
        AddDim();
        var detail = new UICommonManageSlimeDetail { Grow = 1 };
        SlimeListContainer = new UICommonManageSlimeList { Anchors = Anchors.Fill, Slime_Info_Container = detail };
        bungalowSlimeListContainer = new UICommonManageBungalowSlimeList { Anchors = Anchors.Fill, Slime_Info_Container = detail };
        _pages =
        [
            SlimeListContainer, bungalowSlimeListContainer, CenterPanel.NewPage<UICommonSlimeShopContainer>(),
            CenterPanel.NewPage<UICommonSlimeLeavedContainer>(),
        ];
        var lists = new Control { Width = 604, Children = { SlimeListContainer, bungalowSlimeListContainer } };
        _slimes = new Row
        {
            Anchors = Anchors.Fill, Margin = new Edges(40, 210, 40, 36), Spacing = 24, Align = Align.Stretch, Children = { lists, detail },
        };
        _panel = Body.Add(new CenterPanel("UI/bed")
        {
            Closed = HideNormal, ShowsGems = true, Children = { _slimes, _pages[2], _pages[3], _tabs },
        });
        // It is not among _pages, so ShowPage never touches it and it stays hidden until something
        // else shows it.
        _panel.Add(Slime_ShopEditor).Visible = false;
        _tabs.Changed = ShowPage;
        // Called once by hand, or the pages would lie over each other until a tab is changed.
        ShowPage(0);
        Add(UICommonPopupSorting);
    }

    public UICommonManageSlimeList SlimeListContainer { get; }

    public UICommonManageBungalowSlimeList bungalowSlimeListContainer { get; }

    /// <summary>For us developers: no tab leads there.</summary>
    public UICommonSlimeShopContainerEditor Slime_ShopEditor { get; } = CenterPanel.NewPage<UICommonSlimeShopContainerEditor>();

    public UICommonPopupSorting UICommonPopupSorting { get; } = new();

    protected override void OnRefresh()
    {
        _panel.Title = GameLocalization.GetProp_Building("SlimeBungalow");
    }

    void ShowPage(int index)
    {
        // Index 1 keeps the shared row and swaps the list in it; index 2 hides the row, detail
        // included, and shows the shop.
        _slimes.Visible = index < SlimePages;
        for (var i = 0; i < _pages.Length; i++)
            _pages[i].Visible = i == index;
    }
}

/// <summary>Hands the lists their slimes and keeps the order that the player chooses for both.</summary>
public sealed class UIPanelBuildingBungalowPresenter : SlimePagePresenter<UIPanelBuildingBungalowView>
{
    public UIPanelBuildingBungalowPresenter() => View.UICommonPopupSorting.OnEventSortingUpdated += OnEventSortingUpdated;

    protected override void OnRefresh()
    {
        if (Ctx is not { } ctx)
            return;
        Setup(View.SlimeListContainer, ctx);
        // Only the first bungalow found is used. Without one the second list is not set up and
        // keeps what it had.
        if (ctx.Data.Props.TryGetFirst(EBuildingType.SlimeBungalow, out var building)
            && ctx.Data.Contents.Context.SlimeBungalowController.GetOrAddInstanceData(building.InstanceID) is { } bungalow)
            View.bungalowSlimeListContainer.Setup(bungalow, ctx.Data.UISetting.Context);
    }

    /// <summary>A slime out of the shop does not stay in the hand without it.</summary>
    protected override void OnHide()
    {
        base.OnHide();
        // Work with anything other than a slime in hand goes on after the panel is hidden.
        if (Managers.Cursor.CursorInteraction.Target is SlimeData)
            Ctx?.Stage.Logic.TryCancelWork();
    }

    void OnEventSortingUpdated(ESlimeSortingType type, ESlimeSortingOrder order)
    {
        // Stored before the refresh, because the bungalow list is handed these settings there.
        Ctx?.Data.UISetting.UpdateSlimeSort(type, order);
        Refresh();
    }
}
