namespace SlimeFarm.Game.Tests.Rules;

/// <summary>What is ordered needs a frame to come, and anything may happen in that frame.</summary>
[Collection("Loop")]
public sealed class ArrivalTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly GameStage _farm;

    public ArrivalTests() => _farm = _game.BeginFarm();

    int Gems => _farm.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ADogStaysInWhicheverFrameOfASecondHeIsHired()
    {
        using var loop = FrameLoop.Enter();
        for (var frame = 0; frame < 70; frame++)
        {
            _farm.Logic.CreateHappy(1).Forget("Hiring");
            _farm.Logic.CreateHappy(2).Forget("Hiring again");
            for (var i = 0; i < 7; i++) // no divisor of a second's frames
                _game.Player.Step();

            var dog = Assert.Single(_farm.Data.Actors.GetActorsOfType<StageActor_NpcHappy>());
            Assert.InRange(dog.RemainLifeTime / _farm.Data.Player.Context.InGameTime.DayTimeSeconds, 2.99f, 3.01f);
            Assert.Empty(_farm.Logic.OnTheWay.Visits);
            dog.Despawn();
        }
    }

    [Fact]
    public void TwoWideningsInOneFrameLeaveTwoPosts()
    {
        using var loop = FrameLoop.Enter();
        _farm.Logic.GroundSizeUp(1);
        _farm.Logic.GroundSizeUp(1);
        _game.Player.Wait(0.2f);

        _farm.Data.Props.TryGet(EBuildingType.Fence, out var posts);
        var half = _farm.Data.Contents.Context.StageGroundSize / 2f;
        Assert.Equal([-half, half], posts.Select(static post => post.GetLocalPosition().X).Order());
    }

    [Fact]
    public void GemsOfAGiftHopOntoTheFarm()
    {
        using var loop = FrameLoop.Enter();
        var purse = _farm.Data.MasterData.DailyGiftGroup.First(static group => group.ItemRewards.ContainsKey(EItemType.Gem));
        _farm.Data.Contents.Context.DailyGiftController.GetOrAddInstanceData(2)!.Options[0] = new() { GiftGroupGuid = purse.guid };
        var piles = _farm.Data.Props.GetPropsOfType<StagePropETC_Gem>();

        _farm.Logic.ClaimDailyGift(2, 0).Forget("Opening the gift");
        _game.Player.Wait(0.4f);
        var (first, height) = (piles[0], piles[0].GetLocalPosition().Y);
        _game.Player.Wait(0.6f);

        Assert.True(first.GetLocalPosition().Y < height - 0.2f);
        Assert.Equal(purse.ItemRewards[EItemType.Gem], piles.Sum(static pile => pile.GemCount));
    }

    [Fact]
    public void WhatCannotBeMadeCostsNothing()
    {
        using var loop = FrameLoop.Enter();
        var gems = Gems;
        var purchase = _farm.Logic.TryPurchaseStageObject(new ShapelessData { PricePurchase = { [EItemType.Gem] = 1 } }, Vector2.Zero);
        Assert.Equal(gems - 1, Gems);

        _game.Player.WaitUntil(() => purchase.IsCompleted);

        Assert.Equal(gems, Gems);
        _game.Player.Errors.Clear();
    }

    sealed class ShapelessData : StagePropData;
}
