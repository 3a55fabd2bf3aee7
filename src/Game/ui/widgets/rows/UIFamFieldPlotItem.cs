namespace SlimeFarm;

/// <summary>One field in a list: what grows there, and the next thing that it needs. It follows the field while it is on screen.</summary>
public sealed class UIFamFieldPlotItem : ListCard
{
    readonly JellyButton _button = new() { Height = 58 };
    StagePropBuilding? _building;

    public UIFamFieldPlotItem()
    {
        Right.Add(_button);
        Fact.Visible = false;
    }

    public Data_FarmField? FarmFieldData { get; private set; }

    bool IsInstalled => _building?.IsInstalled == true;

    /// <param name="field">The field.</param>
    /// <param name="building">Its bed on the farm; nothing can be done to one in the store.</param>
    public void Setup(Data_FarmField field, StagePropBuilding? building)
    {
        Forget();
        (FarmFieldData, _building) = (field, building);
        field.OnUpdate += Show;
        Show(field);
    }

    protected override void OnHidden() => Forget();

    void Forget()
    {
        if (FarmFieldData != null)
            FarmFieldData.OnUpdate -= Show;
        FarmFieldData = null;
    }

    void Show(Data_FarmField field)
    {
        field.TryGetCropData(out var crop);
        IsLocked = Well.IsLocked = !IsInstalled;
        Well.Picture.Sprite = crop?.icon ?? _building?.BuildingData.icon;
        ItemName.Value = GetTitle(field, crop);
        ItemDesc.Value = field.CurrentBuffData is { } buff ? StagePropBuilding_FarmField.Describe(buff, field.AutomateRemains) : "";
        ItemDesc.Visible = ItemDesc.Value != "";
        _button.Visible = IsInstalled && (field.IsEmpty() || field.IsDone || !field.IsWatered);
        if (field.IsEmpty())
            Offer("Plant", new BM_FarmField_Planting(field));
        else if (field.IsDone)
            Offer("Harvest", new BM_FarmField_Harvesting(field));
        else
            Offer("Water", new BM_FarmField_Watering(field));
    }

    void Offer(string action, BM_Base command)
    {
        _button.Label = GameLocalization.Get("Panel", $"Fields.{action}");
        _button.Clicked = command.Invoke;
    }

    string GetTitle(Data_FarmField field, CropData? crop)
    {
        if (!IsInstalled)
            return Word("Uninstalled");
        if (field.IsEmpty())
            return Word("Planting Pending");
        if (field.IsDone)
            return $"{crop?.GetObjectName()} {Word("Fully Grown")}".TrimStart();
        return crop == null ? Word("Cultivating") : $"{crop.GetObjectName()} {Word("Growing")} {100 * field.Progress.Average():N0}%";
    }

    static string Word(string key) => GameLocalization.GetProp_Building(key);
}
