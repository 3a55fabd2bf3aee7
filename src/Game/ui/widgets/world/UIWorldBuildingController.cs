namespace SlimeFarm;

/// <summary>What can be done with a building itself: it appears when the player holds the pointer on one, and waits for him.</summary>
public sealed class UIWorldBuildingController : UIWorldBuildingMenuBase
{
    readonly Dictionary<ButtonType, CaptionedButton> _buttons = [];

    public UIWorldBuildingController()
    {
        Bind(ButtonType.Move, "UI/move", "FarmHouse.Move", static building => new BM_FacilityMoveInstance(building));
        Bind(ButtonType.Install, "UI/place", "FarmHouse.Place", static building => new BM_FacilityInstallInstance(building));
        Bind(ButtonType.Uninstall, "UI/store", "FarmHouse.Store", static building => new BM_FacilityUninstallInstance(building));
        Bind(ButtonType.LevelUp, "UI/level-up", "FarmHouse.LevelUp", static building => new BM_FacilityLevelUpInstance(building));
    }

    [Flags]
    public enum ButtonType { Move = 1, Install = 2, Uninstall = 4, LevelUp = 8 }

    protected override bool HidesItself => false;

    /// <summary>A farm without its farm house would stand still, so that one cannot be stored.</summary>
    public void Setup(StagePropBuilding parent)
    {
        Building = parent;
        ShowButton(ButtonType.Move);
        if (parent.BuildingType != EBuildingType.FarmHouse)
            ShowButton(GetButtonTypes() | (parent.IsInstalled ? ButtonType.Uninstall : ButtonType.Install));
        if (parent.BuildingData.BuildingDataOfNextLevel != null)
            ShowButton(GetButtonTypes() | ButtonType.LevelUp);
    }

    /// <summary>Exactly these.</summary>
    public void ShowButton(ButtonType types)
    {
        foreach (var (type, button) in _buttons)
            button.Visible = types.HasFlag(type);
    }

    public ButtonType GetButtonTypes() =>
        _buttons.Where(static button => button.Value.Visible).Aggregate(default(ButtonType), static (types, button) => types | button.Key);

    void Bind(ButtonType type, string icon, string key, Func<StagePropBuilding, IMethod> command)
    {
        _buttons[type] = Buttons.Add(new CaptionedButton(icon, key));
        _buttons[type].Clicked = () =>
        {
            Hide();
            if (Building is { IsValid: true })
                command(Building).Invoke();
        };
    }
}
