using R3;
using static SlimeFarm.BM_SteamUGCCommand;

namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    static PackLibrary Packs => Services.Get<PackLibrary>();

    void HearPacks()
    {
        OnCommand<BM_SteamUGCCommand>(HandleSteamUGCCommand);
        Packs.Changed.Subscribe(_ => Logic.OnPacksChanged()).AddTo(_disposables);
    }

    void HandleSteamUGCCommand(BM_SteamUGCCommand command)
    {
        switch (command.Cmd)
        {
            case ESteamUGCCommand.OpenWorkshop:
                Packs.Open();
                break;
            case ESteamUGCCommand.OpenContentManager:
                UI.Show(EUIPanel.ContentsManager);
                break;
            case ESteamUGCCommand.OpenDecoPackUploader:
                OpenEditor(EPackKind.DecorationPack);
                break;
            case ESteamUGCCommand.OpenDecoItemUploader:
                OpenEditor(EPackKind.DecorationItem);
                break;
            case ESteamUGCCommand.OpenBackgroundItemUploader:
                OpenEditor(EPackKind.BackgroundItem);
                break;
            case ESteamUGCCommand.OpenBackgroundSetItemUploader:
                OpenEditor(EPackKind.BackgroundSet);
                break;
            case ESteamUGCCommand.RestoreMyDeco:
                Logic.SteamUGCCommand_RestoreMyDeco();
                break;
            case var _ when command.Payload1 is SteamSubscribedItemInfo item:
                HandlePackCommand(command.Cmd, item);
                break;
        }
    }

    void HandlePackCommand(ESteamUGCCommand command, SteamSubscribedItemInfo item)
    {
        switch (command)
        {
            case ESteamUGCCommand.DownloadUGC:
                Packs.Reload(); // a folder is all there is to fetch from
                break;
            case ESteamUGCCommand.ApplyUGC:
                Logic.SteamUGCCommand_ApplyUGC(item);
                break;
            case ESteamUGCCommand.UnapplyUGC:
                Logic.SteamUGCCommand_UnapplyUGC(item);
                break;
            case ESteamUGCCommand.ModifyMyUGC when Packs.IsMine(item.Id) && Packs.Find(item.Id) is { } pack:
                OpenEditor(pack.Meta.Kind, item);
                break;
            case ESteamUGCCommand.SubscribeUGC:
                Logic.SteamUGCCommand_SubscribeUGC(item);
                break;
            case ESteamUGCCommand.UnsubscribeUGC:
                Logic.SteamUGCCommand_UnsubscribeUGC(item);
                break;
            case ESteamUGCCommand.DeleteUGC:
                Logic.TryDeletePack(item).Forget("Deleting a pack");
                break;
            case ESteamUGCCommand.OpenUGCDetailPage:
                Packs.Open(item.Id);
                break;
        }
    }

    /// <summary>The editor closes when its pack is made; after a failure the work is still there.</summary>
    void OpenEditor(EPackKind kind, SteamSubscribedItemInfo? origin = null)
    {
        var editor = kind switch
        {
            EPackKind.DecorationPack => EUIPanel.DecoPackUploader,
            EPackKind.DecorationItem => EUIPanel.DecoItemUploader,
            EPackKind.BackgroundItem => EUIPanel.BackgroundItemUploader,
            _ => EUIPanel.BackgroundSetItemUploader,
        };
        UI.Show(editor, new UICommonSteamShareParams
        {
            OnUnsubscribe = Logic.SteamUGCCommand_UnsubscribeUGC,
            OnSubscribe = Logic.SteamUGCCommand_SubscribeUGC,
            OnPublishUGC = content => Publish(content, null).Forget("Making a pack"),
            OnUpdateUGC = content => Publish(content, origin).Forget("Changing a pack"),
            OnOpenSteamDetail = item => Packs.Open(item?.Id ?? 0),
            UGCRootPath = Packs.UGCRootPath,
            Origin = origin,
        });

        async Task Publish(SteamUGCContent content, SteamSubscribedItemInfo? replaced)
        {
            if (await Logic.TryPublishPack(kind, content, replaced))
                UI.ManagerUI.HideUI(editor);
        }
    }
}
