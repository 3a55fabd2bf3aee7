/*
 * Plays out slime commands such as eating, dancing, carrying and talking, and a merge, and checks
 * how they end when left alone and when disturbed. A test adds slimes and food near Aside, starts
 * the work, and lets time run with Pass or PassUntil up to the moment it wants to disturb or
 * check. AddSlime sets the starting values and the manner of eating that the tests rely on.
 * AssertFree is the shared check for a slime that should be idle, unlocked and unreserved again.
 */
using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Commands;

[Collection("Loop")]
public sealed class SlimeBehaviorTests
{
    /// <summary>Away from the farm's first slime, which turns heads.</summary>
    const float Aside = 2.5f;

    readonly PlayedFarm _farm = new();

    public SlimeBehaviorTests()
    {
        using var loop = FrameLoop.Enter();
        _farm.Logic.GroundSizeUp(3); // or it would end right there
    }

    [Theory]
    [InlineData(EEatingPattern.Direct)]
    [InlineData(EEatingPattern.Observe)]
    [InlineData(EEatingPattern.CircleAndEat)]
    [InlineData(EEatingPattern.JoyfulDance)]
    [InlineData(EEatingPattern.SlowApproach)]
    [InlineData(EEatingPattern.CarryAndEat)]
    public void EveryMannerEndsWithAFullBelly(EEatingPattern manner)
    {
        var (slime, food) = (AddSlime(Aside, manner), _farm.AddFood(Aside + 0.8f));
        var fullness = slime.Status.Stats.Get(EStatusType.Fullness)!;

        var meal = PlayedFarm.Do(slime, new EatCommand());

        // The food has to be used up, and the fullness must have risen above the 50 that AddSlime
        // starts with.
        Assert.Equal((EStageCommandState.Success, false), (meal.State, food.IsValid));
        Assert.True(fullness.Current > 50);
        AssertFree(slime);
    }

    [Fact]
    public void WhoIsSatedLeavesTheRestAndIsContent()
    {
        var slime = AddSlime(Aside, EEatingPattern.Direct);
        // Starts at 97 instead of 50, so little room is left for the meal; it must still end as a
        // success.
        slime.Status.Stats.Get(EStatusType.Fullness)!.SetStatus(97);
        _farm.AddFood(Aside + 0.5f);
        Assert.Equal(EStageCommandState.Success, PlayedFarm.Do(slime, new EatCommand()).State);
    }

    [Fact]
    public void ACarrierWhoIsDisturbedPutsItsFoodDownForOthers()
    {
        var (slime, food) = (AddSlime(Aside, EEatingPattern.CarryAndEat), _farm.AddFood(Aside + 0.8f));
        slime.CommandRunner.Enqueue(new EatCommand());
        // Waits until the food is more than 0.1 above the slime, which shows that it has been
        // lifted and is being carried.
        PlayedFarm.PassUntil(() => food.GetWorldPosition().Y > slime.GetWorldPosition().Y + 0.1f);

        slime.CommandRunner.Clear();
        PlayedFarm.Pass(0.5f);

        Assert.Equal((0, false), (food.GetLocalPosition().Y, food.IsReserved));
        AssertFree(slime);
    }

    [Fact]
    public void ADanceBetweenTwoBitesDoesNotSpoilTheMeal()
    {
        var slime = AddSlime(Aside, EEatingPattern.Direct);
        _farm.AddFood(Aside + 0.5f);
        var meal = new EatCommand();
        slime.CommandRunner.Enqueue(meal);
        PlayedFarm.PassUntil(() => slime.FSMBehavior.Is(EBehaviorType.Eat));

        // The meal is parked, not cancelled: the eating has to stop for the dance, and the same
        // command object then has to go on to success.
        slime.CommandRunner.PauseAndExecuteEmergency(new PlayDanceCommand());
        PlayedFarm.Pass(0.5f);
        Assert.False(slime.FSMBehavior.Is(EBehaviorType.Eat));

        PlayedFarm.PassUntil(() => slime.CommandRunner.IsIdle);
        Assert.Equal(EStageCommandState.Success, meal.State);
    }

    [Fact]
    public void ADanceThatIsBrokenOffLeavesTheLockOfWhoBrokeIt()
    {
        var slime = AddSlime(Aside, EEatingPattern.Direct);
        slime.CommandRunner.Enqueue(new PlayDanceCommand());
        PlayedFarm.PassUntil(() => slime.FSMBehavior.Is(EBehaviorType.Play));

        // Taken while the dance is running, so that clearing the runner ends the dance with
        // another's lock in place.
        slime.BehaviorAI.LockBehavior("Petting");
        slime.CommandRunner.Clear();

        Assert.True(slime.BehaviorAI.IsBehaviorLocked);
    }

    [Fact]
    public void ACropComesIntoTheWindmill()
    {
        var (slime, food) = (AddSlime(Aside, EEatingPattern.Direct), _farm.AddFood(Aside + 1));

        Assert.Equal(EStageCommandState.Success, PlayedFarm.Do(slime, new CarryCropToWindmillCommand()).State);

        Assert.True(_farm.Stage.Data.Props.TryGetFirst(EBuildingType.Windmill, out var windmill));
        // One carrot in the windmill and no food prop left: the crop was moved, not copied.
        Assert.Equal((1, false), (windmill.Inventory.GetItemCount(EItemType.Food_Carrot), food.IsValid));
        AssertFree(slime);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABalloonRisesWithItsCropAndSinksWithoutIt(bool spoils)
    {
        var (slime, food) = (AddSlime(Aside, EEatingPattern.Direct), _farm.AddFood(Aside + 1));
        slime.Data.ObjectName = "Balloon";
        // The height is read from the renderer's own transform, relative to its parent, so it
        // tells the body's rise and not where the slime stands.
        var body = slime.Viewer.Renderer.Transform;
        slime.CommandRunner.Enqueue(new CarryCropToWindmillCommand());
        PlayedFarm.PassUntil(() => body.LocalPosition.Y > 0.15f);

        using (FrameLoop.Enter())
        {
            if (spoils)
                food.Despawn();
        }
        PlayedFarm.PassUntil(() => slime.CommandRunner.IsIdle);
        // Gives the body time to sink back after the command has ended.
        PlayedFarm.Pass(1.1f);

        Assert.Equal(0, body.LocalPosition.Y, 0.001f);
        AssertFree(slime);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATalkBindsBothUntilItEnds(bool isPartnerSold)
    {
        var (slime, partner) = (AddSlime(Aside, EEatingPattern.Direct), AddSlime(Aside + 1, EEatingPattern.Direct));
        var talk = new TalkWithCommand();
        slime.CommandRunner.Enqueue(talk);
        PlayedFarm.PassUntil(() => partner.FSMBehavior.Is(EBehaviorType.TalkWith));
        Assert.Equal((partner, slime, true), (slime.ReservedBy, partner.ReservedBy, partner.BehaviorAI.IsBehaviorLocked));

        if (isPartnerSold)
            partner.Despawn();
        PlayedFarm.PassUntil(() => slime.CommandRunner.IsIdle);

        // A partner that is gone makes the talk fail, but both sides must still be released, even
        // the despawned one.
        Assert.Equal(isPartnerSold ? EStageCommandState.Failed : EStageCommandState.Success, talk.State);
        AssertFree(slime);
        AssertFree(partner);
    }

    [Fact]
    public void ATalkThatEndsLeavesALiftedPartnerToTheHand()
    {
        var (slime, partner) = (AddSlime(Aside, EEatingPattern.Direct), AddSlime(Aside + 1, EEatingPattern.Direct));
        slime.CommandRunner.Enqueue(new TalkWithCommand());
        PlayedFarm.PassUntil(() => partner.FSMBehavior.Is(EBehaviorType.TalkWith));

        // The lift comes before Clear, so the end of the talk meets a partner that is already in
        // the hand.
        partner.OnDragDirection(Vector2.UnitX, distance: 500);
        slime.CommandRunner.Clear();

        Assert.True(partner.BehaviorAI.IsBehaviorLocked); // or the next talker would take it over, and it would never move again
        AssertFree(slime);
    }

    [Fact]
    public void NobodyGoesOnTalkingInTheHand()
    {
        var (slime, partner) = (AddSlime(Aside, EEatingPattern.Direct), AddSlime(Aside + 1, EEatingPattern.Direct));
        var talk = new TalkWithCommand();
        slime.CommandRunner.Enqueue(talk);
        PlayedFarm.PassUntil(() => partner.FSMBehavior.Is(EBehaviorType.TalkWith));

        partner.OnDragDirection(Vector2.UnitX, distance: 500);
        // The test does not clear the runner here: within half a second the talk has to fail
        // because of the lift and the partner has to stop talking, while its lock stays.
        PlayedFarm.Pass(0.5f);

        Assert.Equal((EStageCommandState.Failed, false), (talk.State, partner.FSMBehavior.Is(EBehaviorType.TalkWith)));
        Assert.True(partner.BehaviorAI.IsBehaviorLocked);
    }

    [Fact]
    public void ADanceInBetweenLeavesTheSickToThemselves()
    {
        var (slime, dance) = (AddSlime(Aside, EEatingPattern.Direct), new PlayDanceCommand());
        slime.CommandRunner.Enqueue(new RecoveryCommand());
        PlayedFarm.Pass(0.5f);

        slime.CommandRunner.PauseAndExecuteEmergency(dance);
        // Waits for the dance itself, because the runner is not idle when it ends: the recovery
        // behind it goes on.
        PlayedFarm.PassUntil(() => dance.State == EStageCommandState.Success);

        // Would fail if the dance, on ending, removed the lock that the recovery still holds.
        Assert.True(slime.BehaviorAI.IsBehaviorLocked);
        PlayedFarm.PassUntil(() => slime.CommandRunner.IsIdle);
        AssertFree(slime);
    }

    /// <summary>Without food the meal fails, and the wait that it had pushed aside goes on.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASlimeThatIsCalledToAMealIsLeftAloneUntilItIsOver(bool hasFood)
    {
        var (slime, rascal) = (AddSlime(Aside, EEatingPattern.Direct), AddSlime(Aside - 0.5f, EEatingPattern.Direct));
        if (hasFood)
            _farm.AddFood(Aside + 0.8f);
        // Far longer than the test needs, so the slime is still waiting when the meal is called.
        slime.CommandRunner.Enqueue(new WaitCommand(1000));
        PlayedFarm.Pass(0.5f);
        var meal = new EatCommand();

        using (FrameLoop.Enter())
        {
            // No time is passed between the two calls, so the rascal tries its surprise right
            // after the meal has been given.
            _farm.Logic.TryToSlimeInjectingCommand(slime.GetLocalPosition(), [], meal, 0.1f);
            slime.Interaction.TrySurprise(rascal);
        }

        // Compares by the order of the enum: success and the values after it count as ended, so a
        // failed meal stops the waiting too.
        PlayedFarm.PassUntil(() => meal.State >= EStageCommandState.Success);
        Assert.Equal((hasFood, false), (meal.State == EStageCommandState.Success, slime.IsReserved));
    }

    [Fact]
    public void NothingTalksASlimeOutOfAMerge()
    {
        var (left, right) = (AddSlime(Aside, EEatingPattern.Direct), AddSlime(Aside + 1, EEatingPattern.Direct));
        var machine = AddBuilding(EBuildingType.SlimeMerge, Aside);
        var merges = _farm.Stage.Data.Contents.Context.SlimeMergeController;
        var merge = merges.GetOrAddInstanceData(machine.InstanceID)!;

        merges.StartMerge(left, right, machine.InstanceID, "", ERarity.Rare);
        PlayedFarm.Pass(0.5f);
        // Clearing one partner's commands on the way must not stop the merge, which still has to
        // pass through both states below and use up both slimes.
        right.CommandRunner.Clear();

        PlayedFarm.PassUntil(() => merge.State == Data_BuildingSlimeMerge.ESlimeMergeState.InMergeProgress);
        PlayedFarm.PassUntil(() => merge.State == Data_BuildingSlimeMerge.ESlimeMergeState.MergeCompleted);
        Assert.False(left.IsValid || right.IsValid);
    }

    /// <summary>
    /// Creates the building from a record made for the test. PlayedFarm.Finish waits for the first
    /// building to appear, so the caller can use it at once.
    /// </summary>
    StagePropBuilding AddBuilding(EBuildingType kind, float x)
    {
        using var loop = FrameLoop.Enter();
        var record = new BuildingData { guid = "new", title = $"{kind}", eBuildingType = kind };
        var roots = _farm.Stage.Presenter.Creator.Create(record, 1, new Vector2(x, 0));
        return PlayedFarm.Finish(roots.WaitForFirst<StagePropBuilding>(default))!;
    }

    static void AssertFree(StageActor_Slime slime) => Assert.Equal(
        (false, false, true), (slime.IsReserved, slime.BehaviorAI.IsBehaviorLocked, slime.FSMBehavior.Is(EBehaviorType.Idle)));

    /// <summary>It can walk, but has nothing in mind.</summary>
    StageActor_Slime AddSlime(float x, EEatingPattern manner)
    {
        // The single favourite pattern fixes the manner of eating. GrowUpRemains starts at a
        // million, which keeps growing up out of the tests, and fullness starts at 50, from where
        // the meals are measured.
        var kind = new SlimeData
        {
            guid = "eater", title = "Eater", FavoriteEattingPatterns = [manner], BehaviorSpeed = { [EBehaviorType.Move] = 1 },
            InitialStat =
            {
                [EStatusType.Fullness] = 50, [EStatusType.Energy] = 80, [EStatusType.Intelligence] = 1,
                [EStatusType.Level] = 1, [EStatusType.GrowUpRemains] = 1e6f,
            },
        };
        var slime = _farm.AddSlime(kind, x);
        slime.BehaviorAI.StartAI();
        return slime;
    }
}
