namespace SlimeFarm;

/// <summary>Follows one garden while the player looks at it.</summary>
public sealed class UIPanelBuildingGardenPresenter : UIPresenterBase<UIPanelBuildingGardenView>
{
    StagePropBuilding? _building;
    Data_BuildingGardenController? _controller;
    Data_BuildingGarden? _garden;

    public UIPanelBuildingGardenPresenter() => View.Button_TakeResult.Clicked = () =>
    {
        View.Hide();
        new BM_GardenClaimReward(_building!.InstanceID).Invoke();
    };

    protected override void OnSetupCustomParameters()
    {
        Forget();
        if (Ctx is not { } ctx || !Require(out _building))
            return;
        _controller = ctx.Data.Contents.Context.GardenController;
        _garden = _controller.GetOrAddInstanceData(_building.InstanceID);
        _controller.OnBuffUpdated += OnBuffUpdated;
    }

    protected override void OnHide() => Forget();

    protected override void OnRefresh()
    {
        if (_garden == null)
            return;
        View.ShowRemainTime(_garden);
        View.ShowExpectedItems(_controller!.TryGetCategoryProbability(_building!.InstanceID, out var chances) ? chances : new());
        View.ShowConnectedElements(kind => _controller.IsInRangeWithBuildings(_building!, kind));
    }

    void Forget()
    {
        if (_controller != null)
            _controller.OnBuffUpdated -= OnBuffUpdated;
        _garden = null;
    }

    void OnBuffUpdated(Data_BuildingGarden garden)
    {
        if (garden == _garden)
            View.ShowRemainTime(garden);
    }
}
