namespace SlimeFarm;

/// <summary>The player's own packs: making, changing and deleting them.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>Makes a pack, or with an <paramref name="origin"/> replaces that one, and tells the player how it went.</summary>
    public async Task<bool> TryPublishPack(EPackKind kind, SteamUGCContent content, SteamSubscribedItemInfo? origin = null)
    {
        var farm = kind == EPackKind.DecorationPack ? content.DecorationPack ?? PackFarm() : null;
        if (farm?.DecorationItems is { Count: > PackLimits.Decorations })
        {
            UI.ShowNotiBox(GameLocalization.Get("Panel", "Packs.TooManyDecorations", new TextArgs { ["count"] = PackLimits.Decorations }));
            return false;
        }
        content.Dependancies = [.. farm?.GetGuids().Select(PackGuid.ToId).Where(static id => id != 0).Distinct() ?? []];
        bool isWritten;
        UI.TouchLock(true);
        try
        {
            isWritten = await Packs.Publish(origin?.Id ?? 0, DescribePack(kind, content), content, farm);
        }
        finally
        {
            UI.TouchLock(false);
        }
        StageToken.ThrowIfCancellationRequested();
        UI.ShowNotiBox(GameLocalization.Get("Panel", !isWritten ? "Packs.NotWritten" : origin == null ? "Packs.Made" : "Packs.Updated"));
        return isWritten;
    }

    /// <summary>Asks first. Its decorations leave this farm at once, and the other farms when they are loaded.</summary>
    public async Task TryDeletePack(SteamSubscribedItemInfo item)
    {
        var question = GameLocalization.Get("Panel", "Packs.DeleteQuestion", new TextArgs { ["title"] = item.Title });
        if (!Packs.IsMine(item.Id) || !await UI.ShowFinalMessage(question))
            return;
        var pack = Packs.Find(item.Id)?.Data as DataSteamUGCDecorationPack;
        if (!Packs.Delete(item.Id))
        {
            UI.ShowNotiBox(GameLocalization.Get("Panel", "Packs.NotDeleted"));
            return;
        }
        var guid = PackGuid.Of(item.Id);
        foreach (var decoration in Data.Props.GetPropsOfType<StagePropDecoration>().Where(thing => thing.Data.guid == guid).ToArray())
            decoration.Despawn();
        if (pack != null && Player.SteamUGC.IsApplied(item.Id))
            await SteamUGC_UnapplyDataSteamUGCDecorationPack(item.Id, pack);
        else
            SteamUGC_UnapplyUGC(item);
    }

    /// <summary>There are no accounts: a pack is signed with the name of the farm.</summary>
    DataSteamUGCMeta DescribePack(EPackKind kind, SteamUGCContent content) => new()
    {
        Kind = kind,
        Title = content.Title ?? "",
        Description = content.Description ?? "",
        OwnerName = string.Concat(Managers.Stage.GetSaveFileProperty(Managers.Stage.GetCurrentSaveSlot()).GetShownName()
            .Where(static letter => !char.IsControl(letter)).Take(PackLimits.LongestOwner)),
        TimeUpdated = (uint)Clocks.Wall.GetUtcNow().ToUnixTimeSeconds(),
        Dependancies = content.Dependancies ?? [],
    };

    DataSteamUGCDecorationPack PackFarm()
    {
        var chosen = Player.Background.Context;
        return new DataSteamUGCDecorationPack
        {
            FarmLevel = Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse),
            DecorationItems = [.. Data.Props.GetPropsOfType<StagePropDecoration>().Select(PackDecoration)],
            BackgroundDataGuid = chosen.BackgroundDataGuid,
            BackgroundFrameDataGuid = chosen.BackgroundFrameDataGuid,
            BackgroundGroundDataGuid = chosen.BackgroundGroundDataGuid,
            BackgroundLayersDataGuid = chosen.BackgroundLayersDataGuid.Where(static layer => layer.Value != "").ToDictionary(),
        };
    }

    static DataSteamUGCDecorationItem PackDecoration(StagePropDecoration decoration) => new()
    {
        InitialStageObjectDataGuid = decoration.Data.guid,
        ObjectName = decoration.Data.name,
        LocalPosition = new Vector3(decoration.GetLocalPosition().X, 0, 0),
        WorldPosition = new Vector3(decoration.GetWorldPosition(), 0),
        Renderer_FlipX = decoration.Viewer.Renderer.FlipX,
        Renderer_localScale = new Vector3(
            Vector2.Clamp(decoration.Viewer.Renderer.Transform.LocalScale, new Vector2(SmallestSize), new Vector2(LargestSize)), 1),
        CustomSortingOrder = Math.Clamp(decoration.Viewer.SortingGroup.SortingOrder, -PackLimits.SortingOrder, PackLimits.SortingOrder),
    };
}
