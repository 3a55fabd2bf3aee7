namespace SlimeFarm;

/// <summary>The next click places or moves something; nothing else on the farm hears it.</summary>
public sealed class GameStagePresenterFSM_200_CursorActing : GameStagePresenterFSMBase
{
    public override void OnExit()
    {
        Managers.UI.WindowsEscapeKeySetup(true);
        Owner.Cursor.BlockGlobalClick(false, this);
    }

    protected override Task Enter()
    {
        Owner.Cursor.BlockGlobalClick(true, this);
        Logic.HideSilhouetteSystem();
        HidePanels();
        return Task.CompletedTask;
    }
}
