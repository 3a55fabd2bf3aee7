namespace SlimeFarm;

/// <summary>Over a field that was clicked: the next thing that it needs. While the crop grows, there is nothing to do.</summary>
public sealed class UIWorldBuildingMenu_FarmField : UIWorldBuildingMenuBase
{
    const float PriceLine = 40;

    readonly Price _wateringPrice = new(Theme.SmallestLetters) { IsOnGlass = true };
    StagePropBuilding_FarmField? _shownField;
    Data_FarmField? _farmField;
    GameStage? _stage;

    public UIWorldBuildingMenu_FarmField()
    {
        Bind(ButtonPlant, static field => new BM_FarmField_Planting(field));
        Bind(ButtonWatered, static field => new BM_FarmField_Watering(field));
        Bind(ButtonHarvest, static field => new BM_FarmField_Harvesting(field));
        ButtonWatered.AddBadge(_wateringPrice);
    }

    public CaptionedButton ButtonPlant { get; } = new("UI/seeds", "Fields.Plant");

    public CaptionedButton ButtonWatered { get; } = new("UI/can", "Fields.Water");

    public CaptionedButton ButtonHarvest { get; } = new("UI/basket", "Fields.Harvest");

    protected override bool KeepsKeyboard => false;

    public void Setup(Data_FarmField farmField, GameStage stage)
    {
        LeaveRoomForWords();
        (_farmField, _stage, _shownField) = (farmField, stage, stage.Logic.FindFieldOnStage(farmField));
        ShowWateringPrice();
        ShowWhatItNeeds();
    }

    public override void Update()
    {
        ShowWhatItNeeds();
        base.Update();
    }

    void ShowWhatItNeeds()
    {
        var isActive = _farmField!.IsActive();
        ButtonPlant.Visible = !isActive && !(_shownField?.News).IsAlive() && !Services.Get<ManagerUI>().IsShow(EUIPanel.SelectCrop);
        var isDry = _farmField is { IsThirsty: true };
        if (isDry && !ButtonWatered.Visible)
            ShowWateringPrice();
        ButtonWatered.Visible = isDry;
        Buttons.Padding = new Edges(0, isDry ? PriceLine : 0, 0, 0);
        ButtonHarvest.Visible = isActive && _farmField.IsDone;
        _shownField?.HasMenu = IsShown && (ButtonPlant.Visible || isDry || ButtonHarvest.Visible);
    }

    /// <summary>The plants are higher than their bed.</summary>
    protected override float GetRoof(StagePropBuilding building) =>
        _farmField!.IsActive() ? building.Viewer.Collider.Bounds.Max.Y : base.GetRoof(building);

    /// <summary>A single button stays at its field: the count goes aside.</summary>
    protected override void StayClearOf(UIWorldFarmhouseGemCounter gemCounter) => gemCounter.MakeWayFor(this);

    protected override void OnHidden() => LeaveRoomForWords();

    void LeaveRoomForWords()
    {
        if (_shownField is { BuildingProp.IsValid: true })
            _shownField.HasMenu = false;
    }

    void ShowWateringPrice()
    {
        var owned = _stage!.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        if (_farmField!.TryGetCropData(out var crop))
            _wateringPrice.Set(crop.GetWateringGemPrice(_stage.GetLevel()), owned);
    }

    void Bind(CaptionedButton button, Func<Data_FarmField, BM_Base> command)
    {
        Buttons.Add(button);
        button.Clicked = () => command(_farmField!).Invoke();
    }
}
