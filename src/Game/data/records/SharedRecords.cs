namespace SlimeFarm;

/// <summary>A record that another player shared. It comes while the game runs and is listed in shops only when it is marked so.</summary>
public interface ISharedRecord
{
    /// <summary>Its words, which no text table knows.</summary>
    DataSteamUGCMeta Meta { get; set; }

    string publisherName => Meta.OwnerName;

    bool IsListUp { get; set; }
}

public sealed class StageBackgroundDataSteamUGC : StageBackgroundData, ISharedRecord
{
    public DataSteamUGCMeta Meta { get; set; } = new();

    public bool IsListUp { get; set; }
}

public sealed class StageBackgroundFrameDataSteamUGC : StageBackgroundFrameData, ISharedRecord
{
    public DataSteamUGCMeta Meta { get; set; } = new();

    public bool IsListUp { get; set; }
}

public sealed class StageBackgroundGroundDataSteamUGC : StageBackgroundGroundData, ISharedRecord
{
    public DataSteamUGCMeta Meta { get; set; } = new();

    public bool IsListUp { get; set; }
}

public sealed class DecorationDataSteamUGC : DecorationData, ISharedRecord
{
    public DataSteamUGCMeta Meta { get; set; } = new();

    public bool IsListUp { get; set; }

    public IReadOnlyList<Sprite> Frames { get; set; } = [];

    public int FrameRate { get; set; } = 1;
}

/// <summary>A whole scenery with its own pictures, by the slots of <see cref="PackSlots"/>.</summary>
public sealed class StageBackgroundSetDataSteamUGC : StageBackgroundSetData, ISharedRecord
{
    public DataSteamUGCMeta Meta { get; set; } = new();

    public bool IsListUp { get; set; }

    public Dictionary<int, Sprite>? CachedSprite { get; set; }

    /// <summary>Picture pixels a second.</summary>
    public Dictionary<int, float>? CachedScrollSpeed { get; set; }

    public Dictionary<int, int>? CachedAnimationFrame { get; set; }
}
