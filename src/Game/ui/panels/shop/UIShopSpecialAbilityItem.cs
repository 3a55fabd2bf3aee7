namespace SlimeFarm;

/// <summary>A special offer that is paid with gems.</summary>
public sealed class UIShopSpecialAbilityItem : ListCard
{
    readonly Price _price = new() { OwnAlign = Align.Center };
    readonly JellyButton _buttonPurchase;

    public UIShopSpecialAbilityItem(GemShopItemData data)
    {
        Data = data;
        Fact.Visible = false;
        Well.Picture.Sprite = data.icon;
        foreach (var (food, count) in data.FoodRewards)
            Headline.Add(new IngredientCount().With(shown => shown.Set(food.ItemType, NumberUtils.ToWithComma(count), isEnough: null)));
        Right.Add(_price);
        _buttonPurchase = Right.Add(new JellyButton { Name = (data.SummonNpcRewards.Count > 0 ? "Hire" : "Buy") + data.name });
        _buttonPurchase.Clicked = () =>
        {
            _buttonPurchase.Subject = new object(); // the next click would buy another one
            UIMessageBroker.Publish(new BM_UIShopSpecialAbilityItem(BM_UIShopSpecialAbilityItem.ECommand.Purchase, data));
        };
    }

    public GemShopItemData Data { get; }

    public void Refresh(int ownedGems)
    {
        ItemName.Value = Data.GetItemName();
        ItemDesc.Value = Data.ItemDescLocalized;
        _price.Set(Data.GemPrice, ownedGems);
        _buttonPurchase.Label =
            Data.SummonNpcRewards.Count > 0 ? GameLocalization.Get("Panel", "Shop.Hire") : GameLocalization.GetDefault("Buy");
        _buttonPurchase.Color = ownedGems >= Data.GemPrice ? JellyColor.Leaf : JellyColor.Milk;
    }
}
