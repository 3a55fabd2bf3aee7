namespace SlimeFarm;

/// <summary>The robot on its dock, with the switch that sends it to work.</summary>
public sealed class UIPanelBuildingRobotCleanerView : UIViewBase
{
    readonly MilkPanel _panel;
    readonly Row _power;

    public UIPanelBuildingRobotCleanerView()
    {
        AddDim();
        _power = new Row { Spacing = 20, Align = Align.Center, Children = { new PanelText("RobotCleaner.AtWork", Theme.Body), TurnOn } };
        _panel = Body.Add(new MilkPanel(icon: "Building/RobotCleaner")
        {
            Anchors = Anchors.Center, Width = 520, Closed = HideNormal,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Margin = new Edges(48, 134, 48, 40), Spacing = 24, Align = Align.Center,
                    Children = { Robot, _power },
                },
            },
        });
    }

    HelperPortrait Robot { get; } = new(GameStageLogic.RobotCleanerName, "Actor/RobotCleaner");

    public Switch TurnOn { get; } = new() { Name = "TurnOn" };

    /// <summary>There is nothing to switch while the robot is away.</summary>
    public void Show(bool isHere)
    {
        Robot.Show(isHere);
        _power.Visible = isHere;
    }

    protected override void OnRefresh() => _panel.Title = GameLocalization.GetProp_Building("RobotCleaner");
}

public sealed class UIPanelBuildingRobotCleanerPresenter : UIPresenterBase<UIPanelBuildingRobotCleanerView>
{
    Data_BuildingRobotCleaner? _orders;

    public UIPanelBuildingRobotCleanerPresenter() => View.TurnOn.Changed = isOn => _orders?.SetIsTurnOn(isOn);

    protected override void OnRefresh()
    {
        if (Ctx is not { Data.Contents.Context: var farm } || !Require<StagePropBuilding>(out var dock))
            return;
        _orders = farm.RobotCleanerController.GetOrAddInstanceData(dock.InstanceID);
        View.Show(isHere: Ctx.Logic.GetRobotCleaner(GameStageLogic.RobotCleanerName) != null);
        View.TurnOn.SetSilently(_orders?.IsTurnOn == true);
    }
}
