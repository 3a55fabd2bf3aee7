using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Slimes on benches and playgrounds.</summary>
[Collection("Loop")]
public sealed class SeatTests
{
    readonly SlimeHouses _farm = new();

    [Fact]
    public void ASlimeSleepsOnABenchForTenSecondsAndGoesOnWithItsLife()
    {
        var (slime, bench) = (_farm.AddSlime(), _farm.Build(EBuildingType.LogBench));
        PlayedFarm.Do(() => Assert.True(_farm.Logic.TryUseLogBench(slime.InstanceID, bench)));
        PlayedFarm.Pass(1);
        Assert.Equal((1, true, true), (slime.GetLocalPosition().X, slime.FSMBehavior.Is(EBehaviorType.Sleep), slime.IsReserved));

        PlayedFarm.PassUntil(bench.Get<StagePropBuilding_LogBench>()!.IsSeatable);
        PlayedFarm.Pass(1);
        Assert.InRange(slime.GetLocalPosition().X, 0.8f, 1.2f);
        Assert.Equal((-0.15f, 1), (slime.GetLocalPosition().Y, slime.Transform.LocalScale.X));
        AssertFree(slime);
    }

    [Fact]
    public void ATakenSeatIsNeitherGivenAwayNorMovedNorStored()
    {
        var (first, second, bench) = (_farm.AddSlime(), _farm.AddSlime(), _farm.Build(EBuildingType.LogBench));
        PlayedFarm.Do(() =>
        {
            Assert.True(_farm.Logic.TryUseLogBench(first.InstanceID, bench));
            Assert.False(_farm.Logic.TryUseLogBench(second.InstanceID, bench));
            Assert.False(_farm.Logic.TryFacilityInstall(bench, false));
        });
        Assert.False(GameStageLogic.IsAbleToMove(bench));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoIsLiftedOrSoldGivesItsSeatBackAtOnce(bool isSold)
    {
        var (slime, playground) = (_farm.AddSlime(), _farm.Build(EBuildingType.Playground));
        PlayedFarm.Do(() => Assert.True(_farm.Logic.TryUsePlayground(slime.InstanceID, playground)));
        PlayedFarm.Pass(1);

        PlayedFarm.Do(() =>
        {
            if (isSold)
                _farm.Logic.TrySlimeSell(slime, showEffect: false);
            else
                slime.OnDragDirection(Vector2.UnitX, 100);
        });
        Assert.True(playground.Get<StagePropBuilding_Playground>()!.IsSeatable());
        if (isSold)
            return;

        PlayedFarm.Pass(0.1f);
        PlayedFarm.Do(slime.OnDragEnd);
        PlayedFarm.Pass(3);
        AssertFree(slime);
    }

    [Fact]
    public void APlayingSlimeHopsFromSeatToSeat()
    {
        var (slime, playground) = (_farm.AddSlime(), _farm.Build(EBuildingType.Playground, x: 0));
        PlayedFarm.Do(() => Assert.True(_farm.Logic.TryUsePlayground(slime.InstanceID, playground)));
        PlayedFarm.Pass(0.65f);
        foreach (var x in (float[])[-0.4f, 0, 0.4f, -0.4f])
        {
            Assert.Equal(x, slime.GetLocalPosition().X, 0.01f);
            PlayedFarm.Pass(0.8f);
        }
    }

    [Fact]
    public void AfterALoadABenchIsFreeAndAPlaygroundGoesOn()
    {
        var (sleeper, player) = (_farm.AddSlime(), _farm.AddSlime());
        var (bench, playground) = (_farm.Build(EBuildingType.LogBench), _farm.Build(EBuildingType.Playground, x: 0));
        PlayedFarm.Do(() => _farm.Logic.TryUseLogBench(sleeper.InstanceID, bench));
        PlayedFarm.Do(() => _farm.Logic.TryUsePlayground(player.InstanceID, playground));
        PlayedFarm.Pass(3);

        _farm.ComeBack();

        Assert.True(_farm.Find(EBuildingType.LogBench).Get<StagePropBuilding_LogBench>()!.IsSeatable());
        Assert.InRange(_farm.Find(EBuildingType.Playground).Get<StagePropBuilding_Playground>()!.RemainTime, 4, 7);
        PlayedFarm.Pass(1);
        AssertFree(_farm.Find(sleeper.InstanceID)!);
        Assert.True(_farm.Find(player.InstanceID)!.IsReserved);
    }

    static void AssertFree(StageActor_Slime slime) => Assert.Equal(
        (true, false, false, true),
        (slime.Perch == null, slime.IsReserved, slime.BehaviorAI.IsBehaviorLocked, slime.CommandRunner.Enabled));
}
