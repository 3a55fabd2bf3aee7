namespace SlimeFarm.Game.Tests.Rules;

/// <summary>Items on their way between the ground, slimes and inventories.</summary>
[Collection("Loop")]
public sealed class ItemTests
{
    readonly PlayedFarm _farm = new();

    [Theory]
    [InlineData(7, new[] { 1, 1, 1, 1, 1, 1, 1 })]
    [InlineData(1234, new[] { 1000, 100, 100, 10, 10, 10, 1, 1, 1, 1 })]
    [InlineData(0, new int[0])]
    public void GemsFallInRoundPiles(int count, int[] piles)
    {
        using var loop = FrameLoop.Enter();
        Drop(EItemType.Gem, count);
        Assert.Equal(piles, _farm.GemPiles());
    }

    [Theory]
    [InlineData(10000, new[] { 2000, 2000, 2000, 2000, 2000 })]
    [InlineData(3000, new[] { 1000, 1000, 1000 })]
    [InlineData(7, new[] { 7 })]
    public void AmongManyGemsNewOnesFallInFewPiles(int count, int[] piles)
    {
        using var loop = FrameLoop.Enter();
        for (var i = 0; i < 6; i++)
            Drop(EItemType.Gem, 9);

        Drop(EItemType.Gem, count);

        Assert.Equal(piles, _farm.GemPiles()[54..]);
    }

    [Fact]
    public void FoodsFallPieceByPieceOntoTheGround()
    {
        using var loop = FrameLoop.Enter();
        var roots = PlayedFarm.Finish(_farm.Logic.TryDropItemToWorld(
            new Dictionary<EItemType, int> { [EItemType.Food_Carrot] = 3 }, new Vector2(1, 0.4f), true, useChunk: true));
        Assert.Equal([0f, 0f, 0f], roots.Select(root => root.ObjectBase!.GetLocalPosition().Y));
    }

    [Fact]
    public void WhatFliesUpArrivesOnceAndOnlyWhenItIsGone()
    {
        using var loop = FrameLoop.Enter();
        Drop(EItemType.Gem, 10);
        var gem = _farm.Stage.Data.Props.GetPropsOfType<StagePropETC_Gem>()[0];

        PickUp(gem);
        PickUp(gem);
        Assert.Equal(100, Gems);
        PlayedFarm.Pass(0.5f);

        Assert.Equal((110, false), (Gems, gem.IsValid));
    }

    [Fact]
    public void NeighbouringGemsComeAlong()
    {
        using var loop = FrameLoop.Enter();
        Drop(EItemType.Gem, 10, x: -1);
        Drop(EItemType.Gem, 100, x: 2);
        var gem = _farm.Stage.Data.Props.GetPropsOfType<StagePropETC_Gem>()[0];
        Place(gem, 1);
        Place(_farm.Stage.Data.Props.GetPropsOfType<StagePropETC_Gem>()[1], 1.19f);
        Drop(EItemType.Gem, 1);
        Place(_farm.Stage.Data.Props.GetPropsOfType<StagePropETC_Gem>()[2], 1.21f);

        WorldMessageBroker.Publish(new StagePropPickup(gem, EItemType.Gem, gem.GemCount));
        PlayedFarm.Pass(1);

        Assert.Equal((210, 1), (Gems, _farm.GemPiles().Length));
    }

    [Fact]
    public void FoodGoesToWhereItIsKeptEvenOutOfAMouth()
    {
        using var loop = FrameLoop.Enter();
        var (slime, food) = (_farm.AddSlime(x: 1.3f), _farm.AddFood(1.3f));
        slime.CommandRunner.Enqueue(new EatCommand());
        PlayedFarm.PassUntil(() => food.ReservedBy == slime);

        WorldMessageBroker.Publish(new StagePropPickup(food, EItemType.Food_Carrot, 1));
        PlayedFarm.Pass(0.5f);

        Assert.True(_farm.Stage.Data.Props.TryGetFirst(EBuildingType.Windmill, out var windmill));
        Assert.Equal((1, false, true), (windmill.Inventory.GetItemCount(EItemType.Food_Carrot), food.IsValid, slime.CommandRunner.IsIdle));
    }

    [Fact]
    public void BittenFoodIsNeitherPickedUpNorTidiedAway()
    {
        var (slime, food) = (_farm.AddSlime(), _farm.AddFood(1));
        food.TryReserve(slime);
        food.Interact(slime, 0.1f, out _);
        using (FrameLoop.Enter())
            WorldMessageBroker.Publish(new StagePropPickup(food, EItemType.Food_Carrot, 1));
        PlayedFarm.Pass(1);

        Assert.Equal((true, false), (food.IsAlive(), food.IsPossibleToArchive));
        Assert.Empty(_farm.Find(EBuildingType.Windmill).Inventory.Items);
    }

    [Fact]
    public void ASlimeNearbyComesForFoodThatIsLaidDown()
    {
        using var loop = FrameLoop.Enter();
        _farm.Stage.Data.Actors.Slimes.Single().Despawn(); // the farm's first slime is near too
        var (near, far) = (_farm.AddSlime(x: 1), _farm.AddSlime(x: -1.5f));
        var pocket = new GameItemInventory { Items = { [EItemType.Food_Carrot] = 1 } };
        var carrot = new TakeItemOutOfInventoryContext(pocket, PlayedFarm.Carrot, 1);

        Assert.False(PlayedFarm.Finish(_farm.Logic.TryTakeItemOutOfInventory(carrot, new Vector2(2.6f, 0)))); // beyond the fence
        Assert.True(PlayedFarm.Finish(_farm.Logic.TryTakeItemOutOfInventory(carrot, new Vector2(1.5f, 0))));
        PlayedFarm.PassUntil(() => near.CommandRunner.IsEmergencyMode);

        Assert.Equal((0, true), (pocket.GetItemCount(EItemType.Food_Carrot), far.CommandRunner.IsIdle));
        Assert.False(PlayedFarm.Finish(_farm.Logic.TryTakeItemOutOfInventory(carrot, Vector2.Zero))); // none is left
    }

    int Gems => _farm.Player.Inventory.GetItemCount(EItemType.Gem);

    void Drop(EItemType type, int count, float x = 0) =>
        PlayedFarm.Finish(DropAndWait(new Dictionary<EItemType, int> { [type] = count }, new Vector2(x, 0)));

    async Task<bool> DropAndWait(Dictionary<EItemType, int> items, Vector2 place)
    {
        foreach (var root in await _farm.Logic.TryDropItemToWorld(items, place, pickupable: true, useChunk: true))
            await root.WaitForObject(default);
        return true;
    }

    void PickUp(StagePropETC_Gem gem) => _farm.Logic.TryPickup(_farm.Player.Inventory, gem, EItemType.Gem, gem.GemCount, 0, despawn: true);

    static void Place(StageObjectBase thing, float x) => thing.SetLocalPosition(new Vector2(x, 0));
}
