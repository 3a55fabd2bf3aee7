namespace SlimeFarm;

/// <summary>More of the kinds that the player knows from common to rare.</summary>
public class UICommonSlimeShopContainer : UIComponentBase
{
    readonly CardList<UIShopSlimeItem, SlimeData> _items;
    int _ownedGems;

    public UICommonSlimeShopContainer() => _items = Add(new CardList<UIShopSlimeItem, SlimeData>(
        () => new UIShopSlimeItem(OnButtonBuyOne, OnButtonBuyTargetRarity), (card, kind) => card.Refresh(kind, _ownedGems),
        new EmptyPage("UI/collection", "SlimeShop.NobodyKnown")));

    public override void Refresh(GameStage currentStage)
    {
        var player = currentStage.Data.Player.Context;
        _ownedGems = player.Inventory.GetItemCount(EItemType.Gem);
        var kinds = currentStage.Data.MasterData.ActorData.SlimeDataList.Where(static kind => kind.IsPurchaseable);
        _items.Show([.. Offer(kinds, player.SlimeBook)]);
    }

    protected virtual IEnumerable<SlimeData> Offer(IEnumerable<SlimeData> kinds, GameStageDataPlayer_SlimeBook book)
    {
        var known = book.GetAvailableSlimesForShop().ToHashSet();
        return kinds.Where(kind => kind.EvolveData != null && known.Contains(kind.guid));
    }

    protected virtual void OnButtonBuyOne(SlimeData kind) => new BM_SlimeBuy(kind).Invoke();

    static void OnButtonBuyTargetRarity(SlimeData kind) => new BM_PreviewGuideOpenSlimeBuyOptions(kind).Invoke();
}
