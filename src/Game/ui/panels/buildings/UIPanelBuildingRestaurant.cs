namespace SlimeFarm;

/// <summary>The restaurant from inside: its menu, what is being cooked, and the dishes that are ready.</summary>
public sealed class UIPanelBuildingRestaurantView : UIViewBase
{
    const float FlightSeconds = 0.6f, FlyingSize = 72;

    readonly CenterPanel _panel;
    readonly UICommonFoodInventoryContainer _stock = new("Restaurant.NothingInStock") { Keepers = [EBuildingType.Restaurant], Columns = 3 };

    public UIPanelBuildingRestaurantView()
    {
        AddDim();
        _panel = Body.Add(new CenterPanel("UI/food")
        {
            Closed = HideNormal,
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
                            Width = 517, Spacing = 8, Align = Align.Stretch,
                            Children =
                            {
                                new PanelText("Restaurant.Orders", Theme.Name),
                                new UIRestaurantOrders { Height = 290, Completed = ShowItemReward },
                                new PanelText("Restaurant.Stock", Theme.Name),
                                new ScrollPane(_stock) { Grow = 1 },
                            },
                        },
                    },
                },
            },
        });
        _panel.AddToCap(new UIHelperItemTypeCount { IsShort = true });
    }

    protected override void OnRefresh() => _panel.Title = GameLocalization.GetProp_Building("Restaurant");

    /// <summary>A dish flies from the stove to the others that are ready.</summary>
    void ShowItemReward(Control from, EItemType type)
    {
        LayoutNow(); // the first piece has just got its place
        var dish = Body.Add(new Image
        {
            Sprite = Services.Get<MasterData>().PropData.TryGetItemData(type, out var item) ? item.icon : null,
            Size = new Vector2(FlyingSize), Pivot = new Vector2(0.5f),
        });
        var to = _stock.FindCell(type);
        dish.MoveToScreen(from.ToScreen(from.Size / 2));
        dish.ShiftTo(Body.FromScreen(to.ToScreen(to.Size / 2)) - dish.Position, FlightSeconds).Ease(Ease.InOutQuad).OnEnd(dish.Remove);
    }
}

public sealed class UIPanelBuildingRestaurantPresenter : UIPresenterBase<UIPanelBuildingRestaurantView>;
