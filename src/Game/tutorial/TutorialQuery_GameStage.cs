/*
 * Looks each answer up in the stage's data at the moment of asking and keeps nothing, so
 * conditions can ask repeatedly and see the farm change. The boxes go through Ask, which turns
 * failure and cancellation into the answer false.
 */
namespace SlimeFarm;

/// <summary>Answers a lesson's questions from the farm that is played.</summary>
public sealed class TutorialQuery_GameStage(GameStage gameStage) : ITutorialQuery
{
    IEnumerable<Data_FarmField> Fields => gameStage.Data.Contents.Context.FarmFieldController.DataInstanceDic.Values;

    public bool HasBuilding(EBuildingType buildingType, bool requireInstalled) =>
        gameStage.Data.Props.TryGet(buildingType, out var buildings)
        && buildings.Any(building => building.IsInstalled || !requireInstalled);

    public int GetBuildingCount(EBuildingType targetBuildingType) => gameStage.Data.Props.GetBuildingCount(targetBuildingType);

    public bool HasItem(EItemType itemType, int amount) => gameStage.Data.Player.Context.Inventory.HasItem(itemType, amount);

    /// <summary>No actor has a name that a lesson could know beforehand.</summary>
    public bool HasActor(string actorId) => false;

    public Task<bool> ShowMessageBoxAsync(
        EMessageBoxType type, string message, string title, string okText, string cancelText, CancellationToken token) =>
        Ask(() => gameStage.UI.ManagerUI.Interactions.ShowMessageBox(type, message, title, okText, cancelText), token);

    public Task<bool> ShowDialogBoxAsync(
        EDialogBoxType messageBoxType, UINpcPortraitImage.EType npcPortraitType, string message, string title, string okText,
        string cancelText, CancellationToken token) =>
        Ask(() => gameStage.UI.ShowDialogBox(messageBoxType, npcPortraitType, message, title, okText, cancelText), token);

    public void ShowPanel(EUIPanel panelType, object[] customParameters) => gameStage.UI.Show(panelType, customParameters);

    public void HidePanel(EUIPanel panelType) => gameStage.UI.ManagerUI.HideUI(panelType);

    public bool ExistsFoodNearField() => gameStage.Data.Props.GetPropsOfType<StagePropFood>().Count > 0;

    public void ResetData_FarmField()
    {
        foreach (var field in Fields)
            field.Clear();
    }

    /// <summary>
    /// No crop means no here, while IsFarmFieldPlanted takes it as any crop; whoever has no target
    /// asks IsAnyFarmFieldCropGrown instead.
    /// </summary>
    public bool IsFarmFieldCropGrown(CropData? targetCrop) =>
        targetCrop != null && Fields.Any(field => field.IsDone && field.CropGuid == targetCrop.guid);

    public bool IsAnyFarmFieldCropGrown() => Fields.Any(static field => field.IsDone);

    public bool IsFarmFieldPlanted(CropData? targetCrop) =>
        Fields.Any(field => field.IsActive() && (targetCrop == null || field.CropGuid == targetCrop.guid));

    /// <summary>
    /// A grown field counts as watered, so a lesson doesn't go on waiting for water on a crop that
    /// is already done.
    /// </summary>
    public bool IsAnyFarmFieldWatered() => Fields.Any(static field => field.IsActive() && (field.IsWatered || field.IsDone));

    public bool IsPlacing() => gameStage.Managers.Cursor.IsWorking;

    /// <summary>
    /// Takes a function rather than a task, so that no box opens once the token is cancelled and a
    /// failure while opening is caught as well. Cancelling later ends only the wait, not the box's
    /// own task, and the caller can't tell the resulting false from a player's no.
    /// </summary>
    static async Task<bool> Ask(Func<Task<bool>> open, CancellationToken token)
    {
        try
        {
            token.ThrowIfCancellationRequested();
            return await open().WaitAsync(token);
        }
        catch (Exception e)
        {
            Log.Exception(e, "Showing the box of a lesson failed");
            return false;
        }
    }
}
