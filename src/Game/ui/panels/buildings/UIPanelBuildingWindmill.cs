namespace SlimeFarm;

/// <summary>The windmill from inside: all fields, food to buy, and the crops in stock.</summary>
public sealed class UIPanelBuildingWindmillView : UIViewBase
{
    const int Columns = 7;

    readonly CenterPanel _panel;
    readonly PageTabs _tabs = new("Fields.Fields", "Fields.Shop", "Fields.Stock");
    readonly Control[] _pages =
    [
        CenterPanel.NewPage<UICommonFarmField>(), NewPage(new UICommonShopFoodContainer { Columns = Columns }),
        NewPage(new UICommonFoodInventoryContainer(new EmptyPage("UI/basket", "Feed.NothingInStock"))
        {
            Keepers = [EBuildingType.Windmill], Columns = Columns,
        }),
    ];

    public UIPanelBuildingWindmillView()
    {
        AddDim();
        _panel = Body.Add(new CenterPanel("UI/seeds") { Closed = HideNormal, Children = { _pages[0], _pages[1], _pages[2], _tabs } });
        _panel.AddToCap(new UIHelperItemTypeCount { IsShort = true });
        _tabs.Changed = ShowPage;
        ShowPage(0);
    }

    protected override void OnRefresh() => _panel.Title = GameLocalization.GetProp_Building("Windmill");

    void ShowPage(int index)
    {
        for (var i = 0; i < _pages.Length; i++)
            _pages[i].Visible = i == index;
    }

    static ScrollPane NewPage(Control content) => new(content) { Anchors = Anchors.Fill, Margin = new Edges(40, 200, 6, 4) };
}

public sealed class UIPanelBuildingWindmillPresenter : UIPresenterBase<UIPanelBuildingWindmillView>;
