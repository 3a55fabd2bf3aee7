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
            View.UpdateBackgroundSprite(); // a shared set may have a ground of its own, which goes first
        });
    }
}
