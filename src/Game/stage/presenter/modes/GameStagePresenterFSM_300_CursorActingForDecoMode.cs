namespace SlimeFarm;

/// <summary>The player arranges decorations, which hear the clicks.</summary>
public sealed class GameStagePresenterFSM_300_CursorActingForDecoMode : GameStagePresenterFSMBase
{
    FarmFocus? _focus;

    public override void OnExit()
    {
        Managers.UI.WindowsEscapeKeySetup(true);
        _focus?.Remove();
    }

    protected override Task Enter()
    {
        Owner.Cursor.BlockGlobalClick(false); // time stands still here: a short block would never end
        Logic.HideSilhouetteSystem();
        HidePanels();
        // The other one is hidden with what hangs over the farm.
        _focus = Ui.Overlay.Add(new FarmFocus(Stage.GameStageContext) { FocusRank = 1 });
        if (Ui.UsesKeys)
            _focus.Focus();
        return Task.CompletedTask;
    }
}
