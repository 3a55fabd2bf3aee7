using SlimeFarm.Game.Tests.Rules;
using SlimeFarm.Game.Tests.Slimes;
using static SlimeFarm.Data_BuildingSlimeMerge.ESlimeMergeState;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Merging slimes, in the machine and by hand.</summary>
[Collection("Loop")]
public sealed class SlimeMergeTests
{
    readonly SlimeHouses _farm = new();
    readonly int _strays;

    public SlimeMergeTests()
    {
        _strays = _farm.Slimes.Count;
        _farm.Build(EBuildingType.SlimeMerge);
    }

    Data_BuildingSlimeMerge Record => _farm.Contents.SlimeMergeController.DataInstanceDic.Values.Single();

    [Fact]
    public void TwoGrownUpsBecomeAChildWithOneStarMore()
    {
        var (left, right) = Merge(PlayedFarm.Grown, PlayedFarm.Grown);
        Assert.Equal((70, Ready, SlimeHouses.Child.guid), (Gems, Record.State, Record.ResultSlimeGuid));
        left.Inventory.AddItem(EItemType.Gem, 3);
        right.Inventory.AddItem(EItemType.Gem, 4);

        PlayedFarm.PassUntil(() => Record.State == InMergeProgress);
        PlayedFarm.Pass(8);
        Assert.Equal((MergeCompleted, _strays, 7), (Record.State, _farm.Slimes.Count, _farm.GemPiles().Sum()));

        _farm.ComeBack();
        var cards = SlimeYard.Listen<ShowStageObjectHud>();
        PlayedFarm.Do(_farm.Find(EBuildingType.SlimeMerge).OnMouseLeftUp);
        PlayedFarm.Pass(1);
        Assert.Equal((None, _strays + 1), (Record.State, _farm.Slimes.Count));
        Assert.Equal(SlimeHouses.Child, Assert.Single(cards).Actor!.Data);
        Assert.Contains(_farm.Slimes, static slime => slime.Data == SlimeHouses.Child);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhenOneIsSoldTheOtherIsFree(bool isInShow)
    {
        var (left, right) = Merge(PlayedFarm.Grown, PlayedFarm.Grown);
        PlayedFarm.PassUntil(() => Record.State == (isInShow ? InMergeProgress : Ready));
        PlayedFarm.Pass(isInShow ? 4 : 0.5f);

        PlayedFarm.Do(() => _farm.Logic.TrySlimeSell(left, showEffect: false));
        PlayedFarm.Pass(isInShow ? 5 : 2);

        Assert.Equal((None, 0), (Record.State, Record.RightSlimeId));
        AssertFree(right);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALoadCallsTheSlimesAgainAndWhatIsPaidForIsDone(bool isInShow)
    {
        Merge(PlayedFarm.Grown, PlayedFarm.Grown);
        if (isInShow)
            PlayedFarm.PassUntil(() => Record.State == InMergeProgress);
        PlayedFarm.Pass(isInShow ? 3 : 0.2f);

        _farm.ComeBack();
        PlayedFarm.Do(() => _farm.Logic.ProcessOfflineTime(1e6));

        Assert.Equal((Ready, 7), (Record.State, Record.RemainTimeToMerge));
        PlayedFarm.PassUntil(() => Record.State == MergeCompleted);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NobodyPaysForASlimeThatIsWalkingOffOrEvolvingAlready(bool isLeaving)
    {
        using var loop = FrameLoop.Enter();
        var kind = isLeaving ? PlayedFarm.Grown : PlayedFarm.Baby;
        var (left, right) = (_farm.AddSlime(kind), _farm.AddSlime(kind));
        if (isLeaving)
            _farm.Logic.TrySlimeLeave(left);
        else
            _ = _farm.Logic.TrySlimeEvolve(left, false);

        _farm.Logic.TrySlimeMerge(left, right);

        Assert.Equal((100, None), (Gems, Record.State));
    }

    [Fact]
    public void WhatCannotBeMergedCostsNothing()
    {
        Merge(PlayedFarm.Baby, PlayedFarm.Grown);
        Merge(PlayedFarm.Grown, SlimeHouses.Adult); // not the same stars
        Merge(SlimeHouses.Adult, SlimeHouses.Adult); // too many for a small farm house
        Assert.Equal((100, None), (Gems, Record.State));
    }

    [Fact]
    public void ThePreviewNamesEverythingThatMayComeOut()
    {
        var (left, right) = (_farm.AddSlime(PlayedFarm.Grown), _farm.AddSlime(SlimeHouses.Stranger));
        PlayedFarm.Do(() =>
        {
            Assert.True(_farm.Logic.TryGetExpectMergeResult(left, right, out var kinds, out var rarities));
            Assert.Equal([SlimeHouses.Child, PlayedFarm.Grown, SlimeHouses.Stranger], kinds);
            Assert.Equal([ERarity.Common, ERarity.Uncommon], rarities.Keys);
            Assert.InRange(rarities[ERarity.Common], 55, 70);
        });
    }

    [Theory]
    [InlineData(0.25f, true)]
    [InlineData(0.27f, false)]
    public void AGrownUpLaidOnItsTwinBecomesAChild(float distance, bool isMerged)
    {
        var (slime, _) = (_farm.AddSlime(PlayedFarm.Grown), _farm.AddSlime(PlayedFarm.Grown, distance));
        PlayedFarm.Do(() => _ = _farm.Logic.TrySlimeDragMerge(slime));
        PlayedFarm.Pass(1);
        Assert.Equal(isMerged, _farm.Slimes.Exists(static one => one.Data == SlimeHouses.Child));
        Assert.Equal(_strays + (isMerged ? 1 : 2), _farm.Slimes.Count);
        Assert.Equal(isMerged ? 1 : 0, _farm.Stage.Data.Player.Context.Statistics.Get(EStatisticsType.SlimesFusion));
    }

    [Fact]
    public void ATwinWaitsWhileItsLikeIsInTheHand()
    {
        var (slime, twin, stranger) =
            (_farm.AddSlime(PlayedFarm.Grown, -2), _farm.AddSlime(PlayedFarm.Grown), _farm.AddSlime(SlimeHouses.Stranger));
        PlayedFarm.Do(() => slime.OnDragDirection(Vector2.UnitX, 100));
        foreach (var other in (StageActor_Slime[])[twin, stranger])
            SlimeHouses.Order(other, new MoveToPositionCommand(new Vector2(2, 0)));
        PlayedFarm.Pass(2);
        Assert.Equal((true, false), (stranger.GetLocalPosition().X > 0.5f, twin.GetLocalPosition().X > 0.5f));

        PlayedFarm.Do(slime.OnDragEnd);
        PlayedFarm.Pass(2);
        Assert.True(twin.GetLocalPosition().X > 0.5f);
        Assert.Equal(EHold.None, twin.Hold);
    }

    int Gems => _farm.Purse.GetItemCount(EItemType.Gem);

    (StageActor_Slime Left, StageActor_Slime Right) Merge(SlimeData left, SlimeData right)
    {
        var pair = (_farm.AddSlime(left, -1), _farm.AddSlime(right, 0.5f));
        PlayedFarm.Do(() => _farm.Logic.TrySlimeMerge(pair.Item1, pair.Item2));
        return pair;
    }

    static void AssertFree(StageActor_Slime slime) => Assert.Equal(
        (true, 0, false, false, true),
        (slime.Perch == null, slime.Transform.LocalRotation, slime.IsReserved, slime.BehaviorAI.IsBehaviorLocked,
            slime.CommandRunner.Enabled));
}
