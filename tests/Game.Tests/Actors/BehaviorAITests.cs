/*
 * Checks how an actor's mind picks plans, rests between them, obeys locks and survives a save.
 * Each test gives a bare actor its own plan list and moves time by hand: ActorYard.Live runs a
 * second of body steps and then one decision, while Walk lets commands run without any decision.
 * The result is read from CurrentPlan, the lock or the actor's status.
 */
namespace SlimeFarm.Game.Tests.Actors;

[Collection("Loop")]
public sealed class BehaviorAITests
{
    readonly ActorYard _yard = new();

    [Fact]
    public void TheFirstPlanThatFitsIsChosenAndThenRests()
    {
        // The first three plans can never run: one has a negative probability, one needs Fullness
        // below 0, and one asks for a behavior that nobody carries out. That leaves the last two,
        // in list order.
        var actor = Create(
            new AIPlan { title = "Never", ActionProbability = -1, targetEBehavior = EBehaviorType.Idle },
            new AIPlan { title = "NotHungry", targetEBehavior = EBehaviorType.Idle, conditionList = [Below(EStatusType.Fullness, 0)] },
            new AIPlan { title = "Nobody can", targetEBehavior = EBehaviorType.Question },
            new AIPlan { title = "Rarely", targetEBehavior = EBehaviorType.Idle, coolTime = 5 },
            new AIPlan { title = "Often", targetEBehavior = EBehaviorType.Idle });
        // A cool time also counts from the start, so "Rarely" is not ready after 4 seconds. By 6
        // its 5 seconds have passed and it goes before "Often", then it rests again.
        ActorYard.Live(actor, 4);
        Assert.Equal("Often", actor.BehaviorAI.CurrentPlan!.plan.title);

        ActorYard.Live(actor, 2);
        Assert.Equal("Rarely", actor.BehaviorAI.CurrentPlan!.plan.title);

        ActorYard.Live(actor, 2);
        Assert.Equal("Often", actor.BehaviorAI.CurrentPlan!.plan.title);
    }

    [Fact]
    public void ALockedOrStoppedMindDecidesNothing()
    {
        var actor = Create(new AIPlan { targetEBehavior = EBehaviorType.Idle });

        actor.BehaviorAI.StopAI();
        ActorYard.Live(actor, 2);
        actor.BehaviorAI.StartAI();
        actor.BehaviorAI.LockBehavior("Show");
        ActorYard.Live(actor, 2);
        Assert.Null(actor.BehaviorAI.CurrentPlan);

        actor.BehaviorAI.UnlockBehavior();
        ActorYard.Live(actor);
        Assert.NotNull(actor.BehaviorAI.CurrentPlan);
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData("Petting", true)]
    public void ABrokenPlanGivesItsOwnLockBackAndNoOther(string? otherLock, bool staysLocked)
    {
        var actor = Create(new AIPlan { name = "Work", targetEBehavior = EBehaviorType.Idle, LockOtherAction = true });
        ActorYard.Live(actor);
        // The plan is only chosen in Live; these steps let its command begin and take the lock.
        ActorYard.Walk(actor, 0.2f);
        Assert.True(actor.BehaviorAI.IsBehaviorLocked);
        if (otherLock != null)
            actor.BehaviorAI.LockBehavior(otherLock);

        // Clearing breaks the plan off. It may release only a lock it still holds, so "Petting"
        // has to outlast it.
        actor.CommandRunner.Clear();

        Assert.Equal(staysLocked, actor.BehaviorAI.IsBehaviorLocked);
    }

    [Fact]
    public void APlanMovesMoodsAndStatsWhileItsCommandsRun()
    {
        var actor = Create(new AIPlan
        {
            targetEBehavior = EBehaviorType.Idle,
            MoodChangesOnBegin = [new MoodChange(EMoodType.Excited, 0.1f)],
            StatChangesOnSuccess = [new StatChange(EStatusType.EXP, 3)],
        });
        ActorYard.Live(actor);

        // Changes apply once per command, not once per plan: 2 × 0.1 excitement and 2 × 3 EXP.
        // Walk is used so that no second plan is chosen meanwhile.
        ActorYard.Walk(actor, 2.5f); // it stands and then idles: two commands

        Assert.Equal(0.2f, actor.Status.Mood.Get(EMoodType.Excited), 0.001f);
        Assert.Equal(6, actor.Status.Stats.Get(EStatusType.EXP)!.Current);
    }

    [Fact]
    public void ATemperAndASaveKeepWhenAPlanWasLastFollowed()
    {
        var plan = new AIPlan { title = "Nap", planName = "Nap", targetEBehavior = EBehaviorType.Idle, coolTime = 100 };
        var actor = Create(plan);
        ActorYard.Live(actor, 101);
        var saved = new StageActorRestoreData();
        actor.GetDataForRestore(saved);

        var again = Create(plan);
        again.BehaviorAI.Restore(saved);
        // The temper shortens the rest from 100 to 10 seconds, so the plan is still waiting after
        // 8 seconds and is followed by 10.
        again.BehaviorAI.ModifyBehaviorAI(new() { ["Nap"] = new CustomConditionData { CoolTime = 10, ActionProbability = 1 } });

        ActorYard.Live(again, 8);
        Assert.Null(again.BehaviorAI.CurrentPlan);
        ActorYard.Live(again, 2);
        Assert.Equal(10, again.BehaviorAI.CurrentPlan!.plan.coolTime);
        // Both actors were given this same plan object, so a temper must not write its cool time
        // into it.
        Assert.Equal(100, plan.coolTime);
    }

    /// <summary>
    /// Greater and Less are strict at the threshold of 50, while Between includes its lower bound
    /// of 20.
    /// </summary>
    [Theory]
    [InlineData(ComparisonType.Greater, 50, false)]
    [InlineData(ComparisonType.Less, 50, false)]
    [InlineData(ComparisonType.Equal, 50, true)]
    [InlineData(ComparisonType.Between, 20, true)]
    [InlineData(ComparisonType.Between, 60, false)]
    public void AConditionComparesWithItsBounds(ComparisonType comparison, float value, bool holds)
    {
        var condition = new AICondition { comparison = comparison, thresholdValue = 50, thresholdMin = 20, thresholdMax = 50 };
        Assert.Equal(holds, condition.Compare(value));
    }

    /// <summary>
    /// The condition type is found by the name of the status, so Enum.Parse throws for a status
    /// without a condition of the same name.
    /// </summary>
    static AICondition Below(EStatusType type, float threshold) => new()
    {
        conditionType = Enum.Parse<ConditionType>(type.ToString()), comparison = ComparisonType.Less, thresholdValue = threshold,
    };

    TestActor Create(params AIPlan[] plans) => _yard.Create(new NpcData { AIPlanner = new AIPlanner { plans = [.. plans] } });
}
