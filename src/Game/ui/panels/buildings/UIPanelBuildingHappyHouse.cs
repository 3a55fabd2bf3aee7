namespace SlimeFarm;

/// <summary>The dog, and the one chore that it is to do.</summary>
public sealed class UIPanelBuildingHappyHouseView : UIViewBase
{
    static readonly (string Text, Func<Data_BuildingHappyHouse, bool> IsOn, Action<Data_BuildingHappyHouse> Choose)[] Chores =
    [
        ("Anything", static dog => dog.IsAutoAnything, static dog => dog.SetIsAutoAnything(true)),
        ("CollectCrops", static dog => dog.IsAutoCollectCrops, static dog => dog.SetIsAutoCollectCrops(true)),
        ("FetchGreenhouseCrops", static dog => dog.IsAutoCollectGreenhouseCrops, static dog => dog.SetIsAutoCollectGreenhouseCrops(true)),
        ("FetchGoods", static dog => dog.IsAutoCollectMarketGoods, static dog => dog.SetIsAutoCollectMarketGoods(true)),
        ("ServeCrops", static dog => dog.IsAutoDistributeCrops, static dog => dog.SetIsAutoDistributeCrops(true)),
        ("ServeDishes", static dog => dog.IsAutoDistributeRestaurantFood, static dog => dog.SetIsAutoDistributeRestaurantFood(true)),
        ("Relax", static _ => true, static dog => dog.Clear()),
    ];

    readonly MilkPanel _panel;
    readonly TickBox[] _boxes;
    Data_BuildingHappyHouse? _orders;

    public UIPanelBuildingHappyHouseView()
    {
        var (group, chores) = (new ToggleGroup(), new Column { Spacing = 12, Grow = 1 });
        _boxes = [.. Chores.Select(chore => chores.Add(new TickBox
        {
            Name = "Happy." + chore.Text, IsRound = true, Group = group,
            Changed = isOn =>
            {
                if (isOn && _orders != null)
                    chore.Choose(_orders);
            },
        }))];
        AddDim();
        _panel = Body.Add(new MilkPanel(icon: "Building/HappyHouse")
        {
            Anchors = Anchors.Center, Width = 860, Closed = HideNormal,
            Children = { new Row { Anchors = Anchors.Fill, Margin = new Edges(48, 134, 48, 40), Spacing = 40, Children = { Dog, chores } } },
        });
    }

    public HelperPortrait Dog { get; } = new(GameStageLogic.HappyName, "Icon/Actor/Happy");

    public void ShowOrders(Data_BuildingHappyHouse? orders)
    {
        _orders = orders;
        var chosen = orders == null ? -1 : Array.FindIndex(Chores, chore => chore.IsOn(orders));
        for (var i = 0; i < Chores.Length; i++)
        {
            _boxes[i].Label = GameLocalization.Get("Panel", "DogHouse." + Chores[i].Text);
            _boxes[i].SetSilently(i == chosen);
        }
    }

    protected override void OnRefresh() => _panel.Title = GameLocalization.GetProp_Building("HappyHouse");
}

public sealed class UIPanelBuildingHappyHousePresenter : UIPresenterBase<UIPanelBuildingHappyHouseView>
{
    protected override void OnRefresh()
    {
        if (Ctx is not { Data.Contents.Context: var farm } || !Require<StagePropBuilding>(out var house))
            return;
        View.Dog.Show(isHere: Ctx.Logic.GetDog(GameStageLogic.HappyName) != null);
        View.ShowOrders(farm.HappyHouseController.GetOrAddInstanceData(house.InstanceID));
    }
}
