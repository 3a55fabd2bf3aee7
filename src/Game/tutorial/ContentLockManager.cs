namespace SlimeFarm;

/// <summary>Knows which content of the shops is still locked on the farm that is played, and what opens it.</summary>
public sealed class ContentLockManager
{
    static GameStage? Stage => Services.TryGet<ManagerStage>(out var stages) && stages.TryGetCurrent(out var stage) ? stage : null;

    public bool IsLocked(string contentId) => GetConfig(contentId)?.UnlockCondition?.IsSatisfied(this) == false;

    /// <summary>What opens the content, in words; empty when nothing holds it back.</summary>
    public string GetRequirementText(string contentId) => GetConfig(contentId)?.UnlockCondition?.DescriptionLocalized.Get() ?? "";

    public ContentLockConfig? GetConfig(string contentId) =>
        Services.Get<MasterData>().GetAllContentLockConfigs().FirstOrDefault(config => config.ContentId == contentId);

    /// <summary>0 while no building of the kind stands.</summary>
    internal int GetBuildingLevel(EBuildingType type) => Stage?.Data.Props.GetBuildingHighestLevel(type) ?? 0;

    internal bool IsAllTutorialsCompleted() => Stage?.Data.Player.Context.Tutorial.IsCompleteAll() ?? true;

    /// <summary>Any version of the chapter counts.</summary>
    internal bool IsTutorialCompleted(string runnerId)
    {
        return Stage?.Data.Player.Context.Tutorial is { } tutorial
            && (tutorial.IsCompleteAll() || tutorial.RunnerProgresses.Any(chapter => chapter.Value.IsCompleted && IsMeant(chapter.Key)));

        bool IsMeant(string key) => key.StartsWith(runnerId + ":", StringComparison.Ordinal);
    }

    internal bool IsTutorialStepCompleted(string progressKey, int version) =>
        Stage?.Data.Player.Context.Tutorial.IsCompleteStep(progressKey, version) ?? false;
}
