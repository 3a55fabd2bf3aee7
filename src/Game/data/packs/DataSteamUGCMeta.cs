namespace SlimeFarm;

/// <summary>What a pack says about itself.</summary>
public sealed class DataSteamUGCMeta
{
    public const int NewestVersion = 1;

    public int Version { get; set; } = NewestVersion;

    public EPackKind Kind { get; set; }

    public string Title { get; set; } = "";

    public string Description { get; set; } = "";

    public string OwnerName { get; set; } = "";

    /// <summary>Seconds since 1970.</summary>
    public uint TimeUpdated { get; set; }

    /// <summary>The packs whose things it uses.</summary>
    public ulong[] Dependancies { get; set; } = [];
}
