namespace SlimeFarm;

/// <summary>The shop for us developers: every kind that has a price, in the rarity that was asked for.</summary>
public sealed class UICommonSlimeShopContainerEditor : UICommonSlimeShopContainer
{
    ERarity _customRarity;

    public void OnClick_Rarity(ERarity rarity) => _customRarity = rarity;

    protected override IEnumerable<SlimeData> Offer(IEnumerable<SlimeData> kinds, GameStageDataPlayer_SlimeBook book) => kinds;

    protected override void OnButtonBuyOne(SlimeData kind) => new BM_SlimeBuy(kind, _customRarity, isRarityGacha: false).Invoke();
}
