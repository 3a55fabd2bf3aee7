namespace SlimeFarm;

/// <summary>The windmill from inside: all fields, crops to buy, and the crops in stock.</summary>
public sealed class UIPanelBuildingWindmillView : UIViewBase
{
    public enum ETabType { Field, Shop, Inventory }

    const int Columns = 7;

    readonly CenterPanel _panel;
    readonly PageTabs _tabs = new("Fields.Fields", "Fields.Shop", "Fields.Stock");
    readonly Control[] _pages =
    [
        CenterPanel.NewPage<UICommonFarmField>(), NewPage(new UICommonShopFoodCropContainer { Columns = Columns }),
        NewPage(new UICommonCropInventoryContainer(new EmptyPage("UI/basket", "Feed.NothingInStock") { Position = default })
        {
            Columns = Columns,
        }),
    ];

    public UIPanelBuildingWindmillView()
    {
        AddDim();
        _panel = Body.Add(new CenterPanel("UI/windmill")
        {
            Closed = HideNormal, ShowsGems = true, Children = { _pages[0], _pages[1], _pages[2], _tabs },
        });
        _tabs.Changed = index => ShowPage((ETabType)index);
        ShowPage(ETabType.Field);
    }

    protected override void OnRefresh() => _panel.Title = GameLocalization.GetProp_Building("Windmill");

    void ShowPage(ETabType tab)
    {
        for (var i = 0; i < _pages.Length; i++)
            _pages[i].Visible = i == (int)tab;
    }

    static ScrollPane NewPage(Control content) => new(content) { Anchors = Anchors.Fill, Margin = new Edges(40, 200, 6, 4) };
}

public sealed class UIPanelBuildingWindmillPresenter : UIPresenterBase<UIPanelBuildingWindmillView>;
