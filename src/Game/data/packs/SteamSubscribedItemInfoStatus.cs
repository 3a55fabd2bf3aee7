namespace SlimeFarm;

/// <summary>How far a pack has come to the player.</summary>
public sealed class SteamSubscribedItemInfoStatus
{
    public bool IsInstalled { get; set; }

    public bool IsSubscribed { get; set; }

    public bool IsDownloading { get; set; }

    public bool NeedsUpdate { get; set; }

    public static SteamSubscribedItemInfoStatus Empty() => new();

    public override string ToString() =>
        $"IsInstalled: {IsInstalled}, IsSubscribed: {IsSubscribed}, IsDownloading: {IsDownloading}, NeedsUpdate: {NeedsUpdate}";
}
