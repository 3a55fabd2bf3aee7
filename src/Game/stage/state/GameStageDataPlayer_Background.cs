/*
 * Keeps the chosen scenery as guids and turns them into records or images only when asked.
 * Initialize fills a fresh context from the current stage definition, and OnAfterLoad hands over
 * the master data that Find searches. Until OnAfterLoad has run, the getters give null or a zero
 * speed, because Initialize reads the master data without keeping it.
 */
namespace SlimeFarm;

/// <summary>The scenery that the player has chosen and owns, by the guids of its pieces.</summary>
public sealed class GameStageDataPlayer_BackgroundContext
{
    public HashSet<string> PurchasedBackgroundGuidList { get; set; } = [];

    public string BackgroundDataGuid { get; set; } = "";

    public string BackgroundFrameDataGuid { get; set; } = "";

    /// <summary>An empty text means nothing on the layer.</summary>
    public Dictionary<int, string> BackgroundLayersDataGuid { get; set; } = [];

    /// <summary>A new farm stands on the meadow.</summary>
    public string BackgroundGroundDataGuid { get; set; } = "3701db4a-4014-4db8-8490-1ab310bff4cf";

    public string SteamUGCSetGuid { get; set; } = "";

    public bool UsingUGCSet => SteamUGCSetGuid.Length > 0;
}

/// <summary>Turns the chosen scenery into records.</summary>
public sealed class GameStageDataPlayer_Background
{
    /// <summary>
    /// Null until OnAfterLoad; Find then gives null for any guid.
    /// </summary>
    MasterData? _masterData;

    public GameStageDataPlayer_BackgroundContext Context { get; set; } = new();

    /// <summary>
    /// Replaces the whole context, so purchases, the UGC set and the ground go back to their
    /// defaults too.
    /// </summary>
    public void Initialize(MasterData masterData)
    {
        var definition = masterData.StageDefinitionData.Current;
        Context = new GameStageDataPlayer_BackgroundContext
        {
            BackgroundDataGuid = definition.backgroundDataLayer0?.guid ?? "",
            BackgroundFrameDataGuid = definition.backgroundFrameData?.guid ?? "",
        };
        // Layer 0 is the background itself and has its own property, so only layers 1 to 4 are
        // gathered here.
        StageBackgroundData?[] layers =
            [definition.backgroundDataLayer1, definition.backgroundDataLayer2, definition.backgroundDataLayer3, definition.backgroundDataLayer4];
        // The array counts from 0 and the layers from 1: layers[0] is stored under key 1,
        // layers[3] under key 4. A missing piece is stored as an empty text.
        for (var i = 0; i < layers.Length; i++)
            Context.BackgroundLayersDataGuid[i + 1] = layers[i]?.guid ?? "";
    }

    public void OnAfterLoad(MasterData masterData) => _masterData = masterData;

    public StageBackgroundData? GetBackgroundData() => Find<StageBackgroundData>(Context.BackgroundDataGuid);

    public Sprite? GetBackgroundFrameImage() => Find<StageBackgroundFrameData>(Context.BackgroundFrameDataGuid)?.BackgroundFrameImage;

    public StageBackgroundGroundData? GetBackgroundGroundData() => Find<StageBackgroundGroundData>(Context.BackgroundGroundDataGuid);

    public Sprite? GetBackgroundLayerImage(int layer) => GetBackgroundLayerData(layer)?.BackgroundImage;

    public Vector2 GetBackgroundLayerScrollSpeed(int layer) =>
        GetBackgroundLayerData(layer) is { } data ? new Vector2(data.scrollSpeed_x, data.scrollSpeed_y) : Vector2.Zero;

    public Vector2 GetBackgroundLayerScrollScreenSpeed(int layer) =>
        GetBackgroundLayerData(layer) is { } data ? new Vector2(data.scrollScreenSpeed_x, data.scrollScreenSpeed_y) : Vector2.Zero;

    /// <summary>The piece on a layer; none when the layer is empty.</summary>
    public StageBackgroundData? GetBackgroundLayerData(int layer) => Find<StageBackgroundData>(Context.BackgroundLayersDataGuid.GetValueOrDefault(layer));

    /// <summary>
    /// Comparing with true also covers missing master data, where the call is skipped and yields
    /// null.
    /// </summary>
    T? Find<T>(string? guid) where T : Record => _masterData?.TryGetDataByGuid<T>(guid, out var data) == true ? data : null;
}
