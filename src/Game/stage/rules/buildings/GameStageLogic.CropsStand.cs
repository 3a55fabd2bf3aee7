namespace SlimeFarm;

/// <summary>Deals with the merchants at the crops stand.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>Buys an offer; the goods go into the windmill.</summary>
    public void TryCropsStandBuyItem(CropsStandGoods goods)
    {
        if (goods.IsSoldOut)
        {
            UI.NpcNoti.NoPossibleBuyMore();
            return;
        }
        if (!TryFindStanding(EBuildingType.CropsStand, UI.NpcNoti.NeedBuilding_CropsStand, out _) || goods.Data == null)
            return;
        if (Data.Props.FindStanding(EBuildingType.Windmill) is not { } windmill)
        {
            UI.NpcNoti.NeedWindmillForStorageFood();
            return;
        }
        if (!TryPay(goods.GemPrice))
            return;
        goods.SetSoldOut(true);
        var bought = new Dictionary<EItemType, int>();
        foreach (var (item, count) in goods.GetContents(goods.FarmLevel))
            bought[item.ItemType] = bought.GetValueOrDefault(item.ItemType) + count;
        foreach (var (type, count) in bought)
            windmill.Inventory.AddItem(type, count);
        UI.ShowBoughtFood(bought);
        UI.NpcNoti.ItemPurchaseSuccess(goods.Name);
        UI.Refresh();
        Managers.Sound.PlayUI("Purchase", 0.5f);
    }

    /// <summary>Sells what a merchant wants out of an inventory.</summary>
    public void TryCropsStandSellItem(CropsStandGoods goods, GameItemInventory inventoryForGoods)
    {
        if (goods.IsSoldOut)
        {
            UI.NpcNoti.NoPossibleSellMore();
            return;
        }
        if (goods.Data?.GoodsData is not { } wanted || !inventoryForGoods.HasEnoughItemsForGoodsList(wanted, goods.Amount, goods.FarmLevel))
        {
            UI.NpcNoti.NotEnoughItemsForSell();
            return;
        }
        inventoryForGoods.ConsumeItemsFromGoodsDataList(wanted, goods.Amount, goods.FarmLevel);
        PlayerInventory.AddItem(EItemType.Gem, goods.GemPrice);
        Player.Statistics.AddItemsSoldFood(wanted.Count);
        UI.NpcNoti.GemEarned(goods.GemPrice);
        UI.ShowEarnedGems(goods.GemPrice);
        goods.SetSoldOut(true);
        UI.Refresh();
    }

    /// <summary>Asks the player, then lets a merchant come at once, for gems. Who is there already comes with fresh offers.</summary>
    public async Task TryCropsStandCallOtherTrader(MarketData marketData)
    {
        if (!Data.Props.TryGetFirst(EBuildingType.CropsStand, out var stand)
            || Data.Contents.Context.MarketBuildingController.GetOrAddInstanceData(stand.InstanceID) is not { } market)
            return;
        var question = GetPriceQuestion("CallOtherTrader", marketData.CallGemCost, new() { ["name"] = marketData.TraderName });
        var wasThere = IsThere();
        await AskAndBuy(
            market, question, marketData.CallGemCost, () => stand.IsValid && (wasThere || !IsThere()),
            () => market.ChangeType(marketData.Type));

        bool IsThere() => market.CurrentMarketType == marketData.Type;
    }
}
