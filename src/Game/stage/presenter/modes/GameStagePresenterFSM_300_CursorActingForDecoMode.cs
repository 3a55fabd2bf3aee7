namespace SlimeFarm;

/// <summary>The player arranges decorations, which hear the clicks.</summary>
public sealed class GameStagePresenterFSM_300_CursorActingForDecoMode : GameStagePresenterFSMBase
{
    public override void OnExit() => Managers.UI.WindowsEscapeKeySetup(true);

    protected override Task Enter()
    {
        Owner.Cursor.BlockGlobalClick(false); // time stands still here: a short block would never end
        Logic.HideSilhouetteSystem();
        HidePanels();
        return Task.CompletedTask;
    }
}
