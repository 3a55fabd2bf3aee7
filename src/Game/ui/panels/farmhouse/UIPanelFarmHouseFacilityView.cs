namespace SlimeFarm;

/// <summary>The farm house's page: what the player has built, and what he can build next.</summary>
public sealed class UIPanelFarmHouseFacilityView : UIViewBase
{
    public const int MyBuildings = 0, Shop = 1, Options = 2, AsItWas = 3;

    readonly Control[] _pages;

    public UIPanelFarmHouseFacilityView()
    {
        _pages = [FacilityList, FacilityShop, Facilities_Setting];
        AddDim();
        Body.Add(new CenterPanel("UI/home")
        {
            TitleKey = "FarmHouse.Title", Closed = HideNormal,
            Children = { Tabs, FacilityShop.OnlyBuildables, FacilityList, FacilityShop, Facilities_Setting },
        }.With(panel =>
        {
            panel.AddToCap(FacilityList.Button_ViewType);
            panel.ShowsGems = true;
        }));
        Tabs.Tabs[Shop].Name = "ui.farmhouse.shop";
        Tabs.Changed = ShowPage;
    }

    public PageTabs Tabs { get; } = new("FarmHouse.Buildings", "FarmHouse.Shop", "FarmHouse.Options");

    UICommonManageFacitilyList FacilityList { get; } = CenterPanel.NewPage<UICommonManageFacitilyList>();

    UICommonFacitilyShopContainer FacilityShop { get; } = CenterPanel.NewPage<UICommonFacitilyShopContainer>();

    UICommonSettingContainer Facilities_Setting { get; } = new() { Anchors = Anchors.Fill, Margin = new Edges(48, 204, 48, 30) };

    public int Page { get; private set; }

    public void ShowPage(int index)
    {
        Page = index;
        for (var i = 0; i < _pages.Length; i++)
            _pages[i].Visible = i == index;
        FacilityList.Button_ViewType.Visible = index == MyBuildings;
        FacilityShop.OnlyBuildables.Visible = index == Shop;
    }
}
