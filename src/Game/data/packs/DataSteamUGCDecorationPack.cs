namespace SlimeFarm;

/// <summary>A shared farm: its decorations and the guids of its scenery, as it travels between players.</summary>
public sealed class DataSteamUGCDecorationPack
{
    public int Version { get; set; } = 1;

    public int FarmLevel { get; set; }

    public List<DataSteamUGCDecorationItem>? DecorationItems { get; set; }

    public string BackgroundDataGuid { get; set; } = "";

    public string BackgroundFrameDataGuid { get; set; } = "";

    public string BackgroundGroundDataGuid { get; set; } = "";

    public Dictionary<int, string> BackgroundLayersDataGuid { get; set; } = [];

    /// <summary>Of every record that it names.</summary>
    public IEnumerable<string> GetGuids() => (DecorationItems ?? []).Select(static item => item.InitialStageObjectDataGuid)
        .Concat([BackgroundDataGuid, BackgroundFrameDataGuid, BackgroundGroundDataGuid, .. BackgroundLayersDataGuid.Values])
        .Where(static guid => guid != "");
}

/// <summary>One decoration of a shared farm.</summary>
public sealed class DataSteamUGCDecorationItem
{
    public int Version { get; set; } = 1;

    public string InitialStageObjectDataGuid { get; set; } = "";

    public string ObjectName { get; set; } = "";

    public Vector3 LocalPosition { get; set; }

    public Vector3 WorldPosition { get; set; }

    public bool Renderer_FlipX { get; set; }

    public Vector3 Renderer_localScale { get; set; } = Vector3.One;

    public int CustomSortingOrder { get; set; }
}
