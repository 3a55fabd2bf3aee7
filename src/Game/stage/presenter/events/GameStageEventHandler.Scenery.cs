namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearScenery()
    {
        OnWorld<ChangeStageBackground>(message => Logic.ChangeBackground(message.Data, message.UseToggle));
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
        });
    }
}
