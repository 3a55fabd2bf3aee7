namespace SlimeFarm;

/// <summary>
/// The bungalow from inside: who rests in it, who could, and the chosen one in detail. From here slimes are bought, and called back that
/// have left.
/// </summary>
public sealed class UIPanelBuildingBungalowView : UIViewBase
{
    const int SlimePages = 2;

    readonly CenterPanel _panel;
    readonly PageTabs _tabs = new("Bungalow.Resting", "Bungalow.OnTheFarm", "Bungalow.Shop", "Bungalow.Gone");
    readonly Row _slimes;
    readonly Control[] _pages =
    [
        new UICommonManageBungalowSlimeList(), new UICommonManageSlimeList(), CenterPanel.NewPage<UICommonSlimeShopContainer>(),
        CenterPanel.NewPage<UICommonSlimeLeavedContainer>(),
    ];

    public UIPanelBuildingBungalowView()
    {
        AddDim();
        var detail = new UICommonManageSlimeDetail { Grow = 1 };
        var lists = new Control { Width = 604 };
        foreach (var list in _pages.OfType<UICommonManageSlimeList>())
        {
            (list.Anchors, list.Selected) = (Anchors.Fill, detail.Setup);
            lists.Add(list);
        }
        _slimes = new Row
        {
            Anchors = Anchors.Fill, Margin = new Edges(40, 210, 40, 36), Spacing = 24, Align = Align.Stretch, Children = { lists, detail },
        };
        _panel = Body.Add(new CenterPanel("UI/bed") { Closed = HideNormal, Children = { _slimes, _pages[2], _pages[3], _tabs } });
        _panel.AddToCap(new UIHelperItemTypeCount { IsShort = true });
        _tabs.Changed = ShowPage;
        ShowPage(0);
    }

    protected override void OnRefresh()
    {
        _panel.Title = GameLocalization.GetProp_Building("SlimeBungalow");
    }

    void ShowPage(int index)
    {
        _slimes.Visible = index < SlimePages;
        for (var i = 0; i < _pages.Length; i++)
            _pages[i].Visible = i == index;
    }
}

public sealed class UIPanelBuildingBungalowPresenter : SlimePagePresenter<UIPanelBuildingBungalowView>;
