namespace SlimeFarm;

/// <summary>The decorations cart: what hangs behind the farm, and what stands on it.</summary>
public sealed class UIPanelBuildingDecorationView : UIViewBase
{
    readonly CenterPanel _panel;
    readonly PageTabs _tabs = new("Decorations.Scenery", "Decorations.Decorations");
    readonly Control[] _pages =
        [CenterPanel.NewPage<UICommonBackgroundShopContainer>(), CenterPanel.NewPage<UICommonDecorationShopContainer>()];

    public UIPanelBuildingDecorationView()
    {
        AddDim();
        _panel = Body.Add(new CenterPanel("UI/decoration") { Closed = HideNormal, Children = { _pages[0], _pages[1], _tabs } });
        _panel.AddToCap(new UIHelperItemTypeCount { IsShort = true });
        (_tabs.Tabs[0].Name, _tabs.Tabs[1].Name) = ("Scenery", "Decorations");
        _tabs.Changed = ShowPage;
        ShowPage(0);
    }

    protected override void OnRefresh()
    {
        _panel.Title = GameLocalization.GetProp_Building("Decorations");
    }

    void ShowPage(int index)
    {
        for (var i = 0; i < _pages.Length; i++)
            _pages[i].Visible = i == index;
    }
}

public sealed class UIPanelBuildingDecorationPresenter : UIPresenterBase<UIPanelBuildingDecorationView>;
