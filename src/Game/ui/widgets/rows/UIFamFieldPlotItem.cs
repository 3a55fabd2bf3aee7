namespace SlimeFarm;

/// <summary>One field in a list: what grows there, and the next thing that it needs. It follows the field while it is on screen.</summary>
public sealed class UIFamFieldPlotItem : ListCard
{
    readonly JellyButton _button = new() { Height = 58, Color = JellyColor.Leaf };
    readonly Price _price = new() { OwnAlign = Align.Center, Visible = false };
    readonly FieldPicture _bed;
    readonly Text _textGreatSuccess = new()
    {
        Style = Theme.Caption with { Weight = FontWeight.ExtraBold }, Color = Theme.Success, Alpha = 0, Origin = new Vector2(0, 0.5f),
    };
    StagePropBuilding? _building;

    public UIFamFieldPlotItem() : this(new FieldPicture()) { }

    UIFamFieldPlotItem(FieldPicture bed) : base(well: bed)
    {
        _bed = bed;
        ItemName.Parent!.Add(_textGreatSuccess);
        Right.Add(_price);
        Right.Add(_button);
        Fact.Visible = false;
    }

    public Data_FarmField? FarmFieldData { get; private set; }

    bool IsInstalled => _building?.IsInstalled == true;

    /// <param name="field">The field.</param>
    /// <param name="building">Its bed on the farm; nothing can be done to one in the store.</param>
    public void Setup(Data_FarmField field, StagePropBuilding? building)
    {
        (FarmFieldData, Subject, _building) = (field, field, building);
        ListenWhileShown(
            () =>
            {
                field.OnUpdate += Show;
                field.OnWateringGreatSuccess += OnWateringGreatSuccess;
            },
            () =>
            {
                field.OnUpdate -= Show;
                field.OnWateringGreatSuccess -= OnWateringGreatSuccess;
            });
        Show(field);
    }

    /// <summary>For a plot that is still for sale: a price in place of the title.</summary>
    public void SetPrice(int price)
    {
        _price.Set(price);
        (_price.Visible, ItemName.Value) = (true, "");
    }

    void OnWateringGreatSuccess(Data_FarmField field, float boost)
    {
        var shout = _textGreatSuccess;
        Tween.Kill(shout);
        (shout.Value, shout.Scale, shout.Alpha) = (GameLocalization.GetProp_Building("FarmFieldGreatSuccess"), Vector2.Zero, 0);
        Sequence.For(shout)
            .Append(shout.ScaleTo(new Vector2(1.5f), 0.5f).Ease(Ease.OutBack))
            .Join(shout.FadeTo(1, 0.5f))
            .Wait(1)
            .Append(shout.FadeTo(0, 0.5f).Ease(Ease.InQuad))
            .Real();
    }

    void Show(Data_FarmField field)
    {
        field.TryGetCropData(out var crop);
        (IsLocked, _price.Visible) = (!IsInstalled, false);
        _bed.Show(field, IsInstalled);
        ItemName.Value = GetTitle(field, crop);
        ItemDesc.Value = field.CurrentBuffData is { } buff ? StagePropBuilding_FarmField.Describe(buff, field.AutomateRemains) : "";
        ItemDesc.Visible = ItemDesc.Value != "";
        if (field.IsEmpty()) // on a ripe one it stays: the best watering ripens the field at once
        {
            Tween.Kill(_textGreatSuccess);
            _textGreatSuccess.Alpha = 0;
        }
        _button.Visible = IsInstalled && (field.IsEmpty() || field.IsDone || !field.IsWatered);
        if (field.IsEmpty())
            Offer("Plant", new BM_FarmField_Planting(field));
        else if (field.IsDone)
            Offer("Harvest", new BM_FarmField_Harvesting(field));
        else
            OfferWater(field, crop);
    }

    void OfferWater(Data_FarmField field, CropData? crop)
    {
        Offer("Water", new BM_FarmField_Watering(field));
        if (!_button.Visible || crop == null || FindParent<UIComponentBase>()?.CurrentStage is not { } stage)
            return;
        _price.Set(crop.GetWateringGemPrice(stage.GetLevel()), stage.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem));
        _price.Visible = true;
    }

    void Offer(string action, BM_Base command)
    {
        _button.Label = GameLocalization.Get("Panel", $"Fields.{action}");
        _button.Name = $"{action}Field";
        _button.Clicked = () =>
        {
            command.Invoke();
            Show(FarmFieldData!); // the field itself would tell only with the next second
        };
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
