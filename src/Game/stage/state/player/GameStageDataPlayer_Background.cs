namespace SlimeFarm;

/// <summary>The scenery that the player has chosen and owns, by the guids of its pieces.</summary>
public sealed class GameStageDataPlayer_BackgroundContext
{
    public const string DefaultBackgroundDataGuid = "3d52ed46-d729-43eb-abac-83635219a835";
    public const string EmptyBackgroundDataGuid = "f79e9932-31bf-4088-bfdb-cc5a66549031";

    internal const string DefaultFrame = "4f6cd0a7-cc6f-436c-b36a-db3a5a881ca2";
    internal const string DefaultGround = "3701db4a-4014-4db8-8490-1ab310bff4cf";

    /// <summary>Every player owns these.</summary>
    public static readonly IReadOnlyList<string> DefaultBackgroundGuidList =
    [
        DefaultGround,
        DefaultBackgroundDataGuid,
        EmptyBackgroundDataGuid,
        "a36e89ff-2071-4ff2-b71c-a02b059a1228",
        "1c7dca4c-a509-478f-9c9f-043818b5de19",
        "996f2498-70f8-4831-983c-1c30aa5d92b5",
        DefaultFrame,
    ];

    public HashSet<string> PurchasedBackgroundGuidList { get; set; } = [];

    public string BackgroundDataGuid { get; set; } = DefaultBackgroundDataGuid;

    public string BackgroundFrameDataGuid { get; set; } = DefaultFrame;

    /// <summary>An empty text means nothing on the layer.</summary>
    public Dictionary<int, string> BackgroundLayersDataGuid { get; set; } = [];

    public string BackgroundGroundDataGuid { get; set; } = DefaultGround;

    /// <summary>A shared scenery in place of all the others; empty for none.</summary>
    public string SteamUGCSetGuid { get; set; } = "";

    public bool UsingUGCSet => SteamUGCSetGuid.Length > 0;
}

/// <summary>Turns the chosen scenery into records.</summary>
public sealed class GameStageDataPlayer_Background
{
    const int Layers = 10;

    MasterData? _masterData;

    public GameStageDataPlayer_BackgroundContext Context { get; set; } = new();

    /// <summary>A new farm stands in the scenery of the stage's definition.</summary>
    public void Initialize(MasterData masterData)
    {
        var definition = masterData.StageDefinitionData.Current;
        Context = new GameStageDataPlayer_BackgroundContext
        {
            BackgroundDataGuid = definition.backgroundDataLayer0?.guid ?? "",
            BackgroundFrameDataGuid = definition.backgroundFrameData?.guid ?? "",
        };
        for (var layer = 0; layer < Layers; layer++)
            Context.BackgroundLayersDataGuid[layer] = "";
        FillEmptyLayers(definition);
        OnAfterLoad(masterData);
    }

    /// <summary>Where nothing hangs, the layers of a new farm do.</summary>
    public void FillEmptyLayers(StageDefinitionData definition)
    {
        StageBackgroundData?[] layers =
        [
            null, definition.backgroundDataLayer1, definition.backgroundDataLayer2, definition.backgroundDataLayer3,
            definition.backgroundDataLayer4,
        ];
        for (var layer = 0; layer < layers.Length; layer++)
        {
            if (layers[layer] is { } first && Context.BackgroundLayersDataGuid.GetValueOrDefault(layer, "") == "")
                Context.BackgroundLayersDataGuid[layer] = first.guid;
        }
    }

    public void OnAfterLoad(MasterData masterData)
    {
        _masterData = masterData;
        Context.PurchasedBackgroundGuidList.UnionWith(GameStageDataPlayer_BackgroundContext.DefaultBackgroundGuidList);
        if (Context.BackgroundDataGuid.Length == 0)
            Context.BackgroundDataGuid = GameStageDataPlayer_BackgroundContext.DefaultBackgroundDataGuid;
        if (Context.BackgroundFrameDataGuid.Length == 0)
            Context.BackgroundFrameDataGuid = GameStageDataPlayer_BackgroundContext.DefaultFrame;
        if (Context.BackgroundGroundDataGuid.Length == 0)
            Context.BackgroundGroundDataGuid = GameStageDataPlayer_BackgroundContext.DefaultGround;
    }

    /// <summary>In place of a sky that is gone there is the plain one.</summary>
    public StageBackgroundData? GetBackgroundData() => Look<StageBackgroundData>(Context.BackgroundDataGuid, "Background data")
        ?? Find<StageBackgroundData>(GameStageDataPlayer_BackgroundContext.DefaultBackgroundDataGuid);

    public Sprite? GetBackgroundFrameImage() =>
        Look<StageBackgroundFrameData>(Context.BackgroundFrameDataGuid, "Background frame data")?.BackgroundFrameImage;

    /// <summary>In place of a ground that is gone there is the plain one: without any there would be no lawn.</summary>
    public StageBackgroundGroundData? GetBackgroundGroundData() =>
        Look<StageBackgroundGroundData>(Context.BackgroundGroundDataGuid, "Background ground data")
        ?? Find<StageBackgroundGroundData>(GameStageDataPlayer_BackgroundContext.DefaultGround);

    public StageBackgroundSetDataSteamUGC? GetUGCBackground() =>
        Look<StageBackgroundSetDataSteamUGC>(Context.SteamUGCSetGuid, "UGC Background Set data");

    public Sprite? GetBackgroundLayerImage(int layer) =>
        Look<StageBackgroundData>(GuidOn(layer), $"Background Layer {layer} Data")?.BackgroundImage;

    public Sprite? GetBackgroundLayerBehindImage(int layer) => PieceOn(layer)?.BehindImage;

    public AllInOneShaderUtil.ShaderPropertyState? GetBackgroundLayerShaderPropertyState(int layer) => PieceOn(layer)?.ShaderPropertyState;

    public Vector2 GetBackgroundLayerScrollSpeed(int layer) =>
        PieceOn(layer) is { } piece ? new Vector2(piece.scrollSpeed_x, piece.scrollSpeed_y) : Vector2.Zero;

    public Vector2 GetBackgroundLayerScrollScreenSpeed(int layer) =>
        PieceOn(layer) is { } piece ? new Vector2(piece.scrollScreenSpeed_x, piece.scrollScreenSpeed_y) : Vector2.Zero;

    public bool IsUsing(string dataGuid) =>
        Find<StageBackgroundSetDataSteamUGC>(Context.SteamUGCSetGuid)?.guid == dataGuid || Context.BackgroundGroundDataGuid == dataGuid
        || Context.BackgroundFrameDataGuid == dataGuid || Context.BackgroundDataGuid == dataGuid
        || Context.BackgroundLayersDataGuid.ContainsValue(dataGuid);

    public bool IsPurchased(string guid) => Context.PurchasedBackgroundGuidList.Contains(guid);

    public bool IsPurchased(StageSceneryData data) => IsPurchased(data.guid);

    public void AddToPurchasedList(string dataGuid) => Context.PurchasedBackgroundGuidList.Add(dataGuid);

    public void RemoveFromPurchasedList(string dataGuid) => Context.PurchasedBackgroundGuidList.Remove(dataGuid);

    string GuidOn(int layer) => Context.BackgroundLayersDataGuid.GetValueOrDefault(layer, "");

    StageBackgroundData? PieceOn(int layer) => Find<StageBackgroundData>(GuidOn(layer));

    /// <summary>Only a warning: a player may delete a pack that hangs behind another farm.</summary>
    T? Look<T>(string guid, string what) where T : Record
    {
        var found = Find<T>(guid);
        if (found == null && guid != "")
            Log.Warning($"{what} with guid {guid} not found.");
        return found;
    }

    T? Find<T>(string? guid) where T : Record => _masterData?.TryGetDataByGuid<T>(guid, out var data) == true ? data : null;
}
