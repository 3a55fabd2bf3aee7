namespace SlimeFarm;

/// <summary>Over a field that was clicked: the next thing that it needs. While the crop grows, there is nothing to do.</summary>
public sealed class UIWorldBuildingMenu_FarmField : UIWorldBuildingMenuBase
{
    /// <summary>The crop's words stay readable.</summary>
    const float AboveWords = 110, PriceLine = 56;

    readonly Price _wateringPrice = new(Theme.SmallestLetters) { IsOnGlass = true };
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
        (_farmField, _stage) = (farmField, stage);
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
        ButtonPlant.Visible = !isActive && !Services.Get<ManagerUI>().IsShow(EUIPanel.SelectCrop);
        var isDry = _farmField is { IsThirsty: true };
        if (isDry && !ButtonWatered.Visible)
            ShowWateringPrice();
        ButtonWatered.Visible = isDry;
        Lift = AboveWords + (isDry ? PriceLine : 0);
        ButtonHarvest.Visible = isActive && _farmField.IsDone;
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
