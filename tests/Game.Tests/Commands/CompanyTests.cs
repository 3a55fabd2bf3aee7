using SlimeFarm.Playtest;
using static SlimeFarm.Data_ContentSlimeCompany;

namespace SlimeFarm.Game.Tests.Commands;

[Collection("Loop")]
public sealed class CompanyTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly GameStage _farm;

    public CompanyTests()
    {
        _farm = _game.BeginFarm();
        Farms.AddGems(5000);
        _farm.Logic.GroundSizeUp(3);
        Farms.Buy(Player, "LogBench", -2.6f);
        Farms.Find("Restaurant").Inventory.AddItem(EItemType.Food_Salad, 10);
    }

    Player Player => _game.Player;

    [Theory]
    [InlineData(EActionType.LookAround)]
    [InlineData(EActionType.SleepWithSameSlime)]
    [InlineData(EActionType.EdgeWatching)]
    [InlineData(EActionType.PlayDance)]
    [InlineData(EActionType.PretendToLineUp)]
    [InlineData(EActionType.DropOwnGemsAtFarmHouse)]
    [InlineData(EActionType.OutskirtPatrol)]
    [InlineData(EActionType.UseRestaurant)]
    public void Every_outing_keeps_its_members_to_the_end_and_leaves_them_free(EActionType action)
    {
        var outing = new Outing(Player, action);
        Assert.True(outing.WaitFor<Company_7_ActingCommand>());
        var members = _farm.Data.Actors.GetAll(outing.Command.Company!.MemberIds);
        Assert.InRange(members.Count, 5, 6);

        Assert.True(outing.WaitFor<Company_8_FinishedCommand>());
        Player.WaitUntil(() => members.Skip(1).All(static m => m.BehaviorAI.IsBehaviorLocked), 0.2f); // a level's dance may just have ended
        Assert.All(members.Skip(1), member => Assert.True(member.BehaviorAI.IsBehaviorLocked && member.ReservedBy == outing.Leader));
        Player.Wait(15);

        Assert.Equal(EStageCommandState.Success, outing.Command.State);
        AssertAllFree();
    }

    [Fact]
    public void The_gems_that_a_company_brings_lie_before_the_house()
    {
        var outing = new Outing(Player, EActionType.DropOwnGemsAtFarmHouse, friends: 1);
        outing.WaitFor<Company_7_ActingCommand>();
        var carried = outing.Leader.Inventory.GetItemCount(EItemType.Gem);

        outing.WaitFor<Company_8_FinishedCommand>();

        var piles = _farm.Data.Props.GetPropsOfType<StagePropETC_Gem>().Where(gem => Math.Abs(gem.GetLocalPosition().X) < 1.5f);
        Assert.True(piles.Sum(gem => gem.GemCount) >= carried);
        Assert.False(outing.Leader.IsGemMax());
    }

    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    [InlineData(14)]
    [InlineData(30)]
    [InlineData(42)]
    public void An_outing_that_is_called_off_holds_nobody_and_nothing(float seconds)
    {
        var outing = new Outing(Player, EActionType.UseRestaurant);
        Player.Wait(seconds);
        Assert.Equal(EStageCommandState.Running, outing.Command.State);

        outing.Leader.CommandRunner.Clear();
        Player.Step();

        AssertAllFree();
    }

    [Fact]
    public void A_member_that_never_arrives_ends_the_march()
    {
        var outing = new Outing(Player, EActionType.EdgeWatching);
        outing.WaitFor<Company_5_MovingToTargetCommand>();
        outing.Slimes[1].CommandRunner.SetActive(false);
        outing.Slimes[1].NavAgent.StopForce();
        outing.Slimes[1].SetLocalPosition(Vector2.Zero);

        Player.Wait(60);

        Assert.Equal(EStageCommandState.Failed, outing.Command.State);
        AssertAllFree();
    }

    [Fact]
    public void A_common_slime_leads_nobody()
    {
        var (slime, command) = (_farm.Data.Actors.GetActorsOfType<StageActor_Slime>().Single(), new CompanyCommand());
        slime.CommandRunner.Clear();
        slime.CommandRunner.Enqueue(command);
        Player.Wait(0.3f);

        Assert.Equal((EStageCommandState.Failed, null), (command.State, command.Company));
    }

    public void Dispose() => _game.Dispose();

    void AssertAllFree()
    {
        Assert.Empty(_farm.Data.Contents.Context.SlimeCompanyController.DataInstanceDic);
        Assert.All(_farm.Data.Actors.GetActorsOfType<StageActor_Slime>(), slime =>
        {
            Assert.Equal((false, null), (slime.IsReserved, slime.Object.GetInChildren<CompanyPennant>()));
            Assert.True(!slime.BehaviorAI.IsBehaviorLocked || slime.CommandRunner.CurrentCommand is PlayDanceCommand); // for a new level
        });
        Assert.DoesNotContain(_farm.Data.Props.GetPropsOfType<StagePropFood>(), food => food.ReservedBy is StageActor_Slime);
        Assert.Empty(Player.Errors);
    }
}
