namespace SlimeFarm;

/// <summary>The windmill from inside: all fields, food to buy, and the crops in stock.</summary>
public sealed class UIPanelBuildingWindmillView : UIViewBase
{
    static readonly string[] Titles = ["Fields.Fields", "Fields.Shop", "Fields.Stock"];

    readonly CenterPanel _panel;
    readonly TabBar _tabs = new("", "", "") { Position = new Vector2(Theme.PanelPadding, 134) };
    readonly Control[] _pages =
    [
        CenterPanel.NewPage<UICommonFarmField>(), NewPage(new UICommonShopFoodContainer()),
        NewPage(new UICommonFoodInventoryContainer { Keepers = [EBuildingType.Windmill] }),
    ];

    public UIPanelBuildingWindmillView()
    {
        AddDim();
        _panel = Body.Add(new CenterPanel("UI/seeds") { Closed = HideNormal, Children = { _pages[0], _pages[1], _pages[2], _tabs } });
        _panel.AddToCap(new UIHelperItemTypeCount { IsShort = true });
        _tabs.Changed = ShowPage;
        for (var i = 0; i < Titles.Length; i++)
            _tabs.Tabs[i].Name = Titles[i];
        ShowPage(0);
    }

    protected override void OnRefresh()
    {
        _panel.Title = GameLocalization.GetProp_Building("Windmill");
        for (var i = 0; i < Titles.Length; i++)
            _tabs.Tabs[i].Label = GameLocalization.Get("Panel", Titles[i]);
    }

    void ShowPage(int index)
    {
        for (var i = 0; i < _pages.Length; i++)
            _pages[i].Visible = i == index;
    }

    static ScrollPane NewPage(Control content) => new(content) { Anchors = Anchors.Fill, Margin = new Edges(38, 202, 10, 4) };
}

public sealed class UIPanelBuildingWindmillPresenter : UIPresenterBase<UIPanelBuildingWindmillView>;
