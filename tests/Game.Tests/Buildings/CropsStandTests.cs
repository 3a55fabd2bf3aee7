using SlimeFarm.Game.Tests.Rules;
using static SlimeFarm.MarketData;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Merchants, their offers, and what comes of them.</summary>
[Collection("Loop")]
public sealed class CropsStandTests
{
    /// <summary>Each bundle holds two carrots and costs ten gems for each; a merchant pays half.</summary>
    static readonly MarketGoodsData[] Goods =
    [
        .. Enumerable.Range(0, 10).Select(static i => new MarketGoodsData
        {
            guid = $"goods{i}", GoodsData = { [NewBasket(i)] = Enumerable.Range(1, 5).ToDictionary(static level => level, static _ => 2) },
        }),
    ];

    readonly SlimeHouses _farm = new();
    readonly Data_BuildingCropsStand _stand;

    public CropsStandTests()
    {
        MarketData[] merchants =
        [
            new() { guid = "a", Type = MarketType.BasicGoods, Goods = [.. Goods], CallGemCost = 50 },
            new() { guid = "b", Type = MarketType.HotDeal, Goods = [.. Goods], CallGemCost = 50 },
            new() { guid = "c", Type = MarketType.ETC, Goods = [.. Goods], LimitFarmLevel = 4, CallGemCost = 50 },
        ];
        var known = Services.Get<MasterData>().Database;
        foreach (var record in merchants.Concat<Record>(Goods))
            known.Add(record);
        var building = _farm.Build(EBuildingType.CropsStand);
        _stand = _farm.Contents.MarketBuildingController.GetInstanceData(building.InstanceID)!;
    }

    (MarketType Current, MarketType Next, float Remains) Merchants =>
        (_stand.CurrentMarketType, _stand.NextMarketType, _stand.MarketOpenDuration);

    [Theory]
    [InlineData(1, 1, 1, 1)]
    [InlineData(3, 2, 0.9f, 1.1f)]
    [InlineData(5, 4, 0.8f, 1.2f)]
    public void MerchantsBargainOnLargeFarms(int farmLevel, int mostBundles, float lowest, float highest)
    {
        for (var i = 0; i < 50; i++)
        {
            _stand.RefreshMarket(farmLevel);
            Assert.Equal(4, _stand.SellingGoodsList.Count);
            Assert.All(_stand.SellingGoodsList, offer => AssertPrice(offer, 20, lowest));
            Assert.All(_stand.BuyingGoodsList, offer => AssertPrice(offer, 10, 1));
            Assert.DoesNotContain(_stand.BuyingGoodsList, wanted => _stand.SellingGoodsList.Exists(offer => offer.Data == wanted.Data));
        }

        static int Round(float price) => (int)MathF.Round(price);

        void AssertPrice(CropsStandGoods offer, int bundle, float least)
        {
            Assert.InRange(offer.Amount, 1, mostBundles);
            Assert.InRange(offer.GemPrice, Round(bundle * offer.Amount * least), Round(bundle * offer.Amount * highest));
        }
    }

    [Fact]
    public void AnOfferCountsWhatIsInAllItsBundles()
    {
        var offer = new CropsStandGoods { MarketGoodsDataGuid = Goods[0].guid, Amount = 3, FarmLevel = 1 };
        Assert.Equal([6], offer.GetContents(offer.FarmLevel).Select(static thing => thing.Count));
    }

    [Fact]
    public void TheNextMerchantIsTheNextWhoComesToSuchAFarm()
    {
        _stand.NextMarketType = MarketType.HotDeal;
        _stand.MarketOpenDuration = 0.5f;
        _stand.OnTickSec_ForSlowUpdate(1, farmHouseLevel: 1);
        Assert.Equal((MarketType.HotDeal, MarketType.BasicGoods, 600), Merchants);

        _stand.OnTickSec_ForSlowUpdate(100, farmHouseLevel: 4);
        _stand.ChangeType(MarketType.HotDeal);
        Assert.Equal((MarketType.HotDeal, MarketType.ETC, 500), Merchants);
        _stand.ChangeType(MarketType.ETC);
        Assert.Equal((MarketType.ETC, 600), (_stand.CurrentMarketType, _stand.MarketOpenDuration));
    }

    [Fact]
    public void WhatIsBoughtLiesInTheWindmillAndCanBeSoldFromThereOnce()
    {
        var stock = _farm.Find(EBuildingType.Windmill).Inventory;
        var (offer, wanted) = (_stand.SellingGoodsList[0], _stand.BuyingGoodsList[0]);
        PlayedFarm.Do(() =>
        {
            _farm.Logic.TryCropsStandSellItem(wanted, stock);
            _farm.Logic.TryCropsStandBuyItem(offer);
            _farm.Logic.TryCropsStandBuyItem(offer);
        });
        Assert.Equal((80, 2), (_farm.Purse.GetItemCount(EItemType.Gem), stock.GetItemCount(EItemType.Food_Carrot)));

        PlayedFarm.Do(() => _farm.Logic.TryCropsStandSellItem(wanted, stock));
        Assert.Equal((90, 0), (_farm.Purse.GetItemCount(EItemType.Gem), stock.GetItemCount(EItemType.Food_Carrot)));
        Assert.True(offer.IsSoldOut && wanted.IsSoldOut);
    }

    [Fact]
    public void TheMerchantWhoIsThereCanBePaidForFreshOffers()
    {
        using var loop = FrameLoop.Enter();
        var offers = _stand.SellingGoodsList;
        var rest = _stand.MarketOpenDuration;
        var merchant = _farm.Stage.Data.MasterData.MarketData.MarketDataList.First(one => one.Type == _stand.CurrentMarketType);

        _ = _farm.Logic.TryCropsStandCallOtherTrader(merchant);
        PlayedFarm.Pass(0.5f);
        PlayedFarm.Click("Ok");

        Assert.Equal((merchant.Type, 50), (_stand.CurrentMarketType, _farm.Purse.GetItemCount(EItemType.Gem)));
        Assert.NotSame(offers, _stand.SellingGoodsList);
        Assert.InRange(_stand.MarketOpenDuration, rest - 5, rest);
    }

    [Fact]
    public void WhoHasComeByHimselfBeforeTheAnswerIsNotPaid()
    {
        using var loop = FrameLoop.Enter();
        var next = _farm.Stage.Data.MasterData.MarketData.MarketDataList.First(static one => one.Type == MarketType.HotDeal);

        _ = _farm.Logic.TryCropsStandCallOtherTrader(next);
        PlayedFarm.Pass(0.5f);
        _stand.ChangeType(next.Type);
        PlayedFarm.Click("Ok");

        Assert.Equal(100, _farm.Purse.GetItemCount(EItemType.Gem));
    }

    [Fact]
    public void ThePageSellsUntilAnotherMerchantHasUnpacked()
    {
        using var loop = FrameLoop.Enter();
        _farm.Find(EBuildingType.CropsStand).OnMouseLeftUp();
        PlayedFarm.Pass(0.5f);
        ((Pressable)Ui.Find("Buy")!).Click();
        Assert.Single(_stand.SellingGoodsList, static offer => offer.IsSoldOut);

        _stand.ChangeType(MarketType.HotDeal);
        PlayedFarm.Pass(0.5f);
        Assert.False(Ui.Find("Buy")!.IsTouchable);
        PlayedFarm.Pass(2);
        Assert.True(Ui.Find("Buy")!.IsTouchable);
    }

    [Fact]
    public void ThePageSeesWhatIsBroughtToTheWindmillMeanwhile()
    {
        using var loop = FrameLoop.Enter();
        _farm.Find(EBuildingType.CropsStand).OnMouseLeftUp();
        PlayedFarm.Pass(0.5f);
        Assert.NotEqual(0, CountMissing());
        Services.Get<ManagerUI>().TryGetView<UIPanelBuildingCropsStandView>(EUIPanel.BuildingCropsStand, out var page);
        page!.ShowsTraders = true;
        page.ShowsTraders = false;
        _farm.Find(EBuildingType.Windmill).Inventory.AddItem(EItemType.Food_Carrot, 2);
        Assert.Equal(0, CountMissing());

        static int CountMissing() =>
            Ui.EnumerateVisible().OfType<Text>().Count(static text => text.Value == GameLocalization.GetDefault("NotEnoughItems"));
    }

    static GoodsData NewBasket(int number) => new()
    {
        guid = $"basket{number}",
        Items =
        {
            [new FoodData
            {
                guid = $"carrots{number}", ItemType = EItemType.Food_Carrot,
                PricePurchase = { [EItemType.Gem] = 10 }, PriceSell = { [EItemType.Gem] = 5 },
            }] = 1,
        },
    };
}
