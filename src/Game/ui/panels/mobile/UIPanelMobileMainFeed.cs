namespace SlimeFarm;

/// <summary>Everything that can be served: what we have, then what can be bought. The farm stays in view: it is served there.</summary>
public sealed class UIPanelMobileMainFeedView : UIViewBase
{
    readonly SidePanel _panel;

    public UIPanelMobileMainFeedView() => _panel = Body.Add(new SidePanel("UI/food")
    {
        TitleKey = "Hud.Feed", Closed = HideNormal,
        Children =
        {
            new ScrollPane(new Column
            {
                Padding = new Edges(0, 4, 0, 30), Spacing = 16,
                Children =
                {
                    Section("Feed.OurCrops", new UICommonCropInventoryContainer()),
                    Section("Feed.OurDishes", new UICommonFoodInventoryContainer()),
                    Section("Feed.BuyCrops", UICommonShopFoodCropContainer),
                    Section("Feed.BuyDishes", UICommonShopFoodContainer),
                },
            })
            { Anchors = Anchors.Fill, Margin = new Edges(40, 124, 8, 4) },
        },
    });

    public UICommonShopFoodContainer UICommonShopFoodContainer { get; } = new();

    public UICommonShopFoodCropContainer UICommonShopFoodCropContainer { get; } = new();

    protected override PanelMotion Motion => PanelMotion.Side;

    protected override void OnShow() => _panel.StayClearOf(null);

    /// <summary>A shop without goods goes, with its heading.</summary>
    protected override void OnRefresh()
    {
        foreach (var shop in (FoodShopGrid[])[UICommonShopFoodContainer, UICommonShopFoodCropContainer])
            shop.Parent!.Visible = shop.ItemCount > 0;
    }

    static Column Section(string title, Control grid) => new() { Spacing = 4, Children = { new PanelText(title, Theme.Name), grid } };
}

public sealed class UIPanelMobileMainFeedPresenter : UIPresenterBase<UIPanelMobileMainFeedView>;
