namespace SlimeFarm;

/// <summary>What gems can buy: buildings on one page, special offers and the merchant's goods on the other.</summary>
public sealed class UIPanelMobileMainShopView : UIViewBase
{
    readonly PageTabs _tabs = new("Shop.Buildings", "Shop.Offers");
    readonly UICommonFacitilyShopContainer _buildings = CenterPanel.NewPage<UICommonFacitilyShopContainer>();
    readonly ScrollPane _offers = new(new Column
    {
        Padding = new Edges(2, 6, 2, 30), Spacing = Theme.CardGap, Align = Align.Stretch,
        Children =
        {
            new PanelText("Shop.Specials", Theme.Name), new UICommonShopSpecialAbility(), new Control { Height = 8 },
            new PanelText("Shop.Market", Theme.Name), new UICommonShopCropsStandBuyContainer(),
        },
    })
    { Anchors = Anchors.Fill, Margin = new Edges(38, 202, 10, 4), Visible = false };

    public UIPanelMobileMainShopView()
    {
        AddDim();
        Body.Add(new CenterPanel("UI/shop")
        {
            TitleKey = "Hud.Shop", Closed = HideNormal, ShowsGems = true,
            Children = { _tabs, _buildings.OnlyBuildables, _buildings, _offers },
        });
        _tabs.Tabs[0].With(new UIToggleObjects { Active = [_buildings, _buildings.OnlyBuildables], Deactive = [_offers] });
    }
}

public sealed class UIPanelMobileMainShopPresenter : UIPresenterBase<UIPanelMobileMainShopView>;
