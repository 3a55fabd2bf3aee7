namespace SlimeFarm;

/// <summary>Packs on the farm: subscribing to them, putting them up and taking them off.</summary>
public sealed partial class GameStageLogic
{
    static PackLibrary Packs => Services.Get<PackLibrary>();

    /// <summary>Only sceneries and packs of decorations are applied; single things are bought in the shops.</summary>
    public bool SteamUGC_IsApplied(ulong publishedFileId) =>
        Player.SteamUGC.IsApplied(publishedFileId) || Player.Background.Context.SteamUGCSetGuid == PackGuid.Of(publishedFileId);

    public void SteamUGCCommand_ApplyUGC(SteamSubscribedItemInfo item)
    {
        if (!item.Status.IsSubscribed)
            UI.ShowNotiBox(GameLocalization.GetDefault("SteamUGC.NotSubscribed"));
        else if (!SteamUGC_ApplyUGC(item, removeCurrentDecorations: false))
            UI.ShowNotiBox(GameLocalization.GetDefault("SteamUGC.ApplyFailed"));
        UI.Refresh();
    }

    /// <summary>False for what is applied already, or cannot be.</summary>
    public bool SteamUGC_ApplyUGC(SteamSubscribedItemInfo item, bool removeCurrentDecorations)
    {
        if (SteamUGC_IsApplied(item.Id))
            return false;
        if (Packs.Find(item.Id)?.Data is DataSteamUGCDecorationPack pack)
            SteamUGC_ApplyDataSteamUGCDecorationPack(item.Id, removeCurrentDecorations, pack).Forget("Applying a pack");
        else if (Find<StageBackgroundSetDataSteamUGC>(PackGuid.Of(item.Id)) is { } set)
            ChangeBackgroundSetForUGC(set);
        else
            return false;
        return true;
    }

    public void SteamUGCCommand_UnapplyUGC(SteamSubscribedItemInfo item)
    {
        SteamUGC_UnapplyUGC(item);
        UI.Refresh();
    }

    /// <summary>False for what is not applied.</summary>
    public bool SteamUGC_UnapplyUGC(SteamSubscribedItemInfo item)
    {
        if (!SteamUGC_IsApplied(item.Id))
            return false;
        if (Player.SteamUGC.IsApplied(item.Id))
        {
            var pack = Packs.Find(item.Id)?.Data as DataSteamUGCDecorationPack ?? new DataSteamUGCDecorationPack();
            SteamUGC_UnapplyDataSteamUGCDecorationPack(item.Id, pack).Forget("Taking a pack off");
        }
        else
            ChangeBackgroundSetForUGC(null);
        return true;
    }

    public void SteamUGCCommand_SubscribeUGC(SteamSubscribedItemInfo item)
    {
        Packs.SetSubscribed(item.Id, true);
        OnSubscribeItemSuccess(item);
    }

    public void SteamUGCCommand_UnsubscribeUGC(SteamSubscribedItemInfo item)
    {
        Packs.SetSubscribed(item.Id, false);
        OnUnsubscribeItemSuccess(item);
    }

    public void OnSubscribeItemSuccess(SteamSubscribedItemInfo item)
    {
        item.Status.IsSubscribed = true;
        UI.Refresh();
    }

    public void OnUnsubscribeItemSuccess(SteamSubscribedItemInfo item)
    {
        item.Status.IsSubscribed = false;
        UI.Refresh();
    }

    /// <summary>The player's own decorations are never put aside, so that there is nothing to bring back.</summary>
    public void SteamUGCCommand_RestoreMyDeco()
    {
        UI.TouchLock(true);
        UI.TouchLock(false);
        UI.Refresh();
    }

    /// <summary>
    /// Keeps the player's hands off meanwhile. Of the current decorations only those of other packs can be removed for it.
    /// </summary>
    public async Task SteamUGC_ApplyDataSteamUGCDecorationPack(
        ulong publishedFileId, bool removeCurrentDecorations, DataSteamUGCDecorationPack pack)
    {
        if (!Player.Setting.ShowDecos)
        {
            await UI.ShowOkMessage(GameLocalization.GetDefault("HideDecosAlertUnableToNewDecos"));
            return;
        }
        UI.TouchLock(true);
        try
        {
            if (removeCurrentDecorations)
                Player.SteamUGC.GetAppliedDecorationPacks().ForEach(RemoveDecorationsOf);
            await SteamUGC_ApplyDataSteamUGCDecorationPackProcess(publishedFileId, pack);
        }
        finally
        {
            UI.TouchLock(false);
        }
        if (pack.GetGuids().Distinct().Count(guid => Find<Record>(guid) == null) is > 0 and var missing)
            UI.ShowNotiBox(GameLocalization.Get("Panel", "Packs.Missing", new TextArgs { ["count"] = missing }));
        UI.Refresh();
    }

    /// <summary>Free of charge, and beside the player's own decorations. What the pack names and this machine lacks is left out.</summary>
    public async Task SteamUGC_ApplyDataSteamUGCDecorationPackProcess(ulong publishedFileId, DataSteamUGCDecorationPack pack)
    {
        if (!Player.SteamUGC.TryAddPack(publishedFileId))
            return;
        HangUpSceneryOf(pack);
        if (pack.DecorationItems == null)
            Log.Warning("No decoration items in the pack data.");
        else
            await Task.WhenAll(pack.DecorationItems.ConvertAll(item => PlaceFromPack(publishedFileId, item)));
    }

    /// <summary>Where the pack had scenery, the farm gets that of a new one.</summary>
    public async Task SteamUGC_UnapplyDataSteamUGCDecorationPack(ulong publishedFileId, DataSteamUGCDecorationPack pack)
    {
        UI.TouchLock(true);
        try
        {
            RemoveDecorationsOf(publishedFileId);
            TakeDownSceneryOf(pack);
            await Wait.NextFrame(StageToken);
            SteamUGCCommand_RestoreMyDeco();
        }
        finally
        {
            UI.TouchLock(false);
        }
    }

    /// <summary>Packs have changed on the disk: what stands and hangs on the farm follows.</summary>
    public void OnPacksChanged()
    {
        foreach (var decoration in Data.Props.GetPropsOfType<StagePropDecoration>())
        {
            if (decoration.Data is not DecorationDataSteamUGC shared)
                continue;
            decoration.Get<StagePropDecoration_SteamUGC>()!.Setup(shared.Frames, shared.FrameRate);
            decoration.Viewer.FitBoxCollider();
        }
        View.UpdateBackgroundSprite();
        UI.Refresh();
    }

    public async Task OpenSteam()
    {
        if (await UI.ShowOkCancelMessage(GameLocalization.Get("Setting", "Menu.SteamAsk")))
            Services.Get<IWindow>().Open(Data.MasterData.DefaultSettings.StorePageURL);
    }

    async Task PlaceFromPack(ulong publishedFileId, DataSteamUGCDecorationItem item)
    {
        if (!Data.MasterData.PropData.TryGetDecorationDataByGuid(item.InitialStageObjectDataGuid, out var data) || !data.IsPurchaseable)
            return;
        var place = View.ClampPositionInBackground(new Vector2(item.LocalPosition.X, item.LocalPosition.Y));
        var root = Presenter.Creator.Create(data, 1, place)[0];
        root.OnCreated += decoration => Settle(decoration, publishedFileId, item); // at once: a save may come before the next frame
        await root.WaitForObject(StageToken);
    }

    void Settle(StageObjectBase decoration, ulong publishedFileId, DataSteamUGCDecorationItem item)
    {
        decoration.Viewer.Renderer.Transform.LocalScale = new Vector2(item.Renderer_localScale.X, item.Renderer_localScale.Y);
        decoration.Viewer.Renderer.FlipX = item.Renderer_FlipX;
        decoration.Viewer.SetCustonSortingOrder(item.CustomSortingOrder);
        Player.SteamUGC.AddDecorationObject(publishedFileId, decoration.InstanceID);
    }

    void RemoveDecorationsOf(ulong publishedFileId)
    {
        foreach (var instanceId in Player.SteamUGC.GetInstanceIdList(publishedFileId).ToArray())
        {
            if (Data.Props.TryGet<StagePropDecoration>(instanceId, out var decoration))
                decoration.Despawn();
            else
                Data.DropUnknown(instanceId);
        }
        Player.SteamUGC.RemoveAllObject(publishedFileId);
    }

    void HangUpSceneryOf(DataSteamUGCDecorationPack pack)
    {
        var chosen = Player.Background.Context;
        if (Find<StageBackgroundData>(pack.BackgroundDataGuid) is { } main)
            (chosen.BackgroundDataGuid, chosen.SteamUGCSetGuid) = (main.guid, "");
        if (Find<StageBackgroundFrameData>(pack.BackgroundFrameDataGuid) is { } frame)
            chosen.BackgroundFrameDataGuid = frame.guid;
        if (Find<StageBackgroundGroundData>(pack.BackgroundGroundDataGuid) is { } ground)
            chosen.BackgroundGroundDataGuid = ground.guid;
        for (var layer = 0; layer <= PackSlots.LastLayer; layer++)
        {
            if (!pack.BackgroundLayersDataGuid.TryGetValue(layer, out var guid))
                chosen.BackgroundLayersDataGuid[layer] = "";
            else if (Find<StageBackgroundData>(guid) != null)
                chosen.BackgroundLayersDataGuid[layer] = guid;
        }
        View.UpdateBackgroundSprite();
    }

    void TakeDownSceneryOf(DataSteamUGCDecorationPack pack)
    {
        var chosen = Player.Background.Context;
        if (Find<StageBackgroundData>(pack.BackgroundDataGuid) != null)
            chosen.BackgroundDataGuid = GameStageDataPlayer_BackgroundContext.DefaultBackgroundDataGuid;
        if (Find<StageBackgroundFrameData>(pack.BackgroundFrameDataGuid) != null)
            chosen.BackgroundFrameDataGuid = GameStageDataPlayer_BackgroundContext.DefaultFrame;
        if (Find<StageBackgroundGroundData>(pack.BackgroundGroundDataGuid) != null)
            chosen.BackgroundGroundDataGuid = GameStageDataPlayer_BackgroundContext.DefaultGround;
        foreach (var (layer, guid) in pack.BackgroundLayersDataGuid)
        {
            if (Find<StageBackgroundData>(guid) != null)
                chosen.BackgroundLayersDataGuid[layer] = "";
        }
        Player.Background.FillEmptyLayers(Data.MasterData.StageDefinitionData.Current);
        View.UpdateBackgroundSprite();
    }

    T? Find<T>(string guid) where T : Record => Data.MasterData.TryGetDataByGuid<T>(guid, out var record) ? record : null;
}
