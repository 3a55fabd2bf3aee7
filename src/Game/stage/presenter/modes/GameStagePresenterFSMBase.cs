namespace SlimeFarm;

/// <summary>
/// A mode of the farm. What it does when it is entered may take its time: a later mode doesn't stop it, only the end of the farm does. A
/// farm that fails to enter a mode is never saved.
/// </summary>
public abstract class GameStagePresenterFSMBase : State<GameStagePresenter>
{
    protected const float PanelFade = 0.3f;

    /// <summary>That says nothing about the farm's save.</summary>
    bool _hasMemoryRunOut;

    protected GameStage Stage => Owner.Owner;

    protected GameStageData Data => Owner.Data;

    protected GameStageLogic Logic => Owner.Logic;

    protected GameStageUI UI => Owner.UI;

    protected GameManagers Managers => Owner.Managers;

    public sealed override void OnEnter() => EnterSafely().Forget($"Entering {GetType().Name}");

    protected abstract Task Enter();

    /// <summary>Leaves the player something to do.</summary>
    protected virtual Task OnFailed() => Task.CompletedTask;

    /// <summary>Without this the player would look at a locked screen for ever.</summary>
    protected async Task GiveUpFarm()
    {
        UI.TouchLock(false);
        if (_hasMemoryRunOut)
            await UI.ShowOkMessage(GameLocalization.GetDefault("FarmCannotBeReadNow"));
        else if (!Managers.Stage.RejectLoadedFarm())
            await UI.ShowOkMessage(GameLocalization.GetDefault("UnknownSaveFileLoadFailed"));
        Stage.DestroyStage();
    }

    /// <summary>The interface gives way to what the pointer is doing.</summary>
    protected void HidePanels()
    {
        Managers.UI.WindowsEscapeKeySetup(false);
        Managers.UI.SetMainCanvasLock(true);
        Managers.UI.SetMainCanvasAlpha(0, PanelFade);
    }

    async Task EnterSafely()
    {
        try
        {
            await Enter();
        }
        catch (OperationCanceledException)
        {
            Stage.MarkSaveBlocked($"{GetType().Name} cancelled.");
        }
        catch (Exception e)
        {
            Stage.MarkSaveBlocked($"{GetType().Name} failed: {e.GetType().Name}");
            Log.Exception(e, $"Entering {GetType().Name} failed");
            _hasMemoryRunOut = MemoryTrouble.Is(e);
            await OnFailed();
        }
    }
}
