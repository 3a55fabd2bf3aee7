namespace SlimeFarm;

/// <summary>Knows which content is still locked on the farm that is played, and what opens it.</summary>
public sealed class ContentLockManager : IUnlockConditionContext
{
    readonly Dictionary<string, ContentLockConfig> _contentConfigs = [];
    readonly HashSet<string> _manuallyUnlockedContents = [];
    Func<EBuildingType, string?>? _getBuildingName;
    Func<EBuildingType, int>? _getBuildingLevel;
    Func<EItemType, int>? _getResourceAmount;
    Func<string, bool>? _isTutorialCompleted;
    Func<string, int, bool>? _isTutorialProgressCompleted;

    /// <summary>The id of a content whose lock may have changed, and whether it is locked now.</summary>
    public event Action<string, bool>? OnContentLockStateChanged;

    /// <summary>Every farm brings its locks and its answers. Of two locks with one id the later holds.</summary>
    public void Initialize(
        IEnumerable<ContentLockConfig?> configs, Func<EBuildingType, string?>? getBuildingName, Func<EBuildingType, int>? getBuildingLevel,
        Func<EItemType, int>? getResourceAmount, Func<string, bool>? isTutorialCompleted,
        Func<string, int, bool>? isTutorialProgressCompleted)
    {
        (_getBuildingName, _getBuildingLevel, _getResourceAmount) = (getBuildingName, getBuildingLevel, getResourceAmount);
        (_isTutorialCompleted, _isTutorialProgressCompleted) = (isTutorialCompleted, isTutorialProgressCompleted);
        _contentConfigs.Clear();
        foreach (var config in configs)
        {
            if (config is { ContentId.Length: > 0 })
                _contentConfigs[config.ContentId] = config;
        }
    }

    public bool IsLocked(string contentId) =>
        !_manuallyUnlockedContents.Contains(contentId) && GetConfig(contentId)?.UnlockCondition?.IsSatisfied(this) == false;

    public bool IsBuildingUnlocked(string buildingId) => !IsLocked(buildingId);

    /// <summary>What opens the content, in words; empty when it has no condition.</summary>
    public string GetRequirementText(string contentId) => GetConfig(contentId)?.UnlockCondition?.GetRequirementText(this) ?? "";

    public ContentLockConfig? GetConfig(string contentId) => _contentConfigs.GetValueOrDefault(contentId);

    /// <summary>Holds on every farm until the program ends, and is never saved.</summary>
    public void UnlockManually(string contentId)
    {
        if (_manuallyUnlockedContents.Add(contentId))
            OnContentLockStateChanged?.Invoke(contentId, false);
    }

    /// <summary>After any progress: whoever shows a lock looks again.</summary>
    public void RefreshAll()
    {
        foreach (var id in _contentConfigs.Keys)
            OnContentLockStateChanged?.Invoke(id, IsLocked(id));
    }

    public string GetBuildingName(EBuildingType type) => _getBuildingName?.Invoke(type) ?? "noname";

    public int GetBuildingLevel(EBuildingType type) => _getBuildingLevel?.Invoke(type) ?? 0;

    public int GetResourceAmount(EItemType resourceType) => _getResourceAmount?.Invoke(resourceType) ?? 0;

    public bool IsTutorialCompleted(string tutorialId) => _isTutorialCompleted?.Invoke(tutorialId) ?? false;

    public bool IsTutorialProgressCompleted(string progressKey, int version) =>
        _isTutorialProgressCompleted?.Invoke(progressKey, version) ?? false;
}
