namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearDecorationCommands()
    {
        OnCommand<BM_BackgroundBuy>((command, success) => BuyScenery(command.DataGuid, success).Forget("Buying scenery"));
        OnCommand<BM_DecoPropBuy>(command => Logic.PreviewDecoPurchasing(command.DecorationData));
        OnCommand<BM_DecoEditModeChange>(command => Logic.ChangeDecoEditMode(command.EditMode).Forget("Arranging decorations"));
        OnCommand<BM_DecoPropDeleteAll>(_ => Logic.TryDecoPropDeleteAll().Forget("Removing all decorations"));
    }

    async Task BuyScenery(string guid, Action? success)
    {
        if (await Logic.TryBackgroundBuy(guid))
            success?.Invoke();
    }
}
