namespace SlimeFarm;

/// <summary>Planting and watering. In bulk, all fields that stand on the farm are meant.</summary>
public sealed partial class GameStageLogic
{
    const float FieldVolume = 0.5f;

    Data_BuildingFarmFieldController FarmFields => Data.Contents.Context.FarmFieldController;

    /// <summary>Some field waits to be harvested.</summary>
    public bool HasFarmFieldHarvest() => Array.Exists(GetFields(null, isBulk: true), static field => field.IsDone);

    public bool HasFarmFieldEmpty() => CountEmptyFields() > 0;

    public int CountEmptyFields() => GetFields(null, isBulk: true).Count(static field => field.IsEmpty());

    /// <summary>Lets the player choose what to plant.</summary>
    public void FarmFieldPlanting(Data_FarmField? dataFarmField, bool msgIsBulk) => UI.ShowSelectCrop_ForFarmField(
        true, msgIsBulk ? null : dataFarmField, crop => FarmFieldPlantingProcess(dataFarmField, crop, msgIsBulk));

    /// <summary>Pays for a crop and plants it. Of several empty fields, those get it that the gems last for.</summary>
    public void FarmFieldPlantingProcess(Data_FarmField? dataFarmField, CropData cropdata, bool msgIsBulk)
    {
        var empty = Array.FindAll(GetFields(dataFarmField, msgIsBulk), static field => field.IsEmpty());
        if (empty.Length == 0 || !CanPay(cropdata.GetPricePurhcaseByGem()))
            return; // a field may have planted itself while the player was choosing
        foreach (var field in empty)
            TryPlant(field, cropdata);
        if (msgIsBulk)
            RefreshFarmFields();
        else
            TutorialBusRouter.Current?.Publish(
                new TutorialEvent(TutorialEventType.FarmField_Planted, nameof(EBuildingType.FarmField), cropdata.guid));
        var note = $"{cropdata.GetObjectName()} {GameLocalization.GetProp_Building("FarmFieldStartPlant")}";
        ShowNoteAtField(msgIsBulk ? null : dataFarmField, note);
        Managers.Sound.PlaySFX("Farmfield_Plot", FieldVolume);
    }

    /// <summary>Of several fields, those get water that the gems last for. In the end the guide says how many are missing.</summary>
    public void FarmFieldWatering(Data_FarmField? dataFarmField, bool msgIsBulk)
    {
        var (farmLevel, unpaid) = (CurrentStage.GetLevel(), 0);
        foreach (var field in GetFields(dataFarmField, msgIsBulk))
            unpaid += FarmFieldWateringProcess(field, farmLevel);
        if (unpaid > 0)
            CanPay(unpaid); // he can't, and hears why
        if (msgIsBulk)
            RefreshFarmFields();
        Managers.Sound.PlaySFX("Farmfield_Watering", FieldVolume);
    }

    /// <summary>Lets a building do good to the fields around it; false when it is gone.</summary>
    public bool ApplyBuffToNearbyFarmField(int instanceId, BuffData buffData)
    {
        if (!Data.Props.TryGet(instanceId, out var sender))
            return false;
        var fields = FindNearbyFarmFields(sender.GetLocalPosition(), buffData.ApplyRadius);
        foreach (var field in fields)
            field.BuffController.ApplyBuff(buffData);
        if (fields.Length > 0)
            Effect.ShowBuffApplied(buffData, sender, fields);
        return true;
    }

    public StageObjectBase[] FindNearbyFarmFields(Vector2 position, float buffDataApplyRadius) =>
        Data.Props.TryGet(EBuildingType.FarmField, out var fields)
            ? [.. fields.Where(field => Vector2.Distance(field.GetLocalPosition(), position) <= buffDataApplyRadius)]
            : [];

    void TryPlant(Data_FarmField field, CropData crop)
    {
        var price = crop.GetPricePurhcaseByGem();
        if (!PlayerInventory.ConsumeItem(EItemType.Gem, price))
            return;
        ShowPriceAtField(field, price);
        field.SetCrop(crop, crop.PlotCount);
        Player.Statistics.AddCropsPlanted(1);
        Player.EventLog.AddLog(new PlayerEvent(EPlayerEventType.FarmFieldPlant));
    }

    /// <summary>Answers the price if the gems don't last for it; 0 when the field has its water, or no use for any.</summary>
    int FarmFieldWateringProcess(Data_FarmField field, int farmLevel)
    {
        if (!field.IsThirsty || !field.TryGetCropData(out var crop))
            return 0;
        var price = crop.GetWateringGemPrice(farmLevel);
        if (!PlayerInventory.ConsumeItem(EItemType.Gem, price))
            return price;
        field.OnWateringGreatSuccess += OnWateringGreatSuccess;
        field.Watering(farmLevel);
        field.OnWateringGreatSuccess -= OnWateringGreatSuccess;
        Player.Statistics.AddCropsWatered(1);
        Player.EventLog.AddLog(new PlayerEvent(EPlayerEventType.FarmFieldWatering));
        ShowPriceAtField(field, price);
        return 0;
    }

    void OnWateringGreatSuccess(Data_FarmField dataFarmField, float bonus) =>
        Managers.Sound.PlaySFX("Farmfield_WateringGreatSuccess", FieldVolume);

    /// <summary>The one that is named, or all. What lies in the store is left alone.</summary>
    Data_FarmField[] GetFields(Data_FarmField? named, bool isBulk) =>
    [
        .. FarmFields.DataInstanceDic
            .Where(field => (isBulk || field.Value == named) && Data.Props.IsStanding(field.Key))
            .Select(static field => field.Value),
    ];

    public StagePropBuilding_FarmField? FindFieldOnStage(Data_FarmField field) =>
        Data.Props.GetPropsOfType<StagePropBuilding>()
            .Select(static building => building.Get<StagePropBuilding_FarmField>())
            .FirstOrDefault(shown => shown?.FarmField == field);

    void ShowPriceAtField(Data_FarmField field, int price)
    {
        if (FindFieldOnStage(field) is { BuildingProp.IsInstalled: true } shown)
            Effect.ShowGemConsumeTextWithGem(shown.BuildingProp, price);
    }

    /// <summary>Over the field, or at the farm house when all are meant.</summary>
    void ShowNoteAtField(Data_FarmField? field, string text, Color color = default)
    {
        if (field == null && Presenter.GetFarmHouse() is { } house)
            Effect.ShowNotiBoxBeforeHouse(house, text);
        else if (field != null && FindFieldOnStage(field) is { } shown)
            shown.News = Effect.ShowNotiBox(shown.BuildingProp, text, color);
    }

    /// <summary>Lists of fields show at once what has been done.</summary>
    void RefreshFarmFields()
    {
        FarmFields.OnTickSec_ForSlowUpdate(0);
        UI.Refresh();
    }
}
