namespace SlimeFarm;

/// <summary>Two offers of the merchant at the crops stand, and the next two when those are sold.</summary>
public sealed class UICommonShopCropsStandBuyContainer : UIComponentBase
{
    const int MostOffers = 2;

    /// <summary>Side by side, as at the stand.</summary>
    const float CardWidth = 563;

    readonly RowPool<UICropsStandItem> _cropsStandItems;
    readonly Text _textNoGoods = new() { Style = Theme.Body, Color = Theme.SoftInk };
    Data_BuildingCropsStand? _cropsStand;
    GameItemInventory? _windmillInventory;
    string _missing = "";

    public UICommonShopCropsStandBuyContainer() => _cropsStandItems = new RowPool<UICropsStandItem>(
        Add(new Row { Anchors = Anchors.TopEdge, Spacing = Theme.CardGap, Children = { _textNoGoods } }),
        static () => new UICropsStandItem { Width = CardWidth });

    public override void Refresh(GameStage currentStage)
    {
        (_cropsStand, _windmillInventory) = (null, null);
        var farm = currentStage.Data;
        _missing = GameLocalization.Get("Panel", "Shop.NoMarket");
        if (farm.Props.TryGetFirst(EBuildingType.CropsStand, out var stand)
            && farm.Props.TryGetFirst(EBuildingType.Windmill, out var windmill)
            && IsStanding(stand) && IsStanding(windmill))
        {
            _windmillInventory = windmill.Inventory;
            _cropsStand = farm.Contents.Context.MarketBuildingController.GetOrAddInstanceData(stand.InstanceID);
        }
        var followed = _cropsStand;
        ListenWhileShown(
            () => followed?.OnUpdateMarketStatus += OnUpdateMarketStatus, () => followed?.OnUpdateMarketStatus -= OnUpdateMarketStatus);
        RefreshCropItem();
    }

    public void RefreshCropItem()
    {
        var offers = _cropsStand?.SellingGoodsList ?? [];
        var skipped = offers.Take(MostOffers).All(static goods => goods.IsSoldOut) ? MostOffers : 0;
        _cropsStandItems.ReleaseAll();
        foreach (var goods in offers.Skip(skipped).Take(MostOffers))
            _cropsStandItems.Get().SetupSelling(goods, _windmillInventory);
        _textNoGoods.Visible = _cropsStandItems.Taken.Count == 0;
        _textNoGoods.Value = _cropsStand == null ? _missing : GameLocalization.Get("Panel", "CropsStand.NothingToday");
    }

    bool IsStanding(StagePropBuilding building)
    {
        if (!building.IsInstalled)
            _missing = GameLocalization.Get("Panel", "Shop.MarketStored", new TextArgs { ["building"] = building.Data.GetObjectName() });
        return building.IsInstalled;
    }

    /// <summary>A merchant who has left sells nothing more.</summary>
    void OnUpdateMarketStatus(Data_BuildingCropsStand.EUpdateType type)
    {
        if (type == Data_BuildingCropsStand.EUpdateType.Goods)
            RefreshCropItem();
    }
}
