namespace SlimeFarm;

/// <summary>Something to do with packs. Where it is about one of them, its entry is the first payload.</summary>
public sealed record BM_SteamUGCCommand(
    BM_SteamUGCCommand.ESteamUGCCommand Cmd = default, object? Payload1 = null, object? Payload2 = null, object? Payload3 = null,
    object? Payload4 = null, object? Payload5 = null) : BM_Base
{
    public enum ESteamUGCCommand
    {
        OpenWorkshop = 0,
        OpenContentManager = 1,
        OpenDecoPackUploader = 2,
        OpenDecoItemUploader = 3,
        OpenBackgroundItemUploader = 4,
        OpenBackgroundSetItemUploader = 5,
        DownloadUGC = 6,
        ApplyUGC = 7,
        UnapplyUGC = 8,
        ModifyMyUGC = 9,
        SubscribeUGC = 10,
        UnsubscribeUGC = 11,
        DeleteUGC = 12,
        RestoreMyDeco = 13,
        OpenUGCDetailPage = 14,
    }
}
