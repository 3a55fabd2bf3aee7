/*
 * Plays the chores of the dogs and the cleaning robot on a small farm and checks that no food, gem
 * or reservation gets lost, even when a chore is broken off. Call hires a helper, Build, LayOut
 * and Make set the scene, and PlayedFarm either runs a command to its end or lets time pass until
 * a chosen moment. Many tests stop a chore halfway at such a moment, disturb it and then count
 * what is left. Foods, Helpers and Windmill look at the farm anew on each use, so they show its
 * present state.
 */
using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Actors;

[Collection("Loop")]
public sealed class HelperTests
{
    readonly PlayedFarm _farm = new();

    /// <summary>
    /// The commands come as functions so that each case makes a fresh one inside its test, when the
    /// farm already stands.
    /// </summary>
    public static TheoryData<Func<FetchFoodCommand>, EBuildingType> Errands => new()
    {
        { static () => new Happy_CollectFieldCropsCommand(), EBuildingType.FarmField },
        { static () => new Happy_CollectMarketGoodsCommand(), EBuildingType.CropsStand },
        { static () => new Happy_CollectGreenhouseCropsCommand(), EBuildingType.GreenHouse },
    };

    GameItemInventory Windmill => _farm.Find(EBuildingType.Windmill).Inventory;

    [Theory]
    [MemberData(nameof(Errands))]
    public void ADogBringsAsMuchAsItCanCarry(Func<FetchFoodCommand> errand, EBuildingType from)
    {
        var (dog, source) = (Call("Happy"), Build(from, 1.5f));
        // A greenhouse keeps its crops inside, whereas those of a field or a stand lie on the
        // ground beside it.
        if (from == EBuildingType.GreenHouse)
            source.Inventory.AddItem(EItemType.Food_Carrot, 12);
        else
            LayOut(12, 1.9f);

        Assert.Equal(EStageCommandState.Success, PlayedFarm.Do(dog, errand()).State);
        PlayedFarm.Pass(0.5f);

        Assert.Equal(10, Windmill.GetItemCount(EItemType.Food_Carrot));
        // The dog carries 10 of the 12. The other two lie on the ground or are still in the
        // greenhouse, so both places are counted.
        Assert.Equal(2, Foods.Length + source.Inventory.GetItemCount(EItemType.Food_Carrot));
    }

    [Fact]
    public void ADogAlsoFetchesWhatLiesDownOnTheLawnBesideAField()
    {
        var (dog, field) = (Call("Happy"), Build(EBuildingType.FarmField, 1.5f));
        var reach = dog.GetInteractRange() + 1;
        // The food lies 0.05 inside the left end of the dog's reach and lower down on the lawn, so
        // a search along the field's own line would miss it.
        _farm.AddFood(0).SetLocalPosition(new Vector2(field.GetLocalPosition().X - reach + 0.05f, -0.7f));

        Assert.Equal(EStageCommandState.Success, PlayedFarm.Do(dog, new Happy_CollectFieldCropsCommand()).State);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADogThatIsDisturbedOrLeavesDropsWhatItCarries(bool leaves)
    {
        var dog = Call("Happy");
        Build(EBuildingType.FarmField, 1.5f);
        LayOut(3, 1.5f);
        dog.CommandRunner.Enqueue(new Happy_CollectFieldCropsCommand());
        // Reserving comes before picking up. The half second after it lets the dog get on with the
        // work before it is disturbed.
        PlayedFarm.PassUntil(() => Foods.All(food => food.ReservedBy == dog));
        PlayedFarm.Pass(0.5f);

        if (leaves)
            dog.AddLife(-(int)dog.RemainLifeTime - 1);
        else
            dog.CommandRunner.Clear();
        PlayedFarm.Pass(leaves ? 2 : 0.5f);

        Assert.Equal(leaves, !dog.IsValid);
        // Dropped food must be back on the ground, free for others and still there.
        Assert.All(Foods, static food => Assert.Equal((0, false, true), (food.GetLocalPosition().Y, food.IsReserved, food.IsValid)));
        Assert.Equal(3, Foods.Length);
    }

    [Fact]
    public void TheStarvingAreServedOutOfTheStore()
    {
        var (dog, slime) = (Call("Happy"), _farm.AddSlime(x: 1.5f));
        Windmill.AddItem(EItemType.Food_Carrot, 1);
        // The slime is not starving yet, so the dog finds nobody to serve.
        Assert.Equal(EStageCommandState.Failed, PlayedFarm.Do(dog, new Happy_ServeFoodCropsCommand()).State);

        slime.Status.Stats.Get(EStatusType.Fullness)!.SetStatus(0);
        slime.SetLocalPosition(new Vector2(1.5f, -1));
        // The slime would sleep for 1000 seconds, so if it is awake at the end, the serving woke
        // it.
        slime.CommandRunner.Enqueue(new SleepCommandForDuration(1000));
        Assert.Equal(EStageCommandState.Success, PlayedFarm.Do(dog, new Happy_ServeFoodCropsCommand()).State);
        PlayedFarm.Pass(1);

        var food = Assert.Single(Foods);
        Assert.False(slime.IsAsleep());
        Assert.Equal(Vector2.One, food.Transform.LocalScale);
        // The food is put down within 0.4 of the slime at 1.5, not fed to it directly.
        Assert.InRange(food.GetLocalPosition().X, 1.1f, 1.9f);
        Assert.Equal((0, false, false), (Windmill.GetItemCount(EItemType.Food_Carrot), food.IsReserved, slime.IsReserved));
    }

    [Fact]
    public void ADogTurnsBackFromAStoreThatOthersHaveEmptied()
    {
        var (dog, slime, chore) = (Call("Happy"), _farm.AddSlime(x: 1.5f), new Happy_ServeFoodCropsCommand());
        // Two units away from the windmill, the dog has to walk first, which leaves time to empty
        // the store.
        dog.SetLocalPosition(_farm.Find(EBuildingType.Windmill).GetLocalPosition().OffsetX(2));
        Windmill.AddItem(EItemType.Food_Carrot, 1);
        slime.Status.Stats.Get(EStatusType.Fullness)!.SetStatus(0);
        dog.CommandRunner.Enqueue(chore);
        PlayedFarm.PassUntil(() => slime.IsReserved && dog.NavAgent.IsMoving);

        Windmill.ConsumeItem(EItemType.Food_Carrot, 1);
        PlayedFarm.Pass(0.3f);

        // Giving up must also release the slime, or no other helper could serve it.
        Assert.Equal((EStageCommandState.Failed, false), (chore.State, slime.IsReserved));
    }

    [Fact]
    public void ALoadIsNotLostInAWindmillThatHasGoneMeanwhile()
    {
        var dog = Call("Happy");
        Build(EBuildingType.FarmField, 1.5f);
        LayOut(5, 1.5f);
        // The stock is held in a variable because the Windmill property looks for the building,
        // which is gone after the despawn.
        var (windmill, stock) = (_farm.Find(EBuildingType.Windmill), Windmill);
        dog.CommandRunner.Enqueue(new Happy_CollectFieldCropsCommand());
        PlayedFarm.PassUntil(() => !stock.IsEmpty);
        // Waiting stops once the first food is stored, so with one carrot delivered, four are
        // still on their way.
        var left = 5 - stock.GetItemCount(EItemType.Food_Carrot);

        using (FrameLoop.Enter())
            windmill.Despawn();
        PlayedFarm.Pass(2);

        // The first count wants each remaining food to be free; the second shows that there is no
        // other, reserved or broken.
        Assert.Equal(left, Foods.Count(static food => food is { IsValid: true, IsReserved: false }));
        Assert.Equal(left, Foods.Length);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheRobotSweepsEverythingAndHandsTheGemsOver(bool isGuest)
    {
        var robot = Call("RobotCleaner");
        if (!isGuest)
            Build(EBuildingType.RobotCleaner, -1.5f);
        Make("dust", 3, 1);
        var gems = _farm.Player.Inventory.GetItemCount(EItemType.Gem);
        Make("gem", 3, 0.5f);

        PlayedFarm.Do(robot, new RobotCleaner_CleanFarmCommand());
        PlayedFarm.Do(robot, new RobotCleaner_TakeGemCommand());

        Assert.Empty(_farm.Stage.Data.Props.GetPropsOfType<StagePropETC_Dust>());
        Assert.Empty(_farm.GemPiles());
        // Only the three gems made here may be added. The purse was counted before they existed.
        Assert.Equal(gems + 3, _farm.Player.Inventory.GetItemCount(EItemType.Gem));
    }

    [Fact]
    public void AHouseMakesNobodyAndKeepsNobody()
    {
        Build(EBuildingType.HappyHouse, 1.5f);
        PlayedFarm.Pass(5);
        Assert.Empty(Helpers);

        // The life of 30 seconds outlasts the next 20, but not the 15 after them.
        Call("Happy", seconds: 30);
        _farm.ComeBack();
        PlayedFarm.Pass(20);
        Assert.Equal(["Buddy", "Happy"], Helpers.Select(static helper => helper.Data.title).Order());
        PlayedFarm.Pass(15);
        Assert.Empty(Helpers);
    }

    [Fact]
    public void AnEmptyGreenhouseIsPassedBy()
    {
        var dog = Call("Happy");
        Build(EBuildingType.GreenHouse, 0.5f);
        var full = Build(EBuildingType.GreenHouse, -1.5f);
        full.Inventory.AddItem(EItemType.Food_Carrot, 1);

        PlayedFarm.Do(dog, new Happy_CollectGreenhouseCropsCommand());

        Assert.False(full.Inventory.HasAnyFood());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void FoodThatWasJustTakenOutIsFreeWhenTheChoreEnds(int framesLater)
    {
        var (dog, greenhouse) = (Call("Happy"), Build(EBuildingType.GreenHouse, 0));
        greenhouse.Inventory.AddItem(EItemType.Food_Carrot, 4);
        var chore = new Happy_CollectGreenhouseCropsCommand();
        // The chore is run by hand instead of by the dog's runner, so that the test can stop right
        // when the greenhouse is empty. The limit keeps a stuck chore from looping forever.
        for (var i = 0; i < 1000 && greenhouse.Inventory.HasAnyFood(); i++)
        {
            PlayedFarm.Pass(0.1f);
            using (FrameLoop.Enter())
                chore.Execute(dog, 0.1f);
        }
        // Cancelling is tried both at once and 0.1 seconds later, since food just taken out may
        // not have settled with the dog yet.
        if (framesLater > 0)
            PlayedFarm.Pass(0.1f);

        using (FrameLoop.Enter())
            chore.Cancel();
        PlayedFarm.Pass(0.5f);

        Assert.Equal([false, false, false, false], Foods.Select(static food => food.IsReserved));
    }

    [Fact]
    public void WhoIsInvitedAgainStaysLonger()
    {
        for (var i = 0; i < 2; i++)
        {
            using (FrameLoop.Enter())
                _farm.Logic.CreateHappy(1).Forget("Inviting the dog");
            PlayedFarm.Pass(1);
        }
        // Each invitation with 1 is worth about 600 seconds and the second adds to the first:
        // 1200, less the little time that has passed.
        Assert.InRange(Assert.Single(Helpers).RemainLifeTime, 1190, 1201);
    }

    [Fact]
    public void ADogThatWasPettedOftenTakesANap()
    {
        var dog = (StageActor_NpcHappy)Call("Happy");
        dog.AddLife(1000);
        for (var pats = 0; !dog.BehaviorAI.IsBehaviorLocked; pats++)
        {
            // Stops the test if petting never leads to a nap.
            Assert.True(pats < 1000);
            dog.OnMouseLeftDown();
        }
        PlayedFarm.Pass(1);

        // One more pat must not wake the dog.
        dog.OnMouseLeftDown();
        Assert.True(dog.FSMBehavior.Is(EBehaviorType.Sleep));

        PlayedFarm.PassUntil(() => !dog.BehaviorAI.IsBehaviorLocked);
    }

    StagePropFood[] Foods => [.. _farm.Stage.Data.Props.GetPropsOfType<StagePropFood>()];

    StageActor_Helper[] Helpers => [.. _farm.Stage.Data.Actors.GetActorsOfType<StageActor_Helper>()];

    /// <summary>
    /// Any name but "Happy" calls the robot. The helper is hired with 0 and then given its time
    /// through AddLife. The first helper found is returned, so call this only while no other is on
    /// the farm.
    /// </summary>
    StageActor_Helper Call(string name, int seconds = 10000)
    {
        using (FrameLoop.Enter())
            (name == "Happy" ? _farm.Logic.CreateHappy(0) : _farm.Logic.CreateRobotCleaner(0)).Forget("Hiring");
        PlayedFarm.PassUntil(() => Helpers.Length > 0);
        Helpers[0].AddLife(seconds);
        return Helpers[0];
    }

    StagePropBuilding Build(EBuildingType kind, float x)
    {
        // A kind without a record at level 1 gets a bare one, so it can be built all the same.
        var record = Services.Get<MasterData>().PropData.TryGetBuildingData(kind, 1, out var known)
            ? known
            : new BuildingData { guid = $"{kind}", title = $"{kind}", eBuildingType = kind };
        return PlayedFarm.Finish(
            () => _farm.Stage.Presenter.Creator.Create(record, 1, new Vector2(x, 0)).WaitForFirst<StagePropBuilding>(default))!;
    }

    void LayOut(int count, float x)
    {
        for (var i = 0; i < count; i++)
            _farm.AddFood(x);
    }

    void Make(string thing, int count, float x)
    {
        // An unknown guid fails here, before an empty record reaches the creator.
        Assert.True(Services.Get<MasterData>().TryGetDataByGuid<EtcData>(thing, out var data));
        PlayedFarm.Finish(() => _farm.Stage.Presenter.Creator.Create(data, count, new Vector2(x, 0)).WaitForFirst<StagePropETC>(default));
    }
}
