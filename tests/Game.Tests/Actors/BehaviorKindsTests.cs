/*
 * Compares the table of behavior kinds with the game's real data, so that a behavior added in one
 * place and forgotten in another is reported by name. Each check is a query that yields one
 * message per gap, and Faults.AssertNone expects it to yield nothing. The tests start a WholeGame
 * first because the plans and localized texts come from its loaded data.
 */
namespace SlimeFarm.Game.Tests.Actors;

[Collection("Loop")]
public sealed class BehaviorKindsTests
{
    /// <summary>States and causes, which only moods and emotes tell apart.</summary>
    static readonly EBehaviorType[] NoDeeds =
    [
        EBehaviorType.Enter, EBehaviorType.Init, EBehaviorType.Evolve, EBehaviorType.Die, EBehaviorType.Work, EBehaviorType.Question,
        EBehaviorType.UseCampfireForCook, EBehaviorType.BuffReceived, EBehaviorType.BuffExpired, EBehaviorType.__END,
    ];

    [Fact]
    public void EveryBehaviorHasALineAndWhatCanBeOrderedIsPlanned()
    {
        using var game = new WholeGame();
        var planned = Services.Get<MasterData>().Database.GetDataList<AIPlan>().Select(static plan => plan.targetEBehavior);
        var ordered = BehaviorKinds.All.Where(static kind => kind.Order != null).Select(static kind => kind.Type);

        Faults.AssertNone(
            from type in Enum.GetValues<EBehaviorType>().Except(NoDeeds)
            where BehaviorKinds.Find(type) == null
            select $"{type} has no line in BehaviorKinds");
        Faults.AssertNone(
            from type in ordered.Except([.. planned, EBehaviorType.Suicide]) // despair needs no plan
            select $"no plan in AIPlan.json leads to {type}");
    }

    [Fact]
    public void SlimesFindWordsForWhatTheyDo()
    {
        using var game = new WholeGame();
        EBehaviorType[] dull = [EBehaviorType.Idle, EBehaviorType.TalkWith];
        var plans = Services.Get<MasterData>().ActorData.SlimeDataList.SelectMany(static slime => slime.AIPlanner.plans);

        Faults.AssertNone(
            from type in plans.Select(static plan => plan.targetEBehavior).Distinct().Except(dull)
            where BehaviorKinds.Find(type) is { Deed: null, Memory: null } kind && kind.CountsAs == type
            select $"{type} has neither Deed nor Memory in its line");
        Faults.AssertNone(
            from type in BehaviorKinds.All.Select(static kind => $"{kind.Type}").Except(GameLocalization.GetKeys("BehaviorType"))
            select $"{type} has no name in BehaviorType.json");
        Faults.AssertNone(
            from key in BehaviorKinds.All.SelectMany(DiaryKeys).Except(GameLocalization.GetKeys("NpcNoti"))
            select $"the diary's sentence {key} is missing in NpcNoti.json");
    }

    /// <summary>
    /// Success is told with the Deed or, lacking that, the Memory; failure only with the Deed. Each
    /// has wordings 0 to 2, so a kind with a Deed needs six sentences, one with only a Memory
    /// three, and one with neither none.
    /// </summary>
    static IEnumerable<string> DiaryKeys(BehaviorKind kind) =>
        from entry in new[] { ("Success", kind.Deed ?? kind.Memory), ("Failed", kind.Deed) }
        where entry.Item2 != null
        from wording in Enumerable.Range(0, 3)
        select $"SlimeBehavior{entry.Item1}Message_{entry.Item2}{wording}";
}
