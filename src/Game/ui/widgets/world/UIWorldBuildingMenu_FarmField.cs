namespace SlimeFarm;

/// <summary>Over a field that was clicked: the next thing that it needs. It follows the field, and while that grows, there is nothing to do.</summary>
public sealed class UIWorldBuildingMenu_FarmField : UIWorldMenuBase
{
    /// <summary>The crop's words stay readable.</summary>
    const float AboveWords = 110;

    Data_FarmField? _farmField;

    public UIWorldBuildingMenu_FarmField()
    {
        Lift = AboveWords;
        Bind(ButtonPlant, static field => new BM_FarmField_Planting(field));
        Bind(ButtonWatered, static field => new BM_FarmField_Watering(field));
        Bind(ButtonHarvest, static field => new BM_FarmField_Harvesting(field));
    }

    public CaptionedButton ButtonPlant { get; } = new("UI/seeds", "Fields.Plant");

    public CaptionedButton ButtonWatered { get; } = new("UI/can", "Fields.Water");

    public CaptionedButton ButtonHarvest { get; } = new("UI/basket", "Fields.Harvest");

    protected override bool KeepsKeyboard => false;

    public void Setup(Data_FarmField farmField)
    {
        _farmField = farmField;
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
        ButtonWatered.Visible = isActive && _farmField is { IsDone: false, IsWatered: false };
        ButtonHarvest.Visible = isActive && _farmField.IsDone;
    }

    void Bind(CaptionedButton button, Func<Data_FarmField, BM_Base> command)
    {
        Buttons.Add(button);
        button.Clicked = () => command(_farmField!).Invoke();
    }
}
