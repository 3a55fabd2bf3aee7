namespace SlimeFarm.Game.Tests.Actors;

[Collection("Loop")]
public sealed class InteractionTests
{
    readonly ActorYard _yard = new(new StageEnv { FullnessCurve = { [0] = 1, [1] = 1 } });

    [Fact]
    public void ABiteFillsTheEaterAndEmptiesThePlate()
    {
        var actor = _yard.Create(new NpcData { BehaviorSpeed = { [EBehaviorType.Move] = 2 } });
        var remaining = 10f;

        Assert.True(actor.Interaction.TryEat(null!, 10, ref remaining, 20, 0.1f, out var progress));

        Assert.Equal((9.2f, 0.8f), (remaining, actor.Status.Stats.Get(EStatusType.Fullness)!.Current));
        Assert.Equal(0.08f, progress, 0.0001f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverStartledAnActorLetsItGoHoweverTheFlightEnds(bool isBrokenOff)
    {
        var (actor, other) = (_yard.Create(), _yard.Create(at: new Vector2(-1, 0)));

        actor.Interaction.TrySurprise(other);
        Assert.Same(other, actor.ReservedBy);

        if (isBrokenOff)
            actor.CommandRunner.Clear(); // before it has begun
        actor.CommandRunner.Enqueue(new WaitCommand(1));
        ActorYard.Walk(actor, isBrokenOff ? 0.1f : 6);

        Assert.False(actor.IsReserved);
        Assert.InRange(actor.GetLocalPosition().X, 0, 1);
    }

    [Fact]
    public void PocketsKeepWhatTheyHoldWhenASaveComesBack()
    {
        var pockets = new StageActorInventory();
        Assert.True(pockets.IsEmpty);
        pockets.AddItem(EItemType.Gem, 5);

        pockets.Restore(new StageActorRestoreData { Items = { [EItemType.Gem] = 3, [EItemType.Crop_Carrot] = 1 } });

        Assert.Equal((5, 1), (pockets.GetItemCount(EItemType.Gem), pockets.GetItemCount(EItemType.Crop_Carrot)));
    }
}
