namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearScenery()
    {
        OnWorld<ChangeStageBackground>(message =>
        {
            Logic.ChangeBackgroundSetForUGC(null);
            Logic.ChangeBackground(message.Data, message.UseToggle);
        });
        OnWorld<ChangeStageBackgroundSet>(message =>
        {
            if (message.Data is StageBackgroundSetDataSteamUGC shared) // any other set comes piece by piece
                Logic.ChangeBackgroundSetForUGC(shared);
        });
        OnWorld<ChangeStageBackgroundFrame>(message =>
        {
            Data.Player.Context.Background.Context.BackgroundFrameDataGuid = message.Data.guid;
            Background.ChangeBackgroundFrame(message.Data);
        });
        OnWorld<ChangeStageBackgroundGround>(message =>
        {
            Data.Player.Context.Background.Context.BackgroundGroundDataGuid = message.Data.guid;
            Background.ChangeBackgroundGround(message.Data);
            Presenter.ChangeBackgroundGround();
            if (Data.Player.Context.Background.Context.UsingUGCSet)
                View.UpdateBackgroundSprite(); // its own front edge goes first, now as after the next load
        });
    }
}
