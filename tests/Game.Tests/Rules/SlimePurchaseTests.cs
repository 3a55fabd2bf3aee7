using static SlimeFarm.SlimeRepeatBuyResult;
using static SlimeFarm.SlimeRepeatBuyResult.ESlimeRepeatBuyResultError;

namespace SlimeFarm.Game.Tests.Rules;

/// <summary>Buying slimes, and trying for a rare one. All that come are common.</summary>
[Collection("Loop")]
public sealed class SlimePurchaseTests
{
    static readonly SlimeData Kind = new()
    {
        guid = "sold", title = "Sold", PricePurchase = { [EItemType.Gem] = 50 }, PriceSell = { [EItemType.Gem] = 10 },
        InitialStat = { [EStatusType.Level] = 1, [EStatusType.GrowUpRemains] = 1e6f, [EStatusType.Energy] = 80 },
    };

    readonly PlayedFarm _farm = new();
    readonly List<SlimeRepeatBuyResult> _results = [];

    public SlimePurchaseTests() => UIMessageBroker.Receive<SlimeRepeatBuyResult>().Subscribe(_results.Add);

    int Gems => _farm.Player.Inventory.GetItemCount(EItemType.Gem);

    [Theory]
    [InlineData(ERarity.Common, 3, 100, 1, 50, None)]
    [InlineData(ERarity.Rare, 3, 100, 3, 70, None)]
    [InlineData(ERarity.Rare, 9, 70, 4, 40, NotEnoughMoney)] // a hit could not be paid any more
    public void TriesCostUntilTheRightOneComes(
        ERarity target, int count, int gems, int tries, int gemsLeft, ESlimeRepeatBuyResultError error)
    {
        var before = _farm.Stage.Data.Actors.ActiveSlimeCount;
        _farm.Player.Inventory.SetItemCount(EItemType.Gem, gems);
        Try(target, count);
        PlayedFarm.Pass(12);
        Assert.Equal((tries, gemsLeft, error), (_results.Count, Gems, _results[^1].Error));
        Assert.Equal(target == ERarity.Common, _results[^1].IsSuccess);
        var bought = target == ERarity.Common ? 1 : 0;
        Assert.Equal(before + bought, _farm.Stage.Data.Actors.ActiveSlimeCount);
        Assert.Equal(bought, _farm.Player.Statistics.Get(EStatisticsType.SlimesBuy));
    }

    [Fact]
    public void NobodyPaysForTriesThatHeDoesNotSee()
    {
        using var loop = FrameLoop.Enter();
        new BM_PreviewGuideOpenSlimeBuyOptions(Kind).Invoke();
        PlayedFarm.Pass(0.5f);
        ((Pressable)Ui.Find("StartTries")!).Click();
        PlayedFarm.Pass(1.5f);
        Services.Get<ManagerUI>().HideUI(EUIPanel.SlimeBuyOption);
        PlayedFarm.Pass(5);
        Assert.Equal([None, None, Canceled], _results.Select(static result => result.Error));
        Assert.Equal((80, 80, 1), (Gems, _results[^1].OwnedGemCount, _results[^1].CurrentGachaCount));
    }

    void Try(ERarity target, int count)
    {
        using var loop = FrameLoop.Enter();
        new BM_SlimeBuyOption(StartGacha: true, Kind, target, count).Invoke();
    }
}
