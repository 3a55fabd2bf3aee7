namespace SlimeFarm;

/// <summary>Everything that can be served: what we have, then what can be bought. The farm stays in view, because it is served there.</summary>
public sealed class UIPanelMobileMainFeedView : UIViewBase
{
    public UIPanelMobileMainFeedView() => Body.Add(new SidePanel("UI/food")
    {
        TitleKey = "Hud.Feed", Closed = HideNormal,
        Children =
        {
            new ScrollPane(new Column
            {
                Padding = new Edges(0, 4, 0, 30), Spacing = 12,
                Children =
                {
                    new PanelText("Fields.Stock", Theme.Name), new UICommonFoodInventoryContainer(), new Control { Height = 12 },
                    new PanelText("FarmHouse.Shop", Theme.Name), new UICommonShopFoodContainer(),
                },
            })
            { Anchors = Anchors.Fill, Margin = new Edges(40, 124, 8, 4) },
        },
    });

    protected override PanelMotion Motion => PanelMotion.Side;
}

public sealed class UIPanelMobileMainFeedPresenter : UIPresenterBase<UIPanelMobileMainFeedView>;
