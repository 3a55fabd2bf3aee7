using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>The content of the game, by kind. Reached through <see cref="Services"/>.</summary>
public sealed class MasterData(GameDatabase database)
{
    public GameDatabase Database => database;

    public DataActor ActorData { get; } = new(database);

    public DataProp PropData { get; } = new(database);

    public DataFood FoodData { get; } = new(database);

    public DataCrop CropData { get; } = new(database);

    public DataMarket MarketData { get; } = new(database);

    public DataStageEnv StageEnvData => field ??= new DataStageEnv(database);

    public DataStageDefinition StageDefinitionData => field ??= new DataStageDefinition(database);

    public PlayerData DefaultPlayerData => field ??= database.GetDefault<PlayerData>();

    public SettingsData DefaultSettings => field ??= database.GetDefault<SettingsData>();

    public BuildingEnv DefaultBuildingEnv => field ??= database.GetDefault<BuildingEnv>();

    public PlantData DefaultPlantData => field ??= database.GetDefault<PlantData>();

    public GachaRatioData DefaultGachaRatioData => field ??= database.GetDefault<GachaRatioData>();

    public SlimeManners DefaultSlimeManners => field ??= database.GetDefault<SlimeManners>();

    public GardenDefinition DefaultGardenDefinition => field ??= database.GetDefault<GardenDefinition>();

    public IReadOnlyList<GardenInfluenceRule> GardenInfluenceRules => database.GetDataList<GardenInfluenceRule>();

    public IReadOnlyList<EtcData> DataEtc => database.GetDataList<EtcData>();

    public IReadOnlyList<BuffData> BuffDataList => database.GetDataList<BuffData>();

    public IReadOnlyList<GemShopItemData> GemShopItemDataList => database.GetDataList<GemShopItemData>();

    public IReadOnlyList<DailyGiftData> DailyGiftData => database.GetDataList<DailyGiftData>();

    public IReadOnlyList<DailyGiftPack> DailyGiftPack => database.GetDataList<DailyGiftPack>();

    public IReadOnlyList<DailyGiftGroup> DailyGiftGroup => database.GetDataList<DailyGiftGroup>();

    public IReadOnlyList<SlimeLaboratoryData> SlimeLaboratoryDataDataList => database.GetDataList<SlimeLaboratoryData>();

    public IReadOnlyList<StageBackgroundData> StageBackgroundDataList => database.GetDataList<StageBackgroundData>();

    public IReadOnlyList<StageBackgroundFrameData> StageBackgroundFrameDataList => database.GetDataList<StageBackgroundFrameData>();

    public IReadOnlyList<StageBackgroundGroundData> StageBackgroundGroundDataList => database.GetDataList<StageBackgroundGroundData>();

    public IReadOnlyList<StageBackgroundSetData> StageBackgroundSetDataList => database.GetDataList<StageBackgroundSetData>();

    public IReadOnlyList<StageWallPaperData> StageWallPaperDataList => database.GetDataList<StageWallPaperData>();

    public IReadOnlyList<BGMData> BGMList => database.GetDataList<BGMData>();

    /// <summary>The chapters of the tutorial in the order in which they are played.</summary>
    public IReadOnlyList<TutorialRunnerMobile> DataTutorialRunners =>
        field ??= [.. database.GetDataList<TutorialRunnerMobile>().OrderBy(runner => runner.Order)];

    public IReadOnlyList<ContentLockConfig> GetAllContentLockConfigs() => database.GetDataList<ContentLockConfig>();

    public bool TryGetDataByGuid<T>(string? guid, [NotNullWhen(true)] out T? data) where T : Record =>
        database.TryGetDataByGuid(guid, out data);

    /// <summary>A copy that may be changed while the game runs.</summary>
    public static T Clone<T>(T record) where T : Record => (T)record.Copy();
}
