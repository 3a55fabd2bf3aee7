namespace SlimeFarm;

public abstract partial class UnlockCondition
{
    public abstract bool IsSatisfied(ContentLockManager locks);
}

public sealed partial class BuildingLevelUnlockCondition
{
    public override bool IsSatisfied(ContentLockManager locks) => locks.GetBuildingLevel(RequiredBuildingType) >= RequiredLevel;
}

public sealed partial class MultipleUnlockCondition
{
    public override bool IsSatisfied(ContentLockManager locks) => Conditions.Count == 0 || (Logic == LogicType.And
        ? Conditions.TrueForAll(part => part.IsSatisfied(locks))
        : Conditions.Exists(part => part.IsSatisfied(locks)));
}

public sealed partial class TutorialCompletedUnlockCondition
{
    public override bool IsSatisfied(ContentLockManager locks) =>
        RequiredTutorialRunnerId.Length == 0 || locks.IsTutorialCompleted(RequiredTutorialRunnerId);
}

public sealed partial class TutorialProgressUnlockCondition
{
    public override bool IsSatisfied(ContentLockManager locks) =>
        RequiredProgressKey.Length == 0 || locks.IsTutorialStepCompleted(RequiredProgressKey, Version);
}

public sealed partial class AnyTutorialCompletedUnlockCondition
{
    public override bool IsSatisfied(ContentLockManager locks) => TutorialRequirements.Count == 0
        || TutorialRequirements.Exists(chapter => chapter.RunnerId.Length > 0 && locks.IsTutorialCompleted(chapter.RunnerId));
}

public sealed partial class AllTutorialsCompletedUnlockCondition
{
    public override bool IsSatisfied(ContentLockManager locks) => locks.IsAllTutorialsCompleted();
}
