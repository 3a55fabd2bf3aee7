namespace SlimeFarm;

/// <summary>A merchant who comes at once if the player pays for it.</summary>
public sealed class UICallOtherTraderItem : ListCard
{
    readonly Price _gemCount = new() { OwnAlign = Align.Center };
    readonly JellyButton _button = new() { Height = 58 };

    public UICallOtherTraderItem()
    {
        Fact.Visible = false;
        Right.Add(_gemCount);
        Right.Add(_button);
    }

    public void Setup(MarketData merchant, int ownedGems, Action called)
    {
        Well.Picture.Sprite = merchant.icon;
        ItemName.Value = merchant.TraderName;
        ItemDesc.Value = merchant.Description;
        _gemCount.Set(merchant.CallGemCost, ownedGems);
        _button.Name = "Call" + merchant.name;
        _button.Label = GameLocalization.Get("Panel", "CropsStand.Call");
        _button.Color = ownedGems >= merchant.CallGemCost ? JellyColor.Leaf : JellyColor.Milk;
        _button.Clicked = () =>
        {
            called();
            new BM_CropsStandCallOtherTrader(merchant).Invoke();
        };
    }
}
