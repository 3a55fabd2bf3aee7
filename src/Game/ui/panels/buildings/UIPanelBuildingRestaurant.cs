namespace SlimeFarm;

/// <summary>The restaurant from inside: its menu, what is being cooked, and the dishes that are ready.</summary>
public sealed class UIPanelBuildingRestaurantView : UIViewBase
{
    readonly CenterPanel _panel;
    readonly Image _pot = new("Research/Restaurant_MultiCooking") { Size = new Vector2(40) };
    readonly UIRestaurantStock _stock;

    public UIPanelBuildingRestaurantView()
    {
        AddDim();
        _stock = new UIRestaurantStock { Columns = 3, Changed = PlayCookingFeedback };
        _panel = Body.Add(new CenterPanel("UI/food")
        {
            Closed = HideNormal, ShowsGems = true,
            Children =
            {
                new Row
                {
                    Anchors = Anchors.Fill, Margin = new Edges(38, 134, 10, 4), Spacing = 20, Align = Align.Stretch,
                    Children =
                    {
                        new UIRestaurantMenu { Grow = 1 },
                        new Column
                        {
                            Width = 517, Spacing = 10, Align = Align.Stretch,
                            Children =
                            {
                                new Row
                                {
                                    Height = 56, Spacing = 12, Align = Align.Center,
                                    Children = { new PanelText("Restaurant.Orders", Theme.Name), _pot },
                                },
                                new UIRestaurantOrders { Height = 330, Completed = ShowItemReward, Changed = PlayCookingFeedback },
                                new PanelText("Restaurant.Stock", Theme.Name),
                                new ScrollPane(_stock) { Grow = 1 },
                            },
                        },
                    },
                },
            },
        });
    }

    protected override void OnRefresh() => _panel.Title = GameLocalization.GetProp_Building("Restaurant");

    protected override void OnHide() => Ctx?.UI.HideItemReward();

    /// <summary>The pots rattle whenever something happens in the kitchen.</summary>
    void PlayCookingFeedback()
    {
        Tween.Kill(_pot);
        _pot.Scale = Vector2.One;
        _pot.PunchScale(new Vector2(0.3f), 0.4f);
    }

    /// <summary>Dishes fly from the stove to the others that are ready.</summary>
    void ShowItemReward(Control from, EItemType type, int count)
    {
        LayoutNow(); // the first piece has just got its place
        Ctx?.UI.ShowItemReward(type, count, from.ToScreen(from.Size / 2), _stock.FindPlaceOf(type));
    }
}

public sealed class UIPanelBuildingRestaurantPresenter : UIPresenterBase<UIPanelBuildingRestaurantView>;
