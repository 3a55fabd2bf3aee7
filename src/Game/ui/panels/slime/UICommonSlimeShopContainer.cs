/*
 * Offers the kinds of slimes that can be bought again, one card each. A kind must have a next
 * form, be marked as purchasable and be among those the player's book releases for the shop. A
 * card's callback opens the buy options for its kind.
 */
namespace SlimeFarm;

/// <summary>More of the kinds that the player knows from common to rare.</summary>
public sealed class UICommonSlimeShopContainer : UIComponentBase
{
    readonly CardList<UIShopSlimeItem, SlimeData> _items;
    int _ownedGems;

    public UICommonSlimeShopContainer() => _items = Add(new CardList<UIShopSlimeItem, SlimeData>(
        () => new UIShopSlimeItem(kind => new BM_PreviewGuideOpenSlimeBuyOptions(kind).Invoke()),
        (card, kind) => card.Setup(kind, _ownedGems), "SlimeShop.NobodyKnown"));

    public override void Refresh(GameStage currentStage)
    {
        var player = currentStage.Data.Player.Context;
        var known = player.SlimeBook.GetAvailableSlimesForShop().ToHashSet();
        // Must come before _items.Show, because the cards take the gem count from this field.
        _ownedGems = player.Inventory.GetItemCount(EItemType.Gem);
        _items.Show([.. currentStage.Data.MasterData.ActorData.SlimeDataList
            .Where(kind => kind is { EvolveData: not null, IsPurchaseable: true } && known.Contains(kind.guid))]);
    }
}
