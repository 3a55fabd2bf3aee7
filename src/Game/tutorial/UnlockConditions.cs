namespace SlimeFarm;

public abstract partial class UnlockCondition
{
    public abstract bool IsSatisfied(IUnlockConditionContext context);

    /// <summary>The record's own words, or else the usual ones of its kind.</summary>
    public string GetRequirementText(IUnlockConditionContext context) =>
        DescriptionLocalized.IsEmpty ? Describe(context) : DescriptionLocalized.Get();

    protected abstract string Describe(IUnlockConditionContext context);

    protected static string Say(string key, TextArgs? args = null) => GameLocalization.Get("Lock", key, args);

    protected static string SayOf(string name, string key) => Say(key, new TextArgs { ["name"] = name });
}

public sealed partial class BuildingLevelUnlockCondition
{
    public override bool IsSatisfied(IUnlockConditionContext context) => context.GetBuildingLevel(RequiredBuildingType) >= RequiredLevel;

    protected override string Describe(IUnlockConditionContext context) =>
        Say("Level", new TextArgs { ["level"] = RequiredLevel, ["now"] = context.GetBuildingLevel(RequiredBuildingType) });
}

public sealed partial class MultipleUnlockCondition
{
    public override bool IsSatisfied(IUnlockConditionContext context) => Conditions.Count == 0 || (Logic == LogicType.And
        ? Conditions.TrueForAll(part => part?.IsSatisfied(context) == true)
        : Conditions.Exists(part => part?.IsSatisfied(context) == true));

    protected override string Describe(IUnlockConditionContext context)
    {
        if (Conditions.Count == 0)
            return Say("NoCondition");
        var missing = Conditions.FindAll(part => part?.IsSatisfied(context) == false).ConvertAll(part => part.GetRequirementText(context));
        return missing.Count == 0 ? Say("Unlocked") : string.Join(Say(Logic == LogicType.And ? "And" : "Or"), missing);
    }
}

public sealed partial class TutorialCompletedUnlockCondition
{
    public override bool IsSatisfied(IUnlockConditionContext context) =>
        RequiredTutorialRunnerId.Length == 0 || context.IsTutorialCompleted(RequiredTutorialRunnerId);

    protected override string Describe(IUnlockConditionContext context) => SayOf(
        TutorialDisplayName.Length > 0 ? TutorialDisplayName : RequiredTutorialRunnerId, IsSatisfied(context) ? "ChapterDone" : "Chapter");
}

public sealed partial class TutorialProgressUnlockCondition
{
    public override bool IsSatisfied(IUnlockConditionContext context) =>
        RequiredProgressKey.Length == 0 || context.IsTutorialProgressCompleted(RequiredProgressKey, Version);

    protected override string Describe(IUnlockConditionContext context) =>
        SayOf(RequiredProgressKey, IsSatisfied(context) ? "StepDone" : "Step");
}

public sealed partial class AnyTutorialCompletedUnlockCondition
{
    const int MostNamed = 2;

    public override bool IsSatisfied(IUnlockConditionContext context) => TutorialRequirements.Count == 0 || FindDone(context) != null;

    protected override string Describe(IUnlockConditionContext context)
    {
        if (TutorialRequirements.Count == 0)
            return Say("NoCondition");
        if (FindDone(context) is { } done)
            return SayOf(NameOf(done), "ChapterDone");
        return TutorialRequirements.Count <= MostNamed
            ? SayOf(string.Join(Say("Or"), TutorialRequirements.Select(NameOf)), "AnyChapter")
            : Say("AnyOfManyChapters", new TextArgs { ["name"] = NameOf(TutorialRequirements[0]), ["count"] = TutorialRequirements.Count });
    }

    static string NameOf(TutorialRequirement chapter) => chapter.DisplayName.Length > 0 ? chapter.DisplayName : chapter.RunnerId;

    TutorialRequirement? FindDone(IUnlockConditionContext context) =>
        TutorialRequirements.Find(chapter => chapter.RunnerId.Length > 0 && context.IsTutorialCompleted(chapter.RunnerId));
}

public sealed partial class AllTutorialsCompletedUnlockCondition
{
    /// <summary>At the title no lesson holds anything back.</summary>
    public override bool IsSatisfied(IUnlockConditionContext context) =>
        !Services.Get<ManagerStage>().TryGetCurrent(out var stage)
        || stage.Data.Player.Context.Tutorial.IsCompleteAll();

    protected override string Describe(IUnlockConditionContext context) => Say("AllChapters");
}
