/*
 * Sends groups of slimes on company outings in a whole game and checks that they are set free
 * again, whether the outing succeeds, fails or is called off. Apart from the test of a common
 * slime, each test starts an Outing, lets it run to a numbered stage or for a span of time, and
 * then interferes or watches it go on. The constructor provides gems, wider ground, a bench and
 * food in the restaurant. AssertAllFree is the shared check for anything left behind.
 */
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
    public void EveryOutingKeepsItsMembersToTheEndAndLeavesThemFree(EActionType action)
    {
        var outing = new Outing(Player, action);
        Assert.True(outing.WaitFor<Company_7_ActingCommand>());
        // Taken while the company still exists. At the end its controller holds no data any more,
        // but these actors can still be checked.
        var members = _farm.Data.Actors.GetAll(outing.Command.Company!.MemberIds);
        Assert.InRange(members.Count, 5, 6);

        Assert.True(outing.WaitFor<Company_8_FinishedCommand>());
        // The first member is left out of this check; the others must still be locked and reserved
        // by the leader in the last stage.
        Assert.All(members.Skip(1), member => Assert.True(member.BehaviorAI.IsBehaviorLocked && member.ReservedBy == outing.Leader));
        Player.WaitUntil(() => members.TrueForAll(static member => member.CommandRunner.IsIdle), 60);

        Assert.Equal(EStageCommandState.Success, outing.Command.State);
        AssertAllFree();
    }

    [Theory]
    [InlineData(EActionType.PretendToLineUp)]
    [InlineData(EActionType.DropOwnGemsAtFarmHouse)]
    public void NobodyHidesAnybodyInARowEvenBesideTheFence(EActionType action)
    {
        var outing = new Outing(Player, action);
        outing.WaitFor<Company_6_WaitingActionCommand>();
        var company = outing.Command.Company!;
        // Changed in the waiting stage, so that the acting stage starts with the fence as its
        // target and lasts 20 seconds. The 19 seconds below then end while the row still stands.
        company.CachedTargetObject = Farms.Find("Fence");
        company.ActingOption.ActingTime = 20;
        outing.WaitFor<Company_7_ActingCommand>();

        Player.Wait(19);

        // Sorted, so that the difference between neighbours is not negative: slimes at -0.5, 0 and
        // 0.5 give two gaps of 0.5, inside the range.
        var row = _farm.Data.Actors.GetAll(company.MemberIds).Select(static member => member.GetLocalPosition().X).Order().ToArray();
        Assert.All(row.Zip(row.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, 0.3f, 0.65f));
    }

    [Fact]
    public void TheGemsThatACompanyBringsLieBeforeTheHouse()
    {
        var outing = new Outing(Player, EActionType.DropOwnGemsAtFarmHouse, friends: 1);
        outing.WaitFor<Company_7_ActingCommand>();
        // Read before the finished stage, by which the gems lie on the ground. The sum may be
        // larger, as other piles near the house count too.
        var carried = outing.Leader.Inventory.GetItemCount(EItemType.Gem);

        outing.WaitFor<Company_8_FinishedCommand>();

        var piles = _farm.Data.Props.GetPropsOfType<StagePropETC_Gem>().Where(gem => Math.Abs(gem.GetLocalPosition().X) < 1.5f);
        Assert.True(piles.Sum(gem => gem.GemCount) >= carried);
        Assert.False(outing.Leader.IsGemMax());
    }

    /// <summary>
    /// The spans call the outing off at different points of its course. The check for Running makes
    /// sure that it had not ended by itself before.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    [InlineData(14)]
    [InlineData(30)]
    [InlineData(42)]
    public void AnOutingThatIsCalledOffHoldsNobodyAndNothing(float seconds)
    {
        var outing = new Outing(Player, EActionType.UseRestaurant);
        Player.Wait(seconds);
        Assert.Equal(EStageCommandState.Running, outing.Command.State);

        outing.Leader.CommandRunner.Clear();
        Player.Wait(2); // a dish may be in the air

        AssertAllFree();
    }

    [Fact]
    public void AMemberThatNeverArrivesEndsTheMarch()
    {
        var outing = new Outing(Player, EActionType.EdgeWatching);
        outing.WaitFor<Company_5_MovingToTargetCommand>();
        // The runner is stopped first, so that no command sets the slime moving again after it is
        // halted and put elsewhere.
        outing.Slimes[1].CommandRunner.SetActive(false);
        outing.Slimes[1].NavAgent.StopForce();
        outing.Slimes[1].SetLocalPosition(Vector2.Zero);

        Player.Wait(60);

        Assert.Equal(EStageCommandState.Failed, outing.Command.State);
        AssertAllFree();
    }

    [Fact]
    public void NightThatFallsOnDancersDoesNotPutOffWhatTheyWereDoing()
    {
        var outing = new Outing(Player, EActionType.PretendToLineUp);
        outing.WaitFor<Company_7_ActingCommand>();
        var clock = _farm.Data.Player.Context.InGameTime;
        // Parks what each slime was doing. After three seconds of night, only a dance may still
        // hold a slime in emergency mode.
        foreach (var slime in outing.Slimes)
            slime.CommandRunner.PauseAndExecuteEmergency(new IntervalCommand(1));

        clock.DayProgress01 = clock.GetNightStart01();
        Player.Wait(3);

        Assert.DoesNotContain(outing.Slimes, static slime =>
            slime.CommandRunner is { IsEmergencyMode: true, CurrentCommand: not PlayDanceCommand });
    }

    [Fact]
    public void ACommonSlimeLeadsNobody()
    {
        var (slime, command) = (_farm.Data.Actors.Slimes.Single(), new CompanyCommand());
        slime.CommandRunner.Clear();
        slime.CommandRunner.Enqueue(command);
        Player.Wait(0.3f);

        Assert.Equal((EStageCommandState.Failed, null), (command.State, command.Company));
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// No outing data, reservations, pennants or player errors may remain, and a slime may be
    /// locked only while it dances.
    /// </summary>
    void AssertAllFree()
    {
        Assert.Empty(_farm.Data.Contents.Context.SlimeCompanyController.DataInstanceDic);
        Assert.All(_farm.Data.Actors.Slimes, slime =>
        {
            Assert.Equal((false, null), (slime.IsReserved, slime.Object.GetInChildren<CompanyPennant>()));
            Assert.True(!slime.BehaviorAI.IsBehaviorLocked || slime.CommandRunner.CurrentCommand is PlayDanceCommand); // for a new level
        });
        Assert.DoesNotContain(_farm.Data.Props.GetPropsOfType<StagePropFood>(), food => food.IsReserved);
        Assert.Empty(Player.Errors);
    }
}
