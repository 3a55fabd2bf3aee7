namespace SlimeFarm;

/// <summary>What the condition of a lock may ask about the farm.</summary>
public interface IUnlockConditionContext
{
    string GetBuildingName(EBuildingType type);

    /// <summary>The highest of the kind; 0 without one.</summary>
    int GetBuildingLevel(EBuildingType type);

    int GetResourceAmount(EItemType resourceType);

    bool IsTutorialCompleted(string tutorialId);

    bool IsTutorialProgressCompleted(string progressKey, int version);

    bool IsBuildingUnlocked(string buildingId);
}
