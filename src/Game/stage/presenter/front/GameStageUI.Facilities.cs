namespace SlimeFarm;

/// <summary>What the player chooses about buildings and fields.</summary>
public sealed partial class GameStageUI
{
    /// <summary>Tells at the edge of the screen what the player does, what a click does, and what else he can do, all as keys.</summary>
    public void ShowPreviewGuide(string workTitle, string left, string? middle = null, bool mayRemoveAll = false)
    {
        if (Show(EUIPanel.PreviewGuide) is not UIPanelPreviewGuidePresenter guide)
            return;
        var hint = middle == null ? "" : GameLocalization.GetDefault(middle);
        guide.View.SetText(GameLocalization.GetDefault(workTitle), GameLocalization.GetDefault(left), hint);
        guide.View.Button_DeleteAll.Visible = mayRemoveAll;
    }

    /// <summary>Tells who is placing a new building that its place is not for ever.</summary>
    public void ShowPreviewGuildBuildingAfter()
    {
        if (ManagerUI.TryGetView<UIPanelPreviewGuideView>(EUIPanel.PreviewGuide, out var guide))
            guide.SetHint(GameLocalization.Get("Panel", "Guide.HoldABuildingToMoveOrStoreIt"));
    }

    public void HidePreviewGuide() => ManagerUI.HideUI(EUIPanel.PreviewGuide);

    /// <summary>Offers every crop that the farm is ready for.</summary>
    public void ShowSelectCrop_ForFarmField(Data_FarmField? dataFarmField, Action<CropData> onSelectItem)
    {
        var crops = GetPossibleCrops().ToArray();
        Show(EUIPanel.SelectCrop, dataFarmField == null ? [crops, onSelectItem] : [crops, onSelectItem, dataFarmField]);
    }

    /// <summary>The same, without those that don't grow under glass.</summary>
    public void ShowSelectCrop_ForGreenHouse(Action<CropData> onSelectItem) => Show(
        EUIPanel.SelectCrop, GetPossibleCrops().Where(static crop => crop.GrowRatePerSecondInGreenHouse > 0).ToArray(), onSelectItem);

    /// <summary>Of a single building there is nothing to choose.</summary>
    public void ShowBuildingSelector(StagePropBuilding[] buildings, Action<StagePropBuilding> onSelectItem)
    {
        if (buildings.Length == 1)
            onSelectItem(buildings[0]);
        else
            Show(EUIPanel.BuildingSelector, buildings, onSelectItem);
    }

    /// <summary>Shows what the next level brings; true when the player wants it.</summary>
    public async Task<bool> ShowBuildingLevelUpPanel(StagePropBuilding building)
    {
        var answer = new TaskCompletionSource<bool>();
        Show(EUIPanel.BuildingLevelup, building, (Action<bool>)(isWanted => answer.TrySetResult(isWanted)));
        return await answer.Task.WaitAsync(CurrentStage.StageCancellationToken);
    }

    IEnumerable<CropData> GetPossibleCrops() => Data.MasterData.CropData.DataList
        .Where(crop => Data.Props.HasBuildingAll(crop.RequiredBuildingLevel))
        .OrderBy(static crop => crop.SortingOrderForList);
}
