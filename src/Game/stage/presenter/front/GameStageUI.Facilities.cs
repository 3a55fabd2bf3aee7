namespace SlimeFarm;

/// <summary>What the player chooses about buildings and fields.</summary>
public sealed partial class GameStageUI
{
    /// <summary>
    /// Tells at the edge of the screen what the player does, what a click does, and what else he can do. Each pair of flags says whether
    /// the left and the right mouse button are drawn beside a text; for who uses keys it is the key instead.
    /// </summary>
    public void ShowPreviewGuide(
        bool show, string workTitle = "", bool showDeleteAll = false, bool showSlimeBuyOptions = false, bool showHomeButton = false,
        string left = "", string middle = "", string right = "", string middleForKeys = "",
        bool[]? left_LeftRightClick = null, bool[]? right_LeftRightClick = null, bool[]? middle_LeftRightClick = null)
    {
        if (ShowOrHide(EUIPanel.PreviewGuide, show) is not UIPanelPreviewGuidePresenter guide)
            return;
        guide.SetText(workTitle, left, middle, middleForKeys, right);
        guide.ShowHomeButton(showHomeButton);
        guide.ShowDeleteAllButton(showDeleteAll);
        guide.ShowButton_SlimeBuyOptions(showSlimeBuyOptions);
        guide.ShowLeft_LeftRightClick(left_LeftRightClick?[0] ?? true, left_LeftRightClick?[1] ?? false);
        guide.ShowRight_LeftRightClick(right_LeftRightClick?[0] ?? false, right_LeftRightClick?[1] ?? true);
        guide.ShowMiddle_LeftRightClick(middle_LeftRightClick?[0] ?? false, middle_LeftRightClick?[1] ?? false);
    }

    /// <summary>Tells who is placing a new building that its place is not for ever.</summary>
    public void ShowPreviewGuildBuildingAfter(bool show)
    {
        if (ManagerUI.TryGetPresenter<UIPanelPreviewGuidePresenter>(EUIPanel.PreviewGuide, out var guide))
            guide.ShowBuildingLongClickMessage(show);
    }

    /// <summary>Offers every crop that the farm is ready for, to a field or to all that are empty.</summary>
    public void ShowSelectCrop_ForFarmField(bool show, Data_FarmField? dataFarmField, Action<CropData> onSelectItem)
    {
        var (crops, fields) = (GetPossibleCrops().ToArray(), Data.Contents.Context.FarmFieldController);
        var count = dataFarmField == null ? Logic.CountEmptyFields() : 1;
        Func<CropData, CropYield> getYield = crop => fields.GetYield(crop, dataFarmField, count);
        ShowSelectCrop(show, onSelectItem, dataFarmField == null ? [crops, getYield] : [crops, getYield, dataFarmField]);
    }

    /// <summary>The same, without those that don't grow under glass.</summary>
    public void ShowSelectCrop_ForGreenHouse(bool show, Action<CropData> onSelectItem)
    {
        Func<CropData, CropYield> getYield = Data.Contents.Context.GreenHouseController.GetYield;
        var crops = GetPossibleCrops().Where(static crop => crop.GrowRatePerSecondInGreenHouse > 0).ToArray();
        ShowSelectCrop(show, onSelectItem, [crops, getYield]);
    }

    /// <summary>Of a single building there is nothing to choose.</summary>
    public void ShowBuildingSelector(bool show, IEnumerable<StagePropBuilding>? buildings, Action<StagePropBuilding> onSelectItem)
    {
        var choices = buildings?.ToArray();
        if (!show)
            ManagerUI.HideUI(EUIPanel.BuildingSelector);
        else if (choices is null or [])
            Log.Info(choices == null ? "Buildings list is null." : "No buildings available to select.");
        else if (choices is [var only])
            onSelectItem(only);
        else if (Show(EUIPanel.BuildingSelector, [choices]) is UIPanelBuildingSelectorPresenter selector)
            selector.OnSelectItem = onSelectItem;
    }

    /// <summary>Shows what the next level brings; true when the player wants it.</summary>
    public async Task<bool> ShowBuildingLevelUpPanel(StagePropBuilding building)
    {
        var answer = new TaskCompletionSource<bool>();
        Show(EUIPanel.BuildingLevelup, building, (Action<bool>)(isWanted => answer.TrySetResult(isWanted)));
        return await answer.Task.WaitAsync(CurrentStage.StageCancellationToken);
    }

    void ShowSelectCrop(bool show, Action<CropData> onSelectItem, object[] parameters)
    {
        if (ShowOrHide(EUIPanel.SelectCrop, show, parameters) is UIPanelSelectCropPresenter selector)
            selector.OnSelectItem = onSelectItem;
    }

    /// <summary>Behind them lie, locked, those that the next farm house brings.</summary>
    IEnumerable<CropData> GetPossibleCrops()
    {
        var next = Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse) + 1;
        return Data.MasterData.CropData.DataList
            .Where(crop => Data.Props.HasBuildingAll(crop.RequiredBuildingLevel)
                || crop.RequiredBuildingLevel.GetValueOrDefault(EBuildingType.FarmHouse) == next)
            .OrderBy(static crop => crop.SortingOrderForList);
    }
}
