using static SlimeFarm.Data_BuildingCropsStand;

namespace SlimeFarm;

/// <summary>Keeps the stand up to date while the player looks at it, and lets him call another merchant.</summary>
public sealed class UIPanelBuildingCropsStandPresenter : UIPresenterBase<UIPanelBuildingCropsStandView>
{
    Data_BuildingCropsStand? _stand;

    public UIPanelBuildingCropsStandPresenter() => View.Button_Call_Other_Trader.Clicked = () =>
    {
        if (IsCallingPossible)
            View.ShowsTraders = !View.ShowsTraders;
        else
            Ctx?.UI.NpcNoti.NeedToResearch();
    };

    /// <summary>The laboratory has to find it out.</summary>
    bool IsCallingPossible =>
        Ctx?.Logic.GetSlimeLaboratoryEffectValue(ESlimeLabEffectType.UnlockFunction_CropsStandCallOtherTrader) >= 1;

    protected override void OnSetupCustomParameters()
    {
        Forget();
        if (Ctx is not { } ctx || !Require<StagePropBuilding>(out var building))
            return;
        _stand = ctx.Data.Contents.Context.MarketBuildingController.GetOrAddInstanceData(building.InstanceID);
        if (_stand != null)
            _stand.OnUpdateMarketStatus += OnUpdateMarketStatus;
        View.ShowsTraders = false;
    }

    protected override void OnHide() => Forget();

    protected override void OnRefresh()
    {
        if (_stand == null)
            return;
        View.RefreshArrivalTime(_stand);
        if (!View.IsChanging)
            ShowGoods();
    }

    void Forget()
    {
        if (_stand != null)
            _stand.OnUpdateMarketStatus -= OnUpdateMarketStatus;
        _stand = null;
    }

    void OnUpdateMarketStatus(EUpdateType type)
    {
        if (type == EUpdateType.Goods)
            View.ProcessRefreshCropItem(ShowGoods);
        else
            View.RefreshArrivalTime(_stand!);
    }

    void ShowGoods()
    {
        if (_stand == null || Ctx is not { Data: var farm } ctx)
            return;
        var windmill = farm.Props.TryGetFirst(EBuildingType.Windmill, out var building) ? building.Inventory : null;
        View.RefreshCropItem(_stand, windmill);
        View.RefreshTraders(FindMerchants(ctx), _stand.CurrentMarketType, farm.Player.Context.Inventory.GetItemCount(EItemType.Gem));
    }

    /// <summary>One of each kind, if he comes to such a farm and can be called. Who is there already brings fresh offers.</summary>
    static IEnumerable<MarketData> FindMerchants(GameStageContext ctx)
    {
        var farmLevel = ctx.Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);
        return ctx.Data.MasterData.MarketData.MarketDataList
            .Where(merchant => merchant.LimitFarmLevel <= farmLevel && merchant.Goods.Count > 0)
            .DistinctBy(static merchant => merchant.Type)
            .Where(static merchant => merchant is { TraderName: not "", CallGemCost: > 0 });
    }
}
