using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Presenter;

[Collection("Loop")]
public sealed class NpcNotiTests
{
    readonly GameStageUI_NpcNoti _guide = new PlayedFarm().Stage.UI.NpcNoti;

    [Fact]
    public void EveryWordingComesOnceBeforeOneComesAgain()
    {
        using var loop = FrameLoop.Enter();
        var round = Enumerable.Range(0, 11);
        Assert.Equal(round, round.Select(_ => _guide.NextNonRepeatingIndex("a", 11)).Order());
        Assert.Equal(round, round.Select(_ => _guide.NextNonRepeatingIndex("a", 11)).Order());
        Assert.Equal(0, _guide.NextNonRepeatingIndex("b", 1));
    }

    [Fact]
    public void SomeLinesKeepSilentForAWhile()
    {
        using var loop = FrameLoop.Enter();
        Assert.False(_guide.LeaveSlimeExist());
        PlayedFarm.Pass(3700);
        Assert.True(_guide.LeaveSlimeExist());
        Assert.False(_guide.LeaveSlimeExist());
    }
}
