namespace SlimeFarm;

/// <summary>Whom an editor hands its work to, and which pack it changes. Any callback may be missing.</summary>
public sealed class UICommonSteamShareParams
{
    public Action<SteamSubscribedItemInfo>? OnUnsubscribe { get; init; }

    public Action<SteamSubscribedItemInfo>? OnSubscribe { get; init; }

    public Action<SteamUGCContent>? OnPublishUGC { get; init; }

    public Action<SteamUGCContent>? OnUpdateUGC { get; init; }

    public Action<SteamSubscribedItemInfo?>? OnOpenSteamDetail { get; init; }

    public Action<SteamUGCContent>? OnTestUGC { get; init; }

    public string UGCRootPath { get; init; } = "";

    /// <summary>None for a new pack.</summary>
    public SteamSubscribedItemInfo? Origin { get; init; }
}
