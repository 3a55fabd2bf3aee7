namespace SlimeFarm;

/// <summary>A record that another player shared. It comes while the game runs and is listed in shops only when it is marked so.</summary>
public interface ISharedRecord
{
    string publisherName { get; }

    bool IsListUp { get; }
}

public sealed class StageBackgroundDataSteamUGC : StageBackgroundData, ISharedRecord
{
    public string publisherName { get; set; } = "";

    public bool IsListUp { get; set; }
}

public sealed class StageBackgroundFrameDataSteamUGC : StageBackgroundFrameData, ISharedRecord
{
    public string publisherName { get; set; } = "";

    public bool IsListUp { get; set; }
}

public sealed class StageBackgroundGroundDataSteamUGC : StageBackgroundGroundData, ISharedRecord
{
    public string publisherName { get; set; } = "";

    public bool IsListUp { get; set; }
}

public sealed class DecorationDataSteamUGC : DecorationData, ISharedRecord
{
    public string publisherName { get; set; } = "";

    public bool IsListUp { get; set; }
}

/// <summary>A whole scenery with its own pictures, by slot: 0 the main one, 1 to 10 the layers, 11 the ground, 12 the frame.</summary>
public sealed class StageBackgroundSetDataSteamUGC : StageBackgroundSetData, ISharedRecord
{
    public string publisherName { get; set; } = "";

    public bool IsListUp { get; set; }

    public Dictionary<int, Sprite>? CachedSprite { get; set; }

    public Dictionary<int, float>? CachedScrollSpeed { get; set; }

    public Dictionary<int, int>? CachedAnimationFrame { get; set; }
}
