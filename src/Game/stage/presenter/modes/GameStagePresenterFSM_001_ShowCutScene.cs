namespace SlimeFarm;

/// <summary>The opening, once in a farm's life.</summary>
public sealed class GameStagePresenterFSM_001_ShowCutScene : GameStagePresenterFSMBase
{
    protected override async Task Enter()
    {
        GARouter.EventLog(EGameAnalyticsCategory.GamePlay, "cutSceneStart");
        var farm = Data.Contents.Context;
        if (!farm.IsCutsceneViewComplete && UI.Show(EUIPanel.CutScene) is { } scene)
        {
            await scene.View.OnHideAsync(Stage.StageCancellationToken);
            farm.IsCutsceneViewComplete = true;
        }
        GARouter.EventLog(EGameAnalyticsCategory.GamePlay, "cutSceneComplete");
        Machine.ChangeTo<GameStagePresenterFSM_010_Enter>();
    }

    protected override Task OnFailed() => GiveUpFarm();
}
