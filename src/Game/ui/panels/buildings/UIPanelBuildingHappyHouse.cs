namespace SlimeFarm;

/// <summary>Both dogs of the house, and what each of them is to do.</summary>
public sealed class UIPanelBuildingHappyHouseView : UIViewBase
{
    readonly MilkPanel _panel;

    public UIPanelBuildingHappyHouseView()
    {
        AddDim();
        _panel = Body.Add(new MilkPanel(icon: "Building/HappyHouse")
        {
            Anchors = Anchors.Center, Width = 860, Closed = HideNormal,
            Children = { new Row { Anchors = Anchors.Fill, Margin = new Edges(48, 134, 48, 40), Spacing = 40, Children = { Happy, Buddy } } },
        });
    }

    public DogChores Happy { get; } = new("Happy") { Grow = 1 };

    public DogChores Buddy { get; } = new("Buddy") { Grow = 1 };

    protected override void OnRefresh() => _panel.Title = GameLocalization.GetProp_Building("HappyHouse");
}

/// <summary>One dog and its chores, of which it has one.</summary>
public sealed class DogChores : Column
{
    static readonly (EBehaviorType Chore, string Text)[] All =
    [
        (EBehaviorType.Work, "DogHouse.Anything"),
        (EBehaviorType.Happy_CollectFieldCrops, "DogHouse.CollectCrops"),
        (EBehaviorType.Happy_CollectGreenhouseCrops, "DogHouse.FetchGreenhouseCrops"),
        (EBehaviorType.Happy_CollectMarketGoods, "DogHouse.FetchGoods"),
        (EBehaviorType.Happy_ServeFoodCrops, "DogHouse.ServeCrops"),
        (EBehaviorType.Happy_ServeFoodInRestaurant, "DogHouse.ServeDishes"),
        (EBehaviorType.Idle, "DogHouse.Relax"),
    ];

    readonly Text _name = new() { Style = Theme.Name, Color = Theme.Ink };
    readonly string _dog;
    readonly TickBox[] _boxes;
    Data_BuildingHappyHouse? _orders;

    public DogChores(string dog)
    {
        _dog = dog;
        Spacing = 12;
        Children.Add(new Well("Icon/Actor/" + dog) { Size = new Vector2(220, 160), OwnAlign = Align.Center });
        _name.OwnAlign = Align.Center;
        Children.Add(_name);
        var group = new ToggleGroup();
        _boxes = [.. All.Select(entry => new TickBox { Name = $"{dog}.{entry.Chore}", IsRound = true, Group = group })];
        for (var i = 0; i < All.Length; i++)
        {
            var chore = All[i].Chore;
            _boxes[i].Changed = isOn =>
            {
                if (isOn && _orders != null)
                    _orders.Chore = chore;
            };
            Children.Add(_boxes[i]);
        }
    }

    public void Show(Data_BuildingHappyHouse? orders)
    {
        _orders = orders;
        _name.Value = GameLocalization.Get("Actor_Slime", _dog);
        for (var i = 0; i < All.Length; i++)
        {
            _boxes[i].Label = GameLocalization.Get("Panel", All[i].Text);
            _boxes[i].SetSilently(orders?.Chore == All[i].Chore);
        }
    }
}

public sealed class UIPanelBuildingHappyHousePresenter : UIPresenterBase<UIPanelBuildingHappyHouseView>
{
    protected override void OnRefresh()
    {
        if (Ctx is not { Data.Contents.Context: var farm } || !Require<StagePropBuilding>(out var house))
            return;
        View.Happy.Show(farm.HappyHouseController.GetOrAddInstanceData(house.InstanceID));
        View.Buddy.Show(farm.BuddyHouseController.GetOrAddInstanceData(house.InstanceID));
    }
}
