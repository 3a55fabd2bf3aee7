namespace SlimeFarm;

/// <summary>One pack as the lists show it.</summary>
public sealed class SteamSubscribedItemInfo
{
    DataSteamUGCSteamMeta? _meta;

    public string Title { get; set; } = "";

    public string Description { get; set; } = "";

    public string OwnerName { get; set; } = "";

    /// <summary>Seconds since 1970.</summary>
    public uint TimeUpdated { get; set; }

    /// <summary>It did not pass the checks.</summary>
    public bool IsUnknownContents { get; set; }

    public string SteamMetaJson { get; set; } = "";

    public SteamSubscribedItemInfoStatus Status { get; set; } = SteamSubscribedItemInfoStatus.Empty();

    /// <summary>None when the text cannot be read.</summary>
    public DataSteamUGCSteamMeta? SteamMeta => _meta ??= DataSteamUGCSteamMeta.FromJson(SteamMetaJson);

    /// <summary>0 is no pack.</summary>
    public ulong Id => SteamMeta?.Id ?? 0;
}
