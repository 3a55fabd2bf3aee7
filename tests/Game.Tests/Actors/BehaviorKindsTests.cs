namespace SlimeFarm.Game.Tests.Actors;

[Collection("Loop")]
public sealed class BehaviorKindsTests
{
    [Fact]
    public void SlimesFindWordsForWhatTheyDo()
    {
        using var game = new WholeGame();
        EBehaviorType[] dull = [EBehaviorType.Idle, EBehaviorType.TalkWith];
        var plans = Services.Get<MasterData>().ActorData.SlimeDataList.SelectMany(static slime => slime.AIPlanner.plans);

        Assert.Empty(
            from type in plans.Select(static plan => plan.targetEBehavior).Distinct().Except(dull)
            where BehaviorKinds.Find(type) is { Deed: null, Memory: null } kind && kind.CountsAs == type
            select $"{type} has neither Deed nor Memory in its line");
        Assert.Empty(BehaviorKinds.All.SelectMany(DiaryKeys).Except(GameLocalization.GetKeys("NpcNoti")));
    }

    static IEnumerable<string> DiaryKeys(BehaviorKind kind) =>
        from entry in new[] { ("Success", kind.Deed ?? kind.Memory), ("Failed", kind.Deed) }
        where entry.Item2 != null
        from wording in Enumerable.Range(0, 3)
        select $"SlimeBehavior{entry.Item1}Message_{entry.Item2}{wording}";
}
