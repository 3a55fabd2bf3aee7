/*
 * Runs commands directly on the single slime of a new farm, without its own plans getting in the
 * way. The constructor empties the plans, lets a second pass and clears the runner, in that order,
 * so that nothing new is planned after the clearing. The tests then cut a command short, move the
 * pointer, click, or take the house away, and check what becomes of the slime and its perch, lock
 * or hold.
 */
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Commands;

/// <summary>Commands that no plan of today gives, and the roof, which needs real houses.</summary>
[Collection("Loop")]
public sealed class RareCommandTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly StageActor_Slime _slime;

    public RareCommandTests()
    {
        _slime = _game.BeginFarm().Data.Actors.Slimes.Single();
        _slime.BehaviorAI.SetPlans([]);
        Player.Wait(1);
        _slime.CommandRunner.Clear();
    }

    Player Player => _game.Player;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADyingSlimeGoesEvenWhenItsMovementIsCutShort(bool isCutShort)
    {
        _slime.BehaviorAI.RunCommand(EBehaviorType.Suicide, 0, clearQueuedCommands: true);
        Player.Wait(0.2f);
        Assert.True(_slime.IsValid && _slime.BehaviorAI.IsBehaviorLocked);
        // The command is cleared here, yet the slime must still vanish; in the second case its
        // animation is replaced as well.
        _slime.CommandRunner.Clear();
        if (isCutShort)
            _slime.Animator.Play(AnimNamesHash.Idle);

        Assert.True(Player.WaitUntil(() => !_slime.IsValid));
    }

    [Fact]
    public void ASlimeFollowsThePointerUntilItLeavesTheYard()
    {
        var command = new FollowMouseCommand(_slime);
        Player.Point(Farms.ToScreen(new Vector2(-1, -0.6f)));
        _slime.CommandRunner.Enqueue(command);
        Player.Wait(14);
        // Only the sideways position is compared, with 0.25 to spare; the pointer's height of -0.6
        // is not.
        Assert.Equal(-1, _slime.GetLocalPosition().X, 0.25f);

        Player.Point(Farms.ToScreen(new Vector2(0, 2.5f)));
        Player.Wait(1);

        Assert.Equal((EStageCommandState.Failed, false), (command.State, _slime.BehaviorAI.IsBehaviorLocked));
    }

    [Fact]
    public void APatDoesNotThrowASleeperOffItsRoof()
    {
        _slime.SetLocalPosition(new Vector2(-1.5f, 0));
        _slime.CommandRunner.Enqueue(new SleepAtRoofCommand());
        Assert.True(Player.WaitUntil(() => _slime.FSMBehavior.Is(EBehaviorType.Sleep), 60));

        Player.Click(Hand.Find(_slime)!.Value);
        // Gives the pat time to take effect. The slime must still have its perch then, and give it
        // up only by the time the command is over.
        Player.Wait(3);
        Assert.NotNull(_slime.Perch);

        Assert.True(Player.WaitUntil(() => _slime.CommandRunner.IsIdle, 120));
        Assert.Equal((null, false, false), (_slime.Perch, _slime.IsReserved, _slime.BehaviorAI.IsBehaviorLocked));
        Assert.InRange(_slime.GetLocalPosition().Y, 0.8f, Yard.Terrace);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASleeperWhoseHouseIsTakenAwayWondersAndComesDown(bool isMoved)
    {
        _slime.SetLocalPosition(new Vector2(-1.5f, 0));
        _slime.CommandRunner.Enqueue(new SleepAtRoofCommand());
        Assert.True(Player.WaitUntil(() => _slime.FSMBehavior.Is(EBehaviorType.Sleep), 60));
        // Kept now, because the slime has no perch any more once the house is taken away.
        var house = _slime.Perch!;

        using (FrameLoop.Enter())
        {
            IMethod order = isMoved ? new BM_FacilityMoveInstance(house) : new BM_FacilityUninstallInstance(house);
            order.Invoke();
        }
        Player.Wait(0.5f);

        Assert.Equal("Emote/Question", _slime.EmojiController.Object.GetInChildren<SpriteRenderer>()?.Sprite?.Key);
        Assert.True(Player.WaitUntil(() => _slime.CommandRunner.IsIdle));
        Assert.Equal((null, EHold.None), (_slime.Perch, _slime.Hold));
    }

    public void Dispose() => _game.Dispose();
}
