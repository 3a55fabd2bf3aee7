namespace SlimeFarm;

/// <summary>Everything stands; the player may look.</summary>
public sealed class GameStagePresenterFSM_020_LoadedComplete : GameStagePresenterFSMBase
{
    protected override async Task Enter()
    {
        Stage.SaveToFile(new SaveFile()); // the first copy of a farm takes long: better now than in play
        UI.TouchLock(false);
        Ui.World.Visible = true;
        await Wait.NextFrame(Stage.StageCancellationToken);
        Managers.Time.SetCustomTimeScale(1);
        await Wait.Frames(2, Stage.StageCancellationToken);
        Machine.ChangeTo<GameStagePresenterFSM_100_Play>();
    }

    protected override Task OnFailed() => GiveUpFarm();
}
