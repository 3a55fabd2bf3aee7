namespace SlimeFarm;

/// <summary>One bed of the bungalow; of those still to be bought only the next has a price, and the others step back.</summary>
public sealed class UIManageBungalowSlimeListItem : SlimeSeatCell
{
    protected override void SetBuySlot(int cost, int ownedGems)
    {
        base.SetBuySlot(cost, ownedGems);
        BuySeat.Alpha = cost > 0 ? 1 : 0.35f;
    }
}
