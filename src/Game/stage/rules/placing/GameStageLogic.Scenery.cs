namespace SlimeFarm;

/// <summary>The view behind the farm.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>Hangs up a piece of scenery. With <paramref name="toggle"/>, one that hangs there already is taken away.</summary>
    public void ChangeBackground(StageBackgroundData data, bool toggle)
    {
        var chosen = Player.Background.Context;
        if (data.Layer == 0)
            chosen.BackgroundDataGuid = data.guid;
        else
            chosen.BackgroundLayersDataGuid[data.Layer] =
                toggle && chosen.BackgroundLayersDataGuid.GetValueOrDefault(data.Layer) == data.guid ? "" : data.guid;
        View.UpdateBackgroundSprite();
    }

    /// <summary>Hangs up a shared scenery in place of the player's own; none takes it down.</summary>
    public void ChangeBackgroundSetForUGC(StageBackgroundSetDataSteamUGC? set)
    {
        Player.Background.Context.SteamUGCSetGuid = set?.guid ?? "";
        View.UpdateBackgroundSprite();
    }

    /// <summary>Asks the player, then takes the gems; a set brings all its pieces. True when it is ours.</summary>
    public async Task<bool> TryBackgroundBuy(string guid)
    {
        if (!Data.MasterData.TryGetDataByGuid<StageSceneryData>(guid, out var data))
            return false;
        var farmLevel = Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);
        if (farmLevel < data.LimitFarmLevel)
        {
            UI.NpcNoti.NeedBuilding_FarmLevel(farmLevel, data.LimitFarmLevel);
            return false;
        }
        var name = data.GetObjectName();
        if (name == "" || data.GemPrice < 1)
            return false;
        var question = GetPriceQuestion("ItemPurchaseQuestion", data.GemPrice, new()
        {
            ["title"] = data is StageWallPaperData ? $"[{GameLocalization.Get("Prop_Deco", "Wallpaper")}] {name}" : name,
        });
        if (!await AskAndBuy(data, question, data.GemPrice, () => !Player.Background.IsPurchased(data), () =>
            {
                foreach (var piece in PiecesOf(data))
                    Player.Background.AddToPurchasedList(piece.guid);
            }))
            return false;
        if (Presenter.GetFarmHouse() is { } house)
            Effect.ShowGemConsumeTextWithGem(house, data.GemPrice);
        Player.Statistics.AddDecoBuy(1);
        UI.NpcNoti.BackgroundBuySuccess();
        Managers.Sound.PlayUI("DecoPlaced", 0.5f);
        return true;
    }

    static IEnumerable<StageSceneryData> PiecesOf(StageSceneryData data)
    {
        yield return data;
        if (data is not StageBackgroundSetData set)
            yield break;
        foreach (var piece in (StageSceneryData?[])[.. set.BackgroundData, set.FrameData, set.GroundData])
        {
            if (piece != null)
                yield return piece;
        }
    }
}
