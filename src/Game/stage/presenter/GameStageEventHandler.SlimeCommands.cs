namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearSlimeCommands()
    {
        OnCommand<BM_SlimeSell>(command =>
        {
            Logic.TrySlimeSell(command.target, showEffect: true);
            UI.NpcNoti.SlimeSellSuccess();
            Data.Player.Context.Statistics.AddSlimesSell(1);
        });
        OnCommand<BM_SelectFavoriteSlime>(command => Logic.TrySelectFavoriteSlime(command.Slime));
        OnCommand<BM_SlimeAddSlot>(_ => Logic.TryGroundSizeUpWithGem());
    }
}
