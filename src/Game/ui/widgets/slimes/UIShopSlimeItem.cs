namespace SlimeFarm;

/// <summary>A kind of slime that the player knows well enough to find more of it: one as it comes, or one of a certain rarity.</summary>
public sealed class UIShopSlimeItem : ListCard
{
    readonly UISlimeStarGrade _starGrade = new(28);
    readonly Price _price = new() { OwnAlign = Align.Center };
    readonly JellyButton _buttonBuyOne = new() { Height = 58, Sides = 16 };
    readonly JellyButton _buttonBuyTargetRarity = new() { Height = 58, Grow = 1, Sides = 16 };
    SlimeData? _slimeData;

    /// <param name="oneWanted">The player takes one as it comes.</param>
    /// <param name="rarityWanted">The player wants to try until a rare one comes.</param>
    public UIShopSlimeItem(Action<SlimeData> oneWanted, Action<SlimeData> rarityWanted) : base(rightWidth: 430)
    {
        Fact.Children.Clear();
        Fact.Children.Add(_starGrade);
        Right.Add(new Row
        {
            Spacing = Theme.ButtonGap, Align = Align.End, Children = { _buttonBuyTargetRarity, Priced(_price, _buttonBuyOne) },
        });
        _buttonBuyOne.Clicked = () => oneWanted(_slimeData!);
        _buttonBuyTargetRarity.Clicked = () => rarityWanted(_slimeData!);
    }

    public void Refresh(SlimeData kind, int ownedGems)
    {
        _slimeData = kind;
        Well.Picture.Sprite = kind.icon;
        ItemName.Value = kind.GetObjectName();
        ItemDesc.Value = kind.ActorDescriptionLocalized;
        _starGrade.SetGrade(kind.StarGrade);
        _price.Set(kind.GetPricePurhcaseByGem(), ownedGems);
        _buttonBuyOne.Name = "Buy" + kind.name;
        _buttonBuyOne.Label = GameLocalization.Get("Panel", "SlimeShop.BuyOne");
        _buttonBuyOne.Color = ownedGems >= kind.GetPricePurhcaseByGem() ? JellyColor.Leaf : JellyColor.Milk;
        _buttonBuyTargetRarity.Name = "PickRarity" + kind.name;
        _buttonBuyTargetRarity.Label = GameLocalization.Get("Panel", "SlimeShop.PickRarity");
    }
}
