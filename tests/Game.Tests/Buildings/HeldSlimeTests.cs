using SlimeFarm.Game.Tests.Rules;
using static SlimeFarm.Data_BuildingSlimeMerge;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Who has a slime keeps it, whatever the player and the neighbours do to it meanwhile.</summary>
[Collection("Loop")]
public sealed class HeldSlimeTests
{
    readonly SlimeHouses _farm = new();

    public enum Disturbance { Pat, Lift, NewName, Hop, Talk, CallToFood, WishToLeave, Nightfall, LargerHouse }

    public static TheoryData<Disturbance> Disturbances => [.. Enum.GetValues<Disturbance>()];

    [Theory]
    [MemberData(nameof(Disturbances))]
    public void AMergeThatIsPaidForIsDone(Disturbance disturbance)
    {
        _farm.Build(EBuildingType.SlimeMerge);
        var (left, right) = (_farm.AddSlime(PlayedFarm.Grown, -1), _farm.AddSlime(PlayedFarm.Grown, 1));
        PlayedFarm.Do(() => _farm.Logic.TrySlimeMerge(left, right));
        var merge = _farm.Contents.SlimeMergeController.DataInstanceDic.Values.Single();

        for (var i = 0; i < 12 && merge.State != ESlimeMergeState.MergeCompleted; i++)
        {
            Disturb(left, disturbance);
            PlayedFarm.Pass(1);
        }

        PlayedFarm.PassUntil(() => merge.State == ESlimeMergeState.MergeCompleted);
        Assert.DoesNotContain(left, _farm.Slimes);
    }

    [Theory]
    [MemberData(nameof(Disturbances))]
    public void AnEvolutionEndsWhereItBegan(Disturbance disturbance)
    {
        var baby = _farm.AddSlime(PlayedFarm.Baby, 1.5f);
        var place = baby.GetLocalPosition();
        PlayedFarm.Do(() => _ = _farm.Logic.TrySlimeEvolve(baby, false));

        for (var i = 0; i < 7; i++)
        {
            Disturb(baby, disturbance);
            PlayedFarm.Pass(1);
            Assert.Equal(place, baby.GetLocalPosition());
        }

        PlayedFarm.PassUntil(() => _farm.Slimes.Exists(static slime => slime.Data == PlayedFarm.Grown));
    }

    [Fact]
    public void WhoMergesAsSoonAsItHasEvolvedIsNotHeldBack()
    {
        _farm.Build(EBuildingType.SlimeMerge);
        var (baby, other) = (_farm.AddSlime(PlayedFarm.Baby, -1), _farm.AddSlime(PlayedFarm.Grown, 1));
        PlayedFarm.Do(() => _ = _farm.Logic.TrySlimeEvolve(baby, false));
        PlayedFarm.PassUntil(() => _farm.Slimes.Exists(slime => slime.Data == PlayedFarm.Grown && slime != other));
        PlayedFarm.Do(
            () => _farm.Logic.TrySlimeMerge(_farm.Slimes.Find(slime => slime.Data == PlayedFarm.Grown && slime != other), other));

        PlayedFarm.PassUntil(() =>
            _farm.Contents.SlimeMergeController.DataInstanceDic.Values.Single().State == ESlimeMergeState.MergeCompleted);
    }

    [Theory]
    [InlineData(EBuildingType.LogBench)]
    [InlineData(EBuildingType.Playground)]
    [InlineData(EBuildingType.Fountain)]
    public void WhoEvolvesComesDownFromItsSeatFirst(EBuildingType type)
    {
        var (baby, seat) = (_farm.AddSlime(PlayedFarm.Baby), _farm.Build(type));
        TakePlace(baby, seat);

        PlayedFarm.Do(() => _ = _farm.Logic.TrySlimeEvolve(baby, false));
        PlayedFarm.Pass(1);

        Assert.Equal((true, Vector2.One), (baby.Perch == null, baby.Viewer.VisualRoot.LocalScale));
        Assert.InRange(baby.GetLocalPosition().Y, -0.2f, 0.11f);
        PlayedFarm.PassUntil(() => _farm.Slimes.Exists(static slime => slime.Data == PlayedFarm.Grown));
    }

    [Fact]
    public void ASlimeThatIsSoldOnItsWayDownToEvolveIsNotRememberedAsEvolving()
    {
        var (baby, bench) = (_farm.AddSlime(PlayedFarm.Baby), _farm.Build(EBuildingType.LogBench));
        TakePlace(baby, bench);

        PlayedFarm.Do(() =>
        {
            _ = _farm.Logic.TrySlimeEvolve(baby, false);
            Assert.True(_farm.Logic.TrySlimeSell(baby, showEffect: false));
        });

        PlayedFarm.PassUntil(() => _farm.Logic.OnTheWay.Evolving.Count == 0); // else it never could, once called back
    }

    [Theory]
    [MemberData(nameof(Disturbances))]
    public void WhoJumpsThroughTheBungalowsDoorIsInBedOrFreeAndWhole(Disturbance disturbance)
    {
        var slime = _farm.AddSlime();
        _farm.Build(EBuildingType.SlimeBungalow);
        PlayedFarm.Do(() => Assert.True(_farm.Logic.TrySlimeArchiveToBungalow(slime)));
        PlayedFarm.Pass(0.3f);

        Disturb(slime, disturbance);
        PlayedFarm.Pass(4);

        var beds = _farm.Contents.SlimeBungalowController.DataInstanceDic.Values.Single().ResidentSlimeInstanceIdList;
        var hasLeft = disturbance == Disturbance.WishToLeave;
        Assert.Equal((!hasLeft && disturbance != Disturbance.Lift, Vector2.One), (slime.Context.IsInBungalow, slime.Transform.LocalScale));
        Assert.Equal((slime.Context.IsInBungalow, !hasLeft), (beds.Contains(slime.InstanceID), slime.CommandRunner.Enabled));
    }

    [Theory]
    [InlineData(Disturbance.Hop)]
    [InlineData(Disturbance.Talk)]
    [InlineData(Disturbance.CallToFood)]
    [InlineData(Disturbance.LargerHouse)]
    public void NobodyCallsABatherOutOfTheWater(Disturbance disturbance)
    {
        var (slime, fountain) = (_farm.AddSlime(), _farm.Build(EBuildingType.Fountain));
        TakePlace(slime, fountain);
        var place = slime.GetLocalPosition();

        for (var i = 0; i < 4; i++)
        {
            Disturb(slime, disturbance);
            PlayedFarm.Pass(1);
        }

        Assert.Equal((fountain, place), (slime.Perch, slime.GetLocalPosition()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)] // its nap has ended, and its house goes
    public void WhoHopsDownFromARoofLandsWhateverHappensNearby(int hops)
    {
        var (slime, house) = (_farm.AddSlime(), _farm.Find(EBuildingType.FarmHouse));
        slime.SetLocalPosition(new Vector2(0, 1.7f));
        slime.Perch = house;

        for (var i = 0; i < hops; i++)
        {
            PlayedFarm.Do(() => slime.HopToGround());
            PlayedFarm.Pass(0.2f);
        }
        Disturb(slime, Disturbance.Hop);
        PlayedFarm.Pass(2);

        Assert.InRange(slime.GetLocalPosition().Y, -2, Yard.Terrace);
    }

    [Fact]
    public void WhoIsLiftedFromARoofAndLetGoAtOnceLandsOnTheGround()
    {
        var (slime, house) = (_farm.AddSlime(), _farm.Find(EBuildingType.FarmHouse));
        slime.SetLocalPosition(new Vector2(0, 1.7f));
        slime.Perch = house;

        Disturb(slime, Disturbance.Lift);
        PlayedFarm.Pass(2);

        Assert.InRange(slime.GetLocalPosition().Y, -2, Yard.Terrace);
    }

    [Fact]
    public void NobodyPlaysOnAPlaygroundThatWasStoredMeanwhile()
    {
        var (slime, playground) = (_farm.AddSlime(), _farm.Build(EBuildingType.Playground));

        PlayedFarm.Do(() =>
        {
            Assert.True(_farm.Logic.TryFacilityInstall(playground, installed: false));
            Assert.False(_farm.Logic.TryUsePlayground(slime.InstanceID, playground));
        });
    }

    [Fact]
    public void ASlimeInBedIsNotMerged()
    {
        _farm.Build(EBuildingType.SlimeBungalow);
        _farm.Build(EBuildingType.SlimeMerge, x: 2);
        var (left, right) = (_farm.AddSlime(PlayedFarm.Grown), _farm.AddSlime(PlayedFarm.Grown));
        PlayedFarm.Do(() => _farm.Logic.TrySlimeArchiveToBungalow(left));
        PlayedFarm.PassUntil(() => left.Context.IsInBungalow);

        PlayedFarm.Do(() => _farm.Logic.TrySlimeMerge(left, right));

        Assert.Equal((100, true), (_farm.Purse.GetItemCount(EItemType.Gem), left.Context.IsInBungalow));
    }

    [Fact]
    public void AfterAPatThatDoesNotCountAWalkerWalksOn()
    {
        var slime = _farm.AddSlime(x: -1);
        SlimeHouses.Order(slime, new MoveToPositionCommand(new Vector2(2, 0)));
        PlayedFarm.Pass(0.5f);
        PlayedFarm.Do(() =>
        {
            slime.Context.LastTouchTime = Clocks.Scaled.Now;
            slime.OnMouseLeftDown();
        });
        PlayedFarm.Pass(8);

        Assert.InRange(slime.GetLocalPosition().X, 1.5f, 2); // a body before its goal
    }

    void TakePlace(StageActor_Slime slime, StagePropBuilding building)
    {
        if (building.Get<StagePropBuilding_Fountain>() is { } fountain)
            SlimeHouses.Order(slime, new UseFountainPoolCommand(fountain));
        else if (building.BuildingType == EBuildingType.LogBench)
            PlayedFarm.Do(() => _farm.Logic.TryUseLogBench(slime.InstanceID, building));
        else
            PlayedFarm.Do(() => _farm.Logic.TryUsePlayground(slime.InstanceID, building));
        PlayedFarm.Pass(1.5f);
        Assert.Equal(building, slime.Perch);
    }

    void Disturb(StageActor_Slime slime, Disturbance disturbance) => PlayedFarm.Do(() =>
    {
        var place = slime.GetLocalPosition();
        switch (disturbance)
        {
            case Disturbance.Pat:
                slime.OnMouseLeftDown();
                break;
            case Disturbance.Lift:
                slime.OnDragDirection(Vector2.UnitX, 100);
                slime.OnDragEnd();
                break;
            case Disturbance.NewName:
                UIMessageBroker.Publish(new UIMsgStageObjectNameChangedMessage(this, slime));
                break;
            case Disturbance.Hop:
                _farm.Logic.ShowEmoteToNearbyIdleSlimes(place, EBehaviorType.Pet, range: 1, useJump: true);
                break;
            case Disturbance.Talk:
                foreach (var other in _farm.Slimes.Where(other => other != slime))
                    SlimeHouses.Order(other, new TalkWithCommand());
                break;
            case Disturbance.CallToFood:
                _farm.Logic.TryToSlimeInjectingCommand(place, [], new MoveToPositionCommand(place.OffsetX(1)), 0.1f);
                break;
            case Disturbance.WishToLeave:
                slime.Context.Statistics.LiveTime = 1e6f;
                slime.ChangeStateToLeave();
                slime.Context.LeaveScore = 1e6f;
                break;
            case Disturbance.Nightfall:
                slime.CommandRunner.Enqueue(new MoveToPositionCommand(place.OffsetX(1)));
                slime.CommandRunner.Enqueue(new SleepCommandForDuration(3));
                break;
            case Disturbance.LargerHouse:
                _farm.Logic.EnqueueMoveOutAndWait(place, 1);
                _farm.Logic.EnqueueVisitToNewBuildingCommandToSomeSlimes(_farm.Find(EBuildingType.Windmill), 9, 9);
                break;
        }
    });
}
