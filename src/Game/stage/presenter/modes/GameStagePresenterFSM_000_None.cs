namespace SlimeFarm;

/// <summary>There is no farm yet.</summary>
public sealed class GameStagePresenterFSM_000_None : GameStagePresenterFSMBase
{
    protected override Task Enter() => Task.CompletedTask;
}
