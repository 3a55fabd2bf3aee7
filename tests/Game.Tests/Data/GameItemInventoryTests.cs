namespace SlimeFarm.Game.Tests;

public sealed class GameItemInventoryTests
{
    readonly GameItemInventory _purse = new();

    [Fact]
    public void ItTellsOfEveryChange()
    {
        var heard = new List<string>();
        _purse.OnItemCountUpdated += (type, count) => heard.Add($"{type} {count}");
        _purse.RegisterItemCountUpdated(EItemType.Gem, (count, change) => heard.Add($"{change:+0;-0} makes {count}"));

        _purse.AddItem(EItemType.Gem, 50);
        Assert.True(_purse.ConsumeItem(EItemType.Gem, 20));

        Assert.Equal(["Gem 50", "+50 makes 50", "Gem 30", "-20 makes 30"], heard);
    }

    [Fact]
    public void WhatCannotBeChangesNothing()
    {
        _purse.AddItem(EItemType.Gem, 5);

        _purse.AddItem(EItemType.Gem, -3);
        Assert.False(_purse.ConsumeItem(EItemType.Gem, 6));
        Assert.False(_purse.ConsumeItem(EItemType.Gem, 0));

        Assert.Equal(5, _purse.GetItemCount(EItemType.Gem));
    }

    [Fact]
    public void LimitsHoldTheCount()
    {
        _purse.AddItem(EItemType.Gem, 80, (0, 100));
        _purse.AddItem(EItemType.Gem, 80, (0, 100));

        Assert.Equal(100, _purse.GetItemCount(EItemType.Gem));
    }

    [Fact]
    public void GoodsAreEnoughOnlyWhenAllBasketsTogetherCanBeFilled()
    {
        var carrot = new FoodData { ItemType = EItemType.Food_Carrot };
        var goods = new Dictionary<GoodsData, Dictionary<int, int>>
        {
            [new GoodsData { Items = { [carrot] = 1 } }] = new() { [1] = 3 },
            [new GoodsData { Items = { [carrot] = 2 } }] = new() { [1] = 1 },
        };
        _purse.AddItem(EItemType.Food_Carrot, 9);

        Assert.False(_purse.HasEnoughItemsForGoodsList(goods, amount: 2, farmLevel: 1));
        _purse.AddItem(EItemType.Food_Carrot, 1);
        Assert.True(_purse.HasEnoughItemsForGoodsList(goods, amount: 2, farmLevel: 1));

        _purse.ConsumeItemsFromGoodsDataList(goods, amount: 2, farmLevel: 1);
        Assert.Equal(0, _purse.GetItemCount(EItemType.Food_Carrot));
    }
}
