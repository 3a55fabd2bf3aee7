namespace SlimeFarm;

/// <summary>One seat on the farm; the next one to buy pops once, a while after it was shown.</summary>
public sealed class UIManageSlimeListItem : SlimeSeatCell
{
    const float PopFrom = 0.95f, PopSeconds = 0.3f, PopDelay = 3;

    protected override void SetBuySlot(int cost, int ownedGems)
    {
        base.SetBuySlot(cost, ownedGems);
        Tip = new UIToolTipTrigger("", GameLocalization.Get("Panel", "SlimeList.MoreLand"));
        Tween.Kill(BuySeat);
        BuySeat.Scale = new Vector2(PopFrom);
        BuySeat.ScaleTo(Vector2.One, PopSeconds).Ease(Ease.OutBack).After(PopDelay);
    }
}
