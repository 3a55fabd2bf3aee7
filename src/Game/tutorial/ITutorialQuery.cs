namespace SlimeFarm;

/// <summary>What a lesson asks about the farm, and the boxes and panels that it opens.</summary>
public interface ITutorialQuery
{
    bool HasBuilding(EBuildingType buildingType, bool requireInstalled);

    bool HasItem(EItemType itemType, int amount);

    bool HasActor(string actorId);

    /// <summary>Only OK answers true; it never fails.</summary>
    Task<bool> ShowMessageBoxAsync(
        EMessageBoxType type, string message, string title, string okText, string cancelText, CancellationToken token);

    void ShowPanel(EUIPanel panelType, object[] customParameters);

    void HidePanel(EUIPanel panelType);

    /// <summary>Stored ones count too.</summary>
    int GetBuildingCount(EBuildingType targetBuildingType);

    /// <summary>The same as a message box, but the guide speaks.</summary>
    Task<bool> ShowDialogBoxAsync(
        EDialogBoxType messageBoxType, UINpcPortraitImage.EType npcPortraitType, string message, string title, string okText,
        string cancelText, CancellationToken token);

    /// <summary>The yard is small: food counts wherever it lies.</summary>
    bool ExistsFoodNearField();

    void ResetData_FarmField();

    bool IsFarmFieldCropGrown(CropData? targetCrop);

    bool IsAnyFarmFieldCropGrown();

    /// <summary>Without a crop, any counts.</summary>
    bool IsFarmFieldPlanted(CropData? targetCrop);

    /// <summary>What is ripe needs no water any more, and counts too.</summary>
    bool IsAnyFarmFieldWatered();

    /// <summary>The player has something in his hand.</summary>
    bool IsPlacing();
}
