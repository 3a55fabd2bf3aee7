namespace SlimeFarm;

/// <summary>What can be done with a building itself: it appears when the player holds the pointer on one.</summary>
public sealed class UIWorldBuildingController : UIWorldMenuBase
{
    readonly CaptionedButton _buttonMove = new("UI/move", "FarmHouse.Move");
    readonly CaptionedButton _buttonUninstall = new("UI/store", "FarmHouse.Store");
    readonly CaptionedButton _buttonLevelUp = new("UI/level-up", "FarmHouse.LevelUp");

    StagePropBuilding? _parent;

    public UIWorldBuildingController()
    {
        Bind(_buttonMove, static building => new BM_FacilityMoveInstance(building));
        Bind(_buttonUninstall, static building => new BM_FacilityUninstallInstance(building));
        Bind(_buttonLevelUp, static building => new BM_FacilityLevelUpInstance(building));
    }

    /// <summary>A farm without its farm house would stand still.</summary>
    public void Show(StagePropBuilding building)
    {
        _parent = building;
        _buttonUninstall.Visible = building.BuildingType != EBuildingType.FarmHouse;
        _buttonLevelUp.Visible = building.BuildingData.BuildingDataOfNextLevel != null;
        base.Show(building);
    }

    void Bind(CaptionedButton button, Func<StagePropBuilding, BM_Base> command)
    {
        Buttons.Add(button);
        button.Clicked = () =>
        {
            Hide();
            if (_parent is { IsValid: true })
                command(_parent).Invoke();
        };
    }
}
