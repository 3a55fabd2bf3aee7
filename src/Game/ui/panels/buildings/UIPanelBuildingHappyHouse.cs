namespace SlimeFarm;

/// <summary>The dogs, and for each the one chore that it is to do.</summary>
public sealed class UIPanelBuildingHappyHouseView : UIViewBase
{
    readonly MilkPanel _panel;

    public UIPanelBuildingHappyHouseView()
    {
        AddDim();
        _panel = Body.Add(new MilkPanel(icon: "Building/HappyHouse")
        {
            Anchors = Anchors.Center, Width = 824, Closed = HideNormal,
            Children =
            {
                new Row { Anchors = Anchors.Fill, Margin = new Edges(48, 134, 48, 40), Spacing = 48, Children = { Happy, Buddy } },
            },
        });
    }

    public DogOrders Happy { get; } = new(GameStageLogic.HappyName, "Helper.Away");

    public DogOrders Buddy { get; } = new(GameStageLogic.BuddyName, "Helper.BuddyAway");

    protected override void OnRefresh() => _panel.Title = GameLocalization.GetProp_Building("HappyHouse");
}

public sealed class UIPanelBuildingHappyHousePresenter : UIPresenterBase<UIPanelBuildingHappyHouseView>
{
    protected override void OnRefresh()
    {
        if (Ctx is not { Data.Contents.Context: var farm, Logic: var logic } || !Require<StagePropBuilding>(out var house))
            return;
        View.Happy.Show(logic.GetDog(GameStageLogic.HappyName) != null, farm.HappyHouseController.GetOrAddInstanceData(house.InstanceID));
        View.Buddy.Show(logic.GetDog(GameStageLogic.BuddyName) != null, farm.BuddyHouseController.GetOrAddInstanceData(house.InstanceID));
    }
}
