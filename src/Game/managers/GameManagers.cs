namespace SlimeFarm;

/// <summary>All managers in one hand, for whoever works with several of them.</summary>
public sealed class GameManagers
{
    public MasterData Data => Services.Get<MasterData>();

    public ManagerTime Time => Services.Get<ManagerTime>();

    public ManagerSound Sound => Services.Get<ManagerSound>();

    public ManagerUI UI => Services.Get<ManagerUI>();

    public ManagerCursor Cursor => Services.Get<ManagerCursor>();

    public ManagerCamera Camera => Services.Get<ManagerCamera>();

    public ManagerEffect Effect => Services.Get<ManagerEffect>();

    public ManagerStage Stage => Services.Get<ManagerStage>();

    public ManagerWorldRoot WorldRoot => Services.Get<ManagerWorldRoot>();

    public ManagerWindow Window => Services.Get<ManagerWindow>();

    public ManagerWebClientAPI WebClientAPI => Services.Get<ManagerWebClientAPI>();

    public ContentLockManager ContentLockManager => Services.Get<ContentLockManager>();
}
