namespace SlimeFarm;

/// <summary>The player arranges decorations, which hear the clicks.</summary>
public sealed class GameStagePresenterFSM_300_CursorActingForDecoMode : GameStagePresenterFSMBase
{
    public override void OnExit() => Managers.UI.WindowsEscapeKeySetup(true);

    protected override Task Enter()
    {
        Logic.HideSilhouetteSystem();
        HidePanels();
        return Task.CompletedTask;
    }
}
