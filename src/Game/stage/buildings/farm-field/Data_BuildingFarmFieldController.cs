namespace SlimeFarm;

/// <summary>Lets all fields grow, faster by day than by night, and gives each its offer of the day.</summary>
public sealed class Data_BuildingFarmFieldController : Data_BuildingControllerBase<Data_FarmField>
{
    const string Scarecrow = "Scarecrow";
    const float ScarecrowFactor = 1.5f;

    /// <summary>For every field that has lived through another second.</summary>
    public event Action<Data_FarmField>? OnFarmFieldUpdate;

    public event Action<Data_FarmField>? OnAddNewField;

    public int GetFieldCount() => DataInstanceDic.Count;

    /// <summary>The fields in an order that stays.</summary>
    public Data_FarmField? GetField(int index) =>
        DataInstanceDic.OrderBy(static field => field.Key).ElementAtOrDefault(index).Value;

    public bool HasNextField() => TryGetNextFieldGemPrice(out _);

    /// <summary>False when the content has no price for another one.</summary>
    public bool TryGetNextFieldGemPrice(out int cost) =>
        MasterData.DefaultBuildingEnv.FarmFieldCosts.TryGetValue(GetFieldCount(), out cost);

    /// <summary>What a crop gives on a field; without one, on so many that have nothing special.</summary>
    public CropYield GetYield(CropData crop, Data_FarmField? field, int count = 1)
    {
        var pace = GetGrowthByPhase(_gameStageContext!.Logic.DayNightSystemInstance.GetPhase());
        if (field != null && _gameStageContext.Logic.FindFieldOnStage(field) is { } shown)
            pace *= GetScarecrowFactor(shown.BuildingProp) * field.GetSpeedUp(crop);
        var seconds = crop.PlotCount / (crop.GrowRatePerSecond * pace);
        return new(count * crop.PlotCount * crop.GrowResultCount, seconds, IsFastestByDay: true, count);
    }

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (_gameStageContext is not { } stage || stage.Presenter.GetFarmHouse() is not { } house)
            return;
        var farmLevel = house.BuildingData.BuildingLevel;
        var hasRoom = stage.Logic.IsTakingNewActiveSlimeAvailable();
        var daylight = GetGrowthByPhase(stage.Logic.DayNightSystemInstance.GetPhase());
        foreach (var (id, field) in DataInstanceDic.Snapshot())
        {
            if (field.IsEmpty())
                field.EmptyProgress(deltaTime);
            if (field.IsDone)
                field.DoneProgress(deltaTime);
            // Only a field that stands harvests itself: the crop of any other would have nowhere to fall.
            if (stage.Data.Props.TryGet(id, out var building) && building.IsInstalled)
            {
                if (!field.IsDone)
                    field.GrowUp(daylight * GetScarecrowFactor(building) * deltaTime, farmLevel, hasRoom);
                if (field is { IsDone: true, AutomateRemains: > 0 })
                    ProcessAutomate(field).Forget("Harvesting and planting a field by itself");
            }
            else if (building != null && !field.IsDone)
            {
                continue;
            }
            OnFarmFieldUpdate?.Invoke(field);
        }
    }

    /// <summary>Every field without an open offer gets a new one, of the given tier or, for 0, of the one that is drawn.</summary>
    public void RefreshBuffs(int forceTier)
    {
        var farmLevel = _gameStageContext!.Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);
        foreach (var field in DataInstanceDic.Values)
        {
            if (!field.TodayBuff.IsValid())
                field.TodayBuff.RefreshBuff(MasterData, farmLevel, forceTier);
        }
    }

    protected override void OnNewInstanceGenerated(int instanceId, Data_FarmField newInstance) => OnAddNewField?.Invoke(newInstance);

    /// <summary>The harvest and, while the buff lasts and the player can pay for it, the same crop again.</summary>
    public async Task ProcessAutomate(Data_FarmField field)
    {
        var stage = _gameStageContext!;
        if (!field.TryGetCropData(out var crop))
            return;
        if (field.IsDone)
        {
            stage.Logic.FarmFieldHarvesting(field, msgIsBulk: false);
            field.UseAutomateRemains();
        }
        await Wait.NextFrame(stage.Stage.StageCancellationToken);
        if (field.AutomateRemains > 0 && field.IsEmpty()
            && stage.Data.Player.Context.Inventory.HasItem(EItemType.Gem, crop.GetPricePurhcaseByGem()))
            stage.Logic.FarmFieldPlantingProcess(field, crop, msgIsBulk: false);
    }

    static float GetGrowthByPhase(EDayPhase phase) => phase switch
    {
        EDayPhase.Normal => 1.5f,
        EDayPhase.Evening => 0.5f,
        EDayPhase.Night or EDayPhase.Dawn => 0.25f,
        _ => 1,
    };

    static float GetScarecrowFactor(StagePropBuilding building) => building.BuffController.HasBuffByTitle(Scarecrow) ? ScarecrowFactor : 1;
}
